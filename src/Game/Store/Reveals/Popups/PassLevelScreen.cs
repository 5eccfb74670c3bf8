using Encore.Engine;

namespace Encore.Game;

/// <summary>The cards of a pass level side by side, in front of rays and confetti.</summary>
internal static class PassLevelScreen
{
    private const int Things = 3;

    private static readonly Color[] Colors = [Palette.Mint, Palette.Lavender, Palette.Sun];

    public static SceneObject Declare(string name)
    {
        var popup = new ProgressPass_BFD { cardsUnlocks = new ProgressPassBFD_Card[Things] };
        var cards = Kit.Row(16, Card("idols", Palette.Pink, out popup.riroUnlockCard)).Named("Cards");
        for (var i = 0; i < Things; i++) cards.Children.Add(Card("gift", Colors[i], out popup.cardsUnlocks[i]));
        var card = Kit.Card("", 1080, 660,
            Kit.Ribbon("", 900).Part(out Label title),
            Idols(popup),
            cards.At(Place.TopStrip(112, 320, 36, 36)),
            Kit.Mint("@Room_Hooray").At(Place.Bottom(68, 360, 120)).Part(out Button close));
        (popup._title, popup._closeButton) = (title, close);
        return RewardFrame.Declare(name, popup, card, "Cards");
    }

    /// <summary>The first idol of a pack stands in front, between the others.</summary>
    private static SceneObject Idols(ProgressPass_BFD popup)
    {
        popup.idolsIMG = new Image[3];
        return popup.idolsGroup = new SceneObject("Idols")
        {
            Layout = Place.Fill(),
            Children =
            {
                Kit.Image(null, 110, 150).At(Place.Center(110, 150, -54, 10)).Part(out popup.idolsIMG[1]).Off(),
                Kit.Image(null, 110, 150).At(Place.Center(110, 150, 54, 10)).Part(out popup.idolsIMG[2]).Off(),
                Kit.Image(null, 130, 176).At(Place.Center(130, 176, 0, -8)).Part(out popup.idolsIMG[0]).Off(),
            },
        };
    }

    private static SceneObject Card(string icon, Color color, out ProgressPassBFD_Card card)
    {
        card = new ProgressPassBFD_Card();
        return Kit.Frame("cell",
            Kit.Artwork(color, Kit.Icon(icon, 170).Part(out card.imgIcon)).At(Place.Top(12, 200, 206)),
            Kit.Text("", TextStyles.Strong.Centered() with { LineHeight = 32 }).At(Place.BottomStrip(18, 80, 12, 12)).Part(out card.titleText)).At(Place.Center(220, 314)).With(card).Off();
    }
}
