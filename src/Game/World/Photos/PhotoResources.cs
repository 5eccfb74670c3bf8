using Encore.Engine;

namespace Encore.Game;

internal static class PhotoResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/" + AlbumPopup.PopupName, AlbumScreen.Declare);
        Assets.Declare("Popups/" + RiroCardPreviewPopup.PopupName, PreviewScreen.Declare);
    }
}
