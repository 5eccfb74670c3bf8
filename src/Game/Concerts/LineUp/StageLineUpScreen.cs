using Encore.Engine;

namespace Encore.Game;

internal static class StageLineUpScreen
{
    public static SceneObject Declare()
    {
        var popup = new Concert_Popup();
        var (previous, next) = (Arrow(Kit.Previous(() => popup.Leaf(right: false)), out var before), Arrow(Kit.Next(() => popup.Leaf(right: true)), out var after));
        popup.ButtonsChangeConcert = [previous, next];
        popup.alertArrows = [before, after];
        var card = LineUpScreen.Card(popup,
            previous.At(Place.Left(-26, 96, 104)), next.At(Place.Right(-26, 96, 104)),
            Kit.Mint("@Concert_GoStage", icon: "microphone").At(LineUpScreen.Foot).Part(out Button go),
            Kit.Mint("@Concert_Watch", popup.WatchConcert, "eyes").At(LineUpScreen.Foot).Part(out popup.AutoConcertBtn),
            Kit.Mint("@Concerts_Claim", popup.ClaimAutoConcertReward, "gift").At(LineUpScreen.Foot).Part(out popup.ClaimConcert),
            Kit.Pill("clock", "").At(Place.BottomRight(36, 80, 200, 72)).Part(out popup.timerText),
            (popup.restText = Kit.Text("@Concert_Resting", TextStyles.Heading.Centered()).At(Place.BottomStrip(92, 48, 48, 248))),
            (popup.playingText = Kit.Text("@Concert_Playing", TextStyles.Heading.Centered()).At(Place.BottomStrip(92, 48, 248, 248))),
            (popup.adButton = Kit.Pink("@Concert_EndRest", popup.OpenAdd, "video").With(new VideoCap("AD_AutoConcertTimer")).At(LineUpScreen.Foot)));
        popup._acceptButton = go;
        card.Find("Photo")!.With(
            LineUpScreen.Tag(Place.TopLeft(178, 18, 0, 58), Kit.Icon("hand", 40), Kit.Text("", TextStyles.Number).Part(out popup.gameTag)),
            LineUpScreen.Tag(Place.TopLeft(18, 84, 0, 50), Kit.Text("", TextStyles.Number).Part(out popup.levelTag)));
        return PopupFrame.Declare(Concert_Popup.PopupName, popup, card, "Rewards", "Free");
    }

    private static SceneObject Arrow(SceneObject arrow, out SceneObject alert) =>
        arrow.With(alert = Kit.Alert().At(Place.TopRight(-8, -14, 48, 48)));
}
