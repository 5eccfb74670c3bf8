using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Counters, video offers and their timers, the upgrade button and the check list's tile.
internal static partial class IdleHud
{
    /// <summary>Over the popups, in which the money is spent.</summary>
    private const int CountersOrder = 140;

    private static void AddMoney(MainHudController hud, ZTGameManager game)
    {
        var stores = game.storesManager = new();
        var ads = game.adsController = new();
        hud.Currencies.With(Counters());
        hud.Offers.With(
            OfferButtons.Declare(ads, out var offers).At(Place.TopRight(24, 200, 160, 172), Place.TopRight(24, 170, 160, 172)),
            Kit.Column(8).Named("Boosts").With(hud.AdTimerController = new()).At(Place.BottomRight(20, 166, 256, 176), Place.TopRight(20, 366, 256, 176)));
        (hud.AdCoins, hud.AdTime, hud.AdPlusCoins, hud.AdFans) = (offers[0], offers[1], offers[2], offers[3]);
        hud.BottomRow.With(
            MainUpgradeButton.Declare(stores.UpgradeButton).At(Place.Bottom(16, 400, 136), Place.Bottom(54, 400, 136)).Part(out MainUpgradeButton main),
            AcademyHud.Badged(Kit.DockTile("checklist", "@Hall_Checklist", () => hud.OpenChecklist()), 116).Named("Checklist")
                .At(Place.BottomRight(32, 24, 152, 124), Place.BottomRight(150, 62, 152, 124)).Part(out Button checklist));
        stores.mainButton = main;
        hud.UpgradesList = checklist;
    }

    private static SceneObject Counters()
    {
        var more = AcademyHud.More(OpenPacks).At(Place.Right(-2, 96, 104));
        // The lesson has the shop to itself.
        more.Active = ZTTutorialController.Finished;
        return new SceneObject("Counters") { Layout = Place.Fill() }
            .With(
                Kit.Pill(HallMoney.CoinIcon, "0").Named("Coins").At(Place.TopLeft(164, 34, 250, 72)).Part(out Label coins).As(out var coinsPill),
                Kit.Pill(HallMoney.GemIcon, "0", right: 64).Named("Gems").At(Place.TopLeft(466, 34, 220, 72)).Part(out Label gems).As(out var gemsPill).With(more))
            .With(
                new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = CountersOrder },
                new CurrencyUIController { coinsText = coins, cashText = gems, coinsIcon = coinsPill.Children[0], cashIcon = gemsPill.Children[0] });
    }

    /// <summary>In bonus time a stray tap must not cover the drops.</summary>
    private static void OpenPacks()
    {
        if (!ZTGameManager.BonusTimeLoveUI.isDoingEffect) IdleStorePopup.Show(IdleStorePopup.PacksPage);
    }
}
