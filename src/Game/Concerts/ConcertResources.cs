using Encore.Engine;

namespace Encore.Game;

internal static class ConcertResources
{
    public static void Declare()
    {
        VenuePictures.Declare();
        TextTags.DefinePicture("Star", "art/ui/icons/fame");
        Scenes.Define(new SceneDefinition("Incremental Concert", 2, StageScene.Declare));
        Assets.Declare(StageScene.HallPath, StageScene.Hall);
        Assets.Declare("Popups/Concert_Popup", ConcertListScreen.Declare);
        Assets.Declare("Popups/PopUp_Event", EventScreen.Declare);
        Assets.Declare("Popups/" + Concert_Popup.PopupName, StageLineUpScreen.Declare);
    }
}
