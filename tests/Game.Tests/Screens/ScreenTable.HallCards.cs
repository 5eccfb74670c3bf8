using Encore.Engine;
using Encore.Game.DadaZererazo;
using HallGame = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] HallCards =>
    [
        new(RiroSelectorPopup.PopupName, static host =>
        {
            HallTrip.Enter(host);
            HallTrip.LineUp(12);
            HallGame.ConcertManager.StageController.RiroSlots[2].SelectRiro();
        }),
        InHall(IdleStorePopup.PopupName, static () => IdleStorePopup.Show(IdleStorePopup.AuditionsPage)),
        InHall(IdleStorePopup.PopupName + ", first card", static () => IdleStorePopup.Show(IdleStorePopup.AuditionsPage), static () =>
        {
            Find<IdleStorePopup>().HideTaps();
            Find<IdleGachaStore>().InitCustomOffert(Assets.Load<IdleGachaData>("Idle/OpenCall"));
        }),
        InHall(IdleStorePopup.PopupName + ", all complete", static () =>
        {
            foreach (var item in HallGame.IdolsDatabase.IdolsInventory.items) HallGame.IdolsManager.MyIdols.Add(new(item) { level = 5 });
            IdleStorePopup.Show(IdleStorePopup.AuditionsPage);
        }),
        InHall(IdleStorePopup.PopupName + ", deals", static () => IdleStorePopup.Show(IdleStorePopup.DealsPage)),
        InHall(IdleStorePopup.PopupName + ", packs", static () => IdleStorePopup.Show(IdleStorePopup.PacksPage)),
        InHall(BFD_Idle_Gacha.PopupName, static () => IdleStorePopup.Show(IdleStorePopup.AuditionsPage), static () => Find<IdleGachaStore>().GachaItems[1].UnlockRiroGacha(), static () => { }),
        InHall(BFD_Idle_Evolve.PopupName, ReceiveCopy, ReceiveCopy, static () => { }, static () => { }),
        new("Bonus time", static host =>
        {
            HallTrip.Enter(host);
            HallGame.BonusTimeLoveUI.AddLove(HallGame.ConcertManager.LoveRequired, default, "OverUI");
            host.Run(5.5f);
        }),
    ];

    private static void ReceiveCopy() => HallGame.IdolsManager.Receive(HallGame.IdolsDatabase.IdolsInventory.items[0], evolves: true);
}
