using Encore.Engine;

namespace Encore.Game;

internal static class StoreResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/Store_popup", StoreScreen.Declare);
        PreviewScreens.Declare();
    }
}
