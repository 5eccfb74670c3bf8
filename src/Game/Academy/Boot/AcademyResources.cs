/*
 * Registers the academy's pictures, balance sheets, scene and popups by name, so that other code
 * can load them by the same strings. Most entries pass a builder method and not a finished object.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy's scene and the popups of its HUD.</summary>
internal static class AcademyResources
{
    public static void Declare()
    {
        IdolPictures.Declare();
        HelpPictures.Declare();
        BalanceSheets.Declare();
        Scenes.Define(new SceneDefinition(AcademyScene.Name, 1, AcademyScene.Declare));
        TextTags.DefinePicture("Coin", "art/ui/icons/coin");
        // Each pass has its own loop variable, so every builder keeps the academy it was declared
        // for. The art name is part of the path and must differ between academies.
        foreach (var academy in AcademyPlan.All)
        {
            Assets.Declare($"Academies/{academy.art}/Locks", () => RoomLocks.Declare(academy));
            Assets.Declare($"Academies/{academy.art}/Mailbox", () => MailboxScreen.Declare(academy.Art, academy.mailNeedsVideo));
        }
        Assets.Declare("Rooms/Trash", TrashTemplate.Declare);
        Assets.Declare("Popups/RepairRoom_popup", RepairScreen.Declare);
        Assets.Declare("Popups/SettingsPopup", SettingsScreen.Declare);
        Assets.Declare("Popups/Info_Popup", HelpScreen.Declare);
        Assets.Declare("Popups/PopUp_QuickDisplayItems", QuickFeedScreen.Declare);
    }
}
