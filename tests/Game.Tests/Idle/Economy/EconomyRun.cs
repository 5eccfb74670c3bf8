using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.GameBalance;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

/// <summary>The hall, with its stands and its check list at hand.</summary>
public abstract class EconomyRun : HallRun
{
    protected static StoresManager Stores => Hall.StoresManager;

    protected static AdsController Offers => Hall.AdsController;

    protected static StoreController FirstStand => (StoreController)Stores.Stores[0];

    protected static CheckListController List => Stage.StageController.CheckListController!;

    protected static int Bought => List.UpgradeItems.Count(static item => item.IsBought);

    protected static SceneObject MainButton => Stores.mainButton!.Button.Object;

    protected static UpgradeItem Entry(MultiplierType type, float multiplier = 1) =>
        List.UpgradeItems.First(item => item.UpgradeData.UpgradeType == type && item.Multiplier == multiplier);

    protected static void Buy(UpgradeItem item)
    {
        Purse.Coins += item.Price;
        item.Purchase();
    }

    /// <summary>Fills all check lists and lasting upgrades, and answers the cards that are left to collect; the rarest come last.</summary>
    protected static List<RiroIdleData> BuyAllButCards()
    {
        foreach (var venue in TheAcademy.Concerts.ConcertDatas) venue.ConcertSave.concertUpgrades = [true];
        foreach (var upgrade in Hall.UpgradesManager.Upgrades)
            while (!upgrade.IsComplete) upgrade.OnBuyUpgrade();
        return Hall.IdolsDatabase.IdolsStore.GetAllProducts().ConvertAll(static card => new RiroIdleData(card.GetInventoryItem()!));
    }

    protected static void Complete(RiroIdleData card)
    {
        Hall.IdolsManager.MyIdols.Add(card);
        card.level = card.GetMaxLevel();
    }

    protected void Unpack(UpgradeItem item)
    {
        Host.Run(0.7f);
        Host.Click(item.Box!.boxes[0]);
        Host.Run(0.8f);
    }

    /// <summary>Goes home and comes back to the same venue.</summary>
    protected void ComeBack(double secondsAway = 0)
    {
        var id = Venue.ID;
        HallTrip.GoHome(Host);
        Host.LocalNow = Venue.ConcertSave.LastConcertDate.AddSeconds(Math.Max(secondsAway, 20));
        Enter(id, idols: 0);
    }

    protected CheckListUpgradesPopup OpenUpgrades()
    {
        Host.Click(Hud.UpgradesList!.Object);
        Host.Run(0.6f);
        return Assert.IsType<CheckListUpgradesPopup>(Zevra.PopUp!.Top);
    }
}
