using Encore.Engine;

namespace Encore.Game;

internal static class ProgressionResources
{
    public static void Declare()
    {
        TextTags.DefinePicture("Hammer", "art/ui/icons/hammer");
        TextTags.DefinePicture("Diamons", "art/ui/icons/shard");
        AcademyPictures.Declare();
        Lessons.DeclareBlocks();
        Assets.Declare("Popups/Riro_popup", IdolScreen.Declare);
        Assets.Declare("Popups/" + PopupInventory.PopupName, InventoryScreen.Declare);
        Assets.Declare("Popups/PopUp_EditVizevaz", EditAcademyScreen.Declare);
        Assets.Declare("Popups/MapProgression_Popup", AcademyMapScreen.Declare);
        Assets.Declare("Popups/ProgressPass_Popup", TasksScreen.Declare);
        Assets.Declare("Popups/" + nameof(AdRefreshMissionsPopup), RefreshOfferScreen.Declare);
    }
}
