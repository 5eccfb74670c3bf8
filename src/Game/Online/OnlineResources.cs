using Encore.Engine;

namespace Encore.Game;

/// <summary>The screens about accounts and privacy, and the stand-in for the account service.</summary>
internal static class OnlineResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/" + PrivacyScreen.Name, PrivacyScreen.Declare);
        Assets.Declare("Popups/" + PrivacyPolicy.PopupName, PrivacyPolicy.Declare);
    }
}
