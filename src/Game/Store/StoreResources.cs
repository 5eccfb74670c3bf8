using Encore.Engine;

namespace Encore.Game;

internal static class StoreResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/Store_popup", StoreScreen.Declare);
        PreviewScreens.Declare();
        Assets.Declare("Store/StarterPackBanner", GachaPage.Starter);
        Assets.Declare("Popups/" + StarterPackPopup.PopupName, StarterPackScreen.Declare);
        Assets.Declare("Popups/" + DailyRewardPopup.PopupName, DailyRewardScreen.Declare);
        RevealResources.Declare();
    }
}
