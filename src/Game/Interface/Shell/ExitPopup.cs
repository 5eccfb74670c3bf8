/*
 * Builds the quit question under the name that PopupNavigationController.GoBack asks for once
 * nothing else is left to close.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The question before the program ends; staying is the bright answer.</summary>
internal static class ExitPopup
{
    public static SceneObject Declare()
    {
        var card = Kit.Card("@Exit_Title", 900, 544,
            Guide.Declare("Mimi Castellane", "Riro_Sad").At(Place.BottomLeft(196, 78, 0, 0)),
            Kit.Paragraph("@Exit_Text", (TextStyles.Body with { Size = 32, LineHeight = 46 }).Centered()).Part(out Label promise).At(Place.TopRight(60, 112, 490, 160)),
            Kit.Cream("@Exit_Quit").Part(out Button quit).At(Place.BottomRight(328, 112, 222, 116)),
            Kit.Mint("@Exit_Stay").Part(out Button stay).At(Place.BottomRight(62, 112, 246, 116)));
        // GoBack ties App.Quit to accept and a pop to cancel, so swapping these buttons would make
        // staying quit. ExitQuestion rewrites Promise after saving.
        return PopupFrame.Declare("AppExitPopup", new ExitQuestion { _acceptButton = quit, _cancelButton = stay, Promise = promise }, card);
    }
}
