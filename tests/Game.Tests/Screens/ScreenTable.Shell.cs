using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Shell =>
    [
        Plain("SettingsPopup"),
        Plain("LanguagePopup"),
        Plain("Codes_Popup"),
        Plain("WarningExitPopup"),
        new(Question.PopupName, static _ => Question.Ask("@Hud_Settings", "@Settings_Notifications", "@Button_OK", static () => { })),
        new("AppExitPopup", static host => host.Press(Key.Escape)),
        new("GDPR_OptOut", static _ => Zevra.PopUp!.GetGDPRPopup()),
        new("CCPA_OptOut", static _ => Zevra.PopUp!.GetCCPAPopup()),
        new("IOS14PopUp", static _ => Zevra.PopUp!.GetIOS14Popup()),
    ];
}
