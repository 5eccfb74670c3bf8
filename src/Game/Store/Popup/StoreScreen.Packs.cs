/*
 * Builds the page of packs around two components: StoreIAP, which labels the packs and pays them
 * out, and StoreUI, which picks the weekly deal and runs its countdown. Both are made first,
 * because each PackCard enters its pack in the StoreIAP list and reports its sale to StoreUI. The
 * deal cards lie on top of one another, and StoreUI shows one of them. Both components join the
 * page only at the end, when the list is complete.
 */
using System.Numerics;
using Encore.Engine;
using Money = Encore.Game.ZiraReduvazo.CurrencyController.CurrencyType;

namespace Encore.Game;

// The page of money: a special deal that changes every week, coins for a video, and packs that are always there.
internal static partial class StoreScreen
{
    /// <summary>
    /// A shard buys more coins in each larger pack: 150 / 3 = 50 in the first, 4500 / 50 = 90 in
    /// the last. A sixth pack would ask for Colors[6], which is out of range, and for more coins
    /// than Heap has places.
    /// </summary>
    private static readonly (int Coins, int Price)[] Packs = [(150, 3), (300, 5), (700, 10), (1600, 20), (4500, 50)];

    /// <summary>Packs at seven tenths of their price, one for each week.</summary>
    private static readonly (int Coins, int Price)[] Deals = [(700, 7), (1600, 14), (4500, 35)];

    /// <summary>Dearer than any pack of coins pays for a shard, so that changing back and forth only loses.</summary>
    private static readonly (int Shards, int Price) ShardPack = (5, 1000);

    /// <summary>Where the coins of a heap lie, the hindmost first.</summary>
    private static readonly Vector2[] Heap = [new(-26, 34), new(26, 34), new(0, 8), new(-24, -24), new(24, -24)];

    private static SceneObject PacksPage()
    {
        var foot = Kit.Row(14, Kit.Icon("clock", 46), Kit.Text("@Store_NewDeal"), Kit.Text("", TextStyles.Strong).Part(out Label time)).At(Place.BottomStrip(0, 96));
        var (store, weekly) = (new StoreIAP(), new StoreUI { TimeLeftLabel = time });
        var deal = new SceneObject("Deal");
        // StoreUI reckons the deal's index modulo 3, so there have to be exactly three Deals. The
        // spread runs the Select once, so each card is added to the deal once.
        weekly.specialDeals = [.. Deals.Select((pack, i) =>
        {
            // The heap has i + 3 coins, as the ordinary pack of the same size has: 700 coins show
            // three in both. The badge's 30 has to change together with the prices in Deals.
            var card = PackCard(store, weekly, pack, i + 3, Palette.Sun).At(Place.Fill()).With(Kit.SaleBadge("-" + Numbers.Percent(30)).At(Place.TopLeft(-18, -8, 100, 100)));
            deal.Children.Add(card);
            return card;
        })];
        // Comes after the cards, so that the dots lie in front of them.
        deal.Children.Add(DealDots(weekly));
        var cards = Shelf().With(deal);
        // Asked only while the page is built; an offer that turns up later adds no card.
        if (VideoOffers.Exist) cards.Children.Add(VideoCoins());
        cards.Children.Add(PackCard(store, weekly, ShardPack, holdsCoins: false, Kit.Icon("shard", 110), Palette.Sky));
        for (var i = 0; i < Packs.Length; i++) cards.Children.Add(PackCard(store, weekly, Packs[i], i + 1, Colors[i + 1]));
        return new SceneObject("Packs")
        {
            Components = { store, weekly },
            Children =
            {
                Kit.Row(10, Kit.Icon("shard", 44), Kit.Text("@Store_ShardSources", TextStyles.Small)).At(Place.TopStrip(18, 52, 28, 28)),
                new SceneObject("Shelf") { Layout = Place.Fill(0, 62, 0, 102), Children = { Kit.Scroll(cards) } },
                foot,
            },
        };
    }

    private static SceneObject PackCard(StoreIAP store, StoreUI weekly, (int Coins, int Price) pack, int coins, Color color) =>
        PackCard(store, weekly, pack, holdsCoins: true, CoinHeap(coins), color);

    /// <summary>Each kind of money is paid for with the other.</summary>
    private static SceneObject PackCard(StoreIAP store, StoreUI weekly, (int Amount, int Price) pack, bool holdsCoins, SceneObject thing, Color color)
    {
        var card = Plate(color, thing, Kit.Text("", TextStyles.Strong.Centered()).Part(out Label amount),
            Kit.Price(Looks.Pink, out var price, Kit.Icon(holdsCoins ? "shard" : "coin", 50)).At(ButtonPlace).Part(out Button buy));
        price.Text = Prices.Text(pack.Price);
        // The amount that is not sold stays 0, and AwardPurchase pays nothing for it. The currency
        // of the button is the opposite of currencyType: the pack of 5 shards costs 1000 coins.
        var reward = new ZTRewardData
        {
            currencyType = holdsCoins ? Money.Coins : Money.Cash,
            rewardAmountCoins = holdsCoins ? pack.Amount : 0,
            rewardAmountShards = holdsCoins ? 0 : pack.Amount,
            controller = new() { amountText = amount },
            button = new() { price = pack.Price, currency = holdsCoins ? Money.Cash : Money.Coins, button = buy },
        };
        // A pack that is missing from this list would take the price, yet get no label text and no
        // payout.
        store.rewardsToConfig.Add(reward);
        // Subscribed during building, thus before StoreIAP adds its payout in OnStart, and so it
        // runs first.
        reward.button.Taken += () => weekly.PurchaseCompleted(reward);
        return card.With(reward.controller, reward.button);
    }

    private static SceneObject DealDots(StoreUI weekly)
    {
        weekly.PageCircles = [.. Deals.Select(static _ => Kit.Frame("dot-off"))];
        // The mark starts on the first dot; StoreUI.UpdatePage moves it by giving it another
        // parent.
        weekly.PageCircles[0].Children.Add(weekly.PageSelector = Kit.Frame("dot-on").At(Place.Fill()));
        return Kit.Row(5, weekly.PageCircles).Named("Dots").At(new RectLayout { AnchorMin = default, AnchorMax = new(0.4f, 0), Pivot = new(0.5f, 0), Size = new(-20, 28), Position = new(6, 28) });
    }

    private static SceneObject VideoCoins()
    {
        // Shares its place with the watch button. AdCoinsStore gets both, and the label of this
        // one for the countdown.
        var resting = Kit.Button(Looks.Cream, "0:00:00", icon: "clock", textSize: 30).Named("Rest").At(ButtonPlace).Part(out Button rest);
        rest.Interactable = false;
        return Plate(Palette.Mint, CoinHeap(2), Kit.Text("", TextStyles.Strong.Centered()).Part(out Label coins),
            Kit.Mint("@Button_Watch", icon: "video").At(ButtonPlace).Part(out Button watch),
            resting,
            Kit.Count("").Part(out Label uses).At(Place.TopLeft(10, 8, 0, 44))).Named("VideoCoins")
            .With(new AdCoinsStore { adButton = watch, countDownButton = rest, adCoins = coins, countDown = rest.Label!, usesText = uses });
    }

    internal static SceneObject CoinHeap(int coins)
    {
        var heap = new SceneObject("Heap") { Layout = Place.Center(140, 140) };
        // A single coin is larger and centred; taken from Heap it would lie off to the lower
        // right.
        if (coins == 1) return heap.With(Kit.Icon("coin", 90));
        // Takes places from the end, so small heaps fill the bottom first: 2 gives the lower pair,
        // 3 adds the one at (0, 8). More than 5 still gives 5.
        foreach (var at in Heap.TakeLast(coins)) heap.Children.Add(Kit.Icon("coin", 66).At(Place.Center(66, 66, at.X, at.Y)));
        return heap;
    }
}
