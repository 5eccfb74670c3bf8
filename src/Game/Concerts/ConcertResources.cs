using Encore.Engine;

namespace Encore.Game;

internal static class ConcertResources
{
    public static void Declare()
    {
        VenuePictures.Declare();
        TextTags.DefinePicture("Star", "art/ui/icons/fame");
        Assets.Declare("Popups/Concert_Popup", ConcertListScreen.Declare);
        Assets.Declare("Popups/PopUp_Event", EventScreen.Declare);
        Assets.Declare("Popups/" + Concert_Popup.PopupName, StageLineUpScreen.Declare);
        DeclareShows();
        DeclareRhythm();
    }

    private static void DeclareShows()
    {
        Assets.Declare("Activities/Fan", FanController.Declare);
        Scenes.Define(new SceneDefinition(GardenScene.Name, 6, GardenScene.Declare));
        Scenes.Define(new SceneDefinition(ClubScene.Name, 7, ClubScene.Declare));
    }

    private static void DeclareRhythm()
    {
        RhythmHelp.Declare();
        Scenes.Define(new SceneDefinition(MinigameScene.Name, 3, MinigameScene.Declare));
        Assets.Declare("Popups/" + MinigameStartPopup.PopupName, MinigameStartScreen.Declare);
        Assets.Declare("Popups/" + MinigameStartPopup.InfoName, HelpScreen.Declare);
        Assets.Declare("Popups/" + MinigamePausePopup.PopupName, MinigamePauseScreen.Declare);
        Assets.Declare("Popups/" + MinigameResultsPopup.PopupName, MinigameResultsScreen.Declare);
    }
}
