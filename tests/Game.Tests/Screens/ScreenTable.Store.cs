using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Store =>
    [
        new("Store_popup", static _ => Hud.OpenStorePopup()),
        new("Store_popup, clothes", static _ => Hud.OpenStoreClothes()),
        new("Store_popup, food", static _ => Hud.OpenStoreFood()),
        new("Store_popup, furniture", static _ => Hud.OpenStoreFurniture()),
        new("Store_popup, bargains", static _ => Hud.CallModalPopupWithName<StorePopup>("Store_popup")!.SwitchToBargains()),
        new("Store_popup, packs", static _ => Hud.OpenStoreIAP()),
        Preview<SetRiroPreviewPopup>(SetRiroPreviewPopup.PopupName, "Gachas/Auditions"),
        Preview<SetPreviewPopup>(SetPreviewPopup.PopupName, "Gachas/Furniture"),
        Preview<SetSeasonPreviewPopup>(SetSeasonPreviewPopup.PopupName, "Gachas/Seasons"),
        Plain(StarterPackPopup.PopupName),
        Plain(DailyRewardPopup.PopupName),
        Plain("PreRegisterRewardPopup"),
        new(Popup_DoubleRiro.PopupName, static _ =>
            Hud.CallModalPopupWithName<Popup_DoubleRiro>(Popup_DoubleRiro.PopupName)!.Init(Idol.Entry!, static () => { }, static () => { })),
    ];

    private static Screen Preview<T>(string popup, string banners) where T : BannerPreviewPopup =>
        new(popup, _ => Zevra.PopUp!.PresentPopup<T>(popup, preview => preview.SetData(Assets.All<GachaData>(banners).First(), null)));
}
