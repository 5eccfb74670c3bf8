using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Online =>
    [
        Plain("Privacy_Popup"),
        new("Privacy_Popup, opted out", Steps(static () => CCPA.CCPAOptOut(true), SettingsPopup.OpenPrivacy)),
        Plain("Policy_Popup"),
    ];
}
