using Encore.Game.DadaZererazo;
using Money = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] HallMoney =>
    [
        InHall(CheckListUpgradesPopup.PopupName, static () => OpenUpgrades(coins: 120, gems: 0)),
        InHall(CheckListUpgradesPopup.PopupName + ", forever", static () =>
        {
            var first = Money.UpgradesManager.Upgrades[0];
            while (!first.IsComplete) first.OnBuyUpgrade();
            Money.UpgradesManager.Upgrades[1].OnBuyUpgrade();
            OpenUpgrades(coins: 0, gems: 5);
        }),
        InHall(CheckListUpgradesPopup.PopupName + ", all bought", static () =>
        {
            var list = Money.ConcertManager.StageController.CheckListController!;
            while (list.Cheapest is not null) list.EnableNextUpgrade();
            OpenUpgrades(coins: 0, gems: 0);
        }),
        new(ReturnRewardPopup.PopupName, static host =>
        {
            HallTrip.Enter(host);
            HallTrip.GoHome(host);
            host.LocalNow += TimeSpan.FromMinutes(2);
            HallTrip.Enter(host, idols: 0);
        }),
    ];

    private static void OpenUpgrades(double coins, int gems)
    {
        Money.CurrencyController.Coins = coins;
        Money.CurrencyController.Cash = gems;
        Money.MainHudController.OpenChecklist();
    }
}
