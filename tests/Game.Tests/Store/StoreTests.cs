/*
 * Checks that a store purchase either goes through whole, taking the coins and adding to the
 * inventory, or is refused and changes neither.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoreTests : AcademyRun
{
    private static NStoreObject Store => Assets.Load<NStoreObject>("Stores/Foods");

    [Fact]
    public void A_purchase_takes_the_price_and_fills_the_larder()
    {
        var noodles = Game.consumablesDatabaseManager!.GetItemById(400003)!;
        Assert.True(Store.buyProduct(noodles, 2));
        Assert.Equal((50, 2), (Game.currencyController!.Coins, noodles.GetInventoryItem()!.GetAmount()));
        // This refusal must leave coins and larder untouched, so the same pair is compared again.
        Assert.False(Store.buyProduct(noodles, 3));
        Assert.Equal((50, 2), (Game.currencyController.Coins, noodles.GetInventoryItem()!.GetAmount()));
        Assert.False(Assets.Load<NStoreObject>("Stores/Idols").buyProduct(noodles, 1));
        Assert.False(Store.buyProduct(noodles, -5));
    }
}
