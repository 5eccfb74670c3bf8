/*
 * Builds the pause popup: Continue is wired as its close button and Leave as its accept button,
 * while Retry calls the popup directly.
 */
using Encore.Engine;

namespace Encore.Game;

internal static class MinigamePauseScreen
{
    public static SceneObject Declare()
    {
        // Made before the card, because the Retry button binds to its method.
        var popup = new MinigamePausePopup();
        var card = Kit.ColumnCard("@Rhythm_Pause", 700, 20,
            Kit.Mint("@Rhythm_Continue", icon: "music").Named("Continue").At(Place.Center(520, 120)).Part(out Button goOn),
            Kit.Cream("@Rhythm_Retry", popup.Retry, "rotate").Named("Retry").At(Place.Center(520, 112)),
            Kit.Cream("@Rhythm_Leave", icon: "back").Named("Leave").At(Place.Center(520, 112)).Part(out Button leave));
        (popup._closeButton, popup._acceptButton) = (goOn, leave);
        return PopupFrame.Declare(MinigamePausePopup.PopupName, popup, card);
    }
}
