using Encore.Engine;

namespace Encore.Game;

internal static class EventScreen
{
    public static SceneObject Declare()
    {
        var popup = new EventPopup { hint = Kit.Text("@Concert_Choose", TextStyles.Quiet.Centered()).At(Place.BottomStrip(76, 44, 60, 60)) };
        var card = LineUpScreen.Card(popup, popup.hint, Kit.Mint("@Concert_Go", icon: "microphone").At(LineUpScreen.Foot).Part(out Button go));
        popup._acceptButton = go;
        return PopupFrame.Declare("PopUp_Event", popup, card, "Rewards", "Free");
    }
}
