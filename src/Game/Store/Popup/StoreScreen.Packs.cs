using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The page of coins: packs that are always there, and first a special deal that changes every week.
internal static partial class StoreScreen
{
    private static readonly (int Coins, int Price)[] Packs = [(150, 3), (300, 5), (700, 10), (1600, 20), (4500, 50)];

    /// <summary>Packs at seven tenths of their price, one for each week.</summary>
    private static readonly (int Coins, int Price)[] Deals = [(700, 7), (1600, 14), (4500, 35)];

    /// <summary>Where the coins of a heap lie, the hindmost first.</summary>
    private static readonly Vector2[] Heap = [new(-26, 34), new(26, 34), new(0, 8), new(-24, -24), new(24, -24)];

    private static SceneObject PacksPage()
    {
        var (store, weekly) = (new StoreIAP(), new StoreUI());
        var deal = new SceneObject("Deal");
        weekly.specialDeals = [.. Deals.Select((pack, i) =>
        {
            var card = PackCard(store, weekly, pack, i + 3, Palette.Sun).At(Place.Fill()).With(Kit.SaleBadge("-30%").At(Place.TopLeft(-18, -18, 108, 108)));
            deal.Children.Add(card);
            return card;
        })];
        var cards = Shelf().With(deal);
        for (var i = 0; i < Packs.Length; i++) cards.Children.Add(PackCard(store, weekly, Packs[i], i + 1, Colors[i + 1]));
        return new SceneObject("Packs")
        {
            Components = { store, weekly },
            Children =
            {
                new SceneObject("Shelf") { Layout = Place.Fill(0, 0, 0, 102), Children = { Kit.Scroll(cards) } },
                Kit.Row(14,
                    Kit.Icon("clock", 46), Kit.Text("@Store_NewDeal"), Kit.Text("", TextStyles.Strong).Part(out weekly.TimeLeftLabel)).At(Place.BottomStrip(0, 96)),
            },
        };
    }

    private static SceneObject PackCard(StoreIAP store, StoreUI weekly, (int Coins, int Price) pack, int coins, Color color)
    {
        var (label, sale) = (new StoreIAPItemController(), new PackButton { price = pack.Price });
        var face = Kit.Row(10, Kit.Icon("shard", 50), Kit.Text(Prices.Text(pack.Price), TextStyles.OnPink).Part(out Label price)).At(Place.Fill(20, 6, 20, 14));
        var reward = new ZTRewardData { rewardAmountCoins = pack.Coins, controller = label, button = sale };
        store.rewardsToConfig.Add(reward);
        sale.Taken += () => weekly.PurchaseCompleted(reward);
        return Plate(color, CoinHeap(coins), Kit.Text("").Part(out label.amountText),
            Kit.Pressable(Looks.Pink, face, label: price).Named("Buy").At(ButtonPlace).Part(out sale.button)).With(label, sale);
    }

    internal static SceneObject CoinHeap(int coins)
    {
        var heap = new SceneObject("Heap") { Layout = Place.Center(140, 140) };
        if (coins == 1) return heap.With(Kit.Icon("coin", 90));
        foreach (var at in Heap.TakeLast(coins)) heap.Children.Add(Kit.Icon("coin", 66).At(Place.Center(66, 66, at.X, at.Y)));
        return heap;
    }
}
