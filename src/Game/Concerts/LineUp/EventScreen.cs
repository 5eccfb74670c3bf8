using Encore.Engine;

namespace Encore.Game;

internal static class EventScreen
{
    public static SceneObject Declare()
    {
        var popup = new EventPopup { hint = Kit.Text("@Concert_Choose", TextStyles.Quiet.Centered()).Part(out Label words).At(Place.BottomStrip(72, 88, 60, 60)) };
        words.Wraps = true;
        var card = LineUpScreen.Card(popup, popup.hint, Kit.Mint("@Concert_Go", icon: "microphone").At(LineUpScreen.Foot).Part(out Button go));
        popup._acceptButton = go;
        return PopupFrame.Declare("PopUp_Event", popup, card, "Rewards", "Free");
    }
}
