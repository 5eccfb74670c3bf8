using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Academy =>
    [
        new("Academy", static _ => { }),
        new("Academy, More menu", static _ => Hud.BottomLayoutController.ShowExtraOptions()),
        new("Academy, taking photos", static _ => Hud.OpenCamera()),
        new("Info_Popup", static _ => Hud.OpenInfoPopup()),
        new("PopUp_QuickDisplayItems", static _ => Hud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems")!.Init(Find<RiroInteractionController>())),
        new("RepairRoom_popup", static _ => Find<UnlockRoomController>().OnClickRepair()),
        new("RoomUnlock_Popup", static _ => Hud.CallModalPopupWithName<UnlockRoomBfdPopup>("RoomUnlock_Popup")!.SetData(Find<UnlockRoomController>().Room!, null)),
        new("PopUp_Decoration", static _ => Hud.OpenDecorationPopup()),
        new("Dressing_Popup", static _ => Hud.OpenDressingPopUp()),
        new(nameof(DressingIdolsPopUp), static _ => Hud.CallModalPopupWithName<DressingPopUp>(nameof(DressingIdolsPopUp))!.Init(Idol)),
        Plain("TutorialDress_Popup"),
        Plain(AlbumPopup.PopupName),
        new(RiroCardPreviewPopup.PopupName, static _ => RiroCardPreviewPopup.Show(static popup => popup.SetCard(Idol.Entry!, 0))),
    ];
}
