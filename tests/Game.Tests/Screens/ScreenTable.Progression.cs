namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Progression =>
    [
        new("Riro_popup", static _ => Hud.CallModalPopupWithName<RiroPopup>("Riro_popup")!.SetData(Idol, Idol.Entry)),
        new(PopupInventory.PopupName, static _ => Hud.OpenInventoryPopup()),
        new(PopupInventory.PopupName + ", food", static _ => Hud.OpenItems()),
        new("MapProgression_Popup", static _ => Hud.OpenLocation()),
        new("PopUp_EditVizevaz", static _ => Hud.OpenEditVizevaz(ZTGameManager.VizevazManager.CurrentVizevazData)),
        new("ProgressPass_Popup", static _ => Hud.OpenProgressPassPopup()),
        new("ProgressPass_Popup, road to fame", static _ => Hud.OpenProgressPassRoadToFamePopup()),
        new(nameof(AdRefreshMissionsPopup), Steps(static () => Hud.OpenProgressPassPopup(), static () => Find<ProgressPassPopup>().ShowRefreshOffer())),
        new("ProgressPass_BFD", static _ => ZTGameManager.ProgressPassManager.FinishProgressStage()),
        new("ProgressPass_BFD_Preview", static _ => ZTGameManager.ProgressPassManager.ShowPreviewRewards()),
    ];
}
