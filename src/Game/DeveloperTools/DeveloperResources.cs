using Encore.Engine;

namespace Encore.Game;

/// <summary>The classes of cheats, the panel with its pickers, and the stand-in for the cheats server.</summary>
internal static class DeveloperResources
{
    public static void Declare()
    {
        // The catalogue lists them in this order.
        CheatSystemUtility.Declare<ZTCheats>();
        CheatSystemUtility.Declare<ZevraframeworkCheats>();
        CheatSystemUtility.Declare<TestCheatsDefinition>();
        CheatSystemUtility.Declare<ReplaySystemCheats>();

        Assets.Declare("Popups/" + CheatsPopup.PopupName, CheatsScreen.Declare);
        Assets.Declare("Popups/" + Pickers.PopupName, Pickers.Declare);
        LocalServer.Declare(CheatsServer.Name, static () => new CheatsServer(Storage.User));
        TestScenes.TestScene.Declare();
    }
}
