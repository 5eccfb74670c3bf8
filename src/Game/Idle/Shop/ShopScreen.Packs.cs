/*
 * Builds the page where shards buy packs of coins or gems. PacksPage loads the HallPacks asset and
 * has PackCard turn each pack into a card, which also enters its reward in the page's
 * IdleStoreIAP. Cards stand in the order of the asset, as nothing sorts them here.
 */
using Encore.Engine;
using Money = Encore.Game.ZiraReduvazo.CurrencyController.CurrencyType;

namespace Encore.Game.DadaZererazo;

// The page of packs: coins above, gems below, each from small to large.
internal static partial class ShopScreen
{
    private static SceneObject PacksPage()
    {
        var purse = new SceneObject("Shards") { Layout = Place.BottomLeft(24, 28, 370, 60), Components = { new Row { Gap = 8 } } }.With(
            Kit.Icon("shard", 44), Kit.Text("@HallShop_YourShards", TextStyles.Small), Kit.Text("", TextStyles.Strong).Part(out Label shards));
        var page = new IdleStoreIAP { Shards = shards };
        // Two lines of 265 with the grid's gap of 16 take 546 in height, three lines of 372 take
        // 1148 in a tall window: as much as the audition cards.
        var shelf = Shelf(3, new(386, 265), new(430, 372));
        foreach (var pack in Assets.Load<HallPacks>("Idle/Packs").packs) shelf.Children.Add(PackCard(page, pack));
        return new SceneObject("Packs") { Components = { page }, Children = { shelf, purse } };
    }

    private static SceneObject PackCard(IdleStoreIAP page, HallPacks.Pack pack)
    {
        // Any gems make it a gem pack, even beside coins: 50 gems give Money.Cash and the Celeb
        // light, 0 gives Money.Coins and the Common one.
        var isGems = pack.gems > 0;
        var buy = Kit.Price(Looks.Sun, out var price, Kit.Icon("shard", 48)).At(Place.BottomRight(18, 22, 156, 108)).Part(out Button button);
        var count = Kit.Text("", TextStyles.Number with { Size = 28 }).At(Place.BottomLeft(18, 26, 184, 44), Place.BottomLeft(18, 40, 222, 44)).Part(out Label label);
        // The same two objects go into the reward entry and onto the card. Mind the names:
        // pack.shards is the price, while rewardAmountShards carries pack.gems.
        var (amount, sale) = (new StoreIAPItemController { amountText = label }, new PackButton { price = pack.shards, button = button });
        page.rewardsToConfig.Add(new ZTRewardData
        {
            currencyType = isGems ? Money.Cash : Money.Coins,
            rewardAmountCoins = pack.coins,
            rewardAmountShards = pack.gems,
            controller = amount,
            button = sale,
        });
        price.Text = Prices.Text(pack.shards);
        return Kit.Plate(
            new SceneObject("Ground") { Layout = Place.Fill(10, 10, 10, 16), Components = { new ClipArea { CornerRadius = 24 } } }.With(Kit.RarityLight(isGems ? Rarity.Celeb : Rarity.Common)),
            Kit.Image(pack.picture, 184, 184).At(Place.Left(20, 184, 184, 26), Place.Left(12, 250, 250, 34)),
            count,
            Kit.Paragraph("@" + pack.titleKey, TextStyles.Strong.Centered()).At(Place.TopRight(18, 40, 156, 84), Place.TopRight(18, 96, 156, 84)),
            buy,
            Kit.Icon("check", 84).Named(IdleStoreIAP.Complete).At(Place.BottomRight(54, 34, 84, 84))).Named(pack.titleKey).With(amount, sale);
    }
}
