using Encore.Engine;

namespace Encore.Game;

/// <summary>The cards of a pass level side by side. Only a level that was reached gets rays and confetti.</summary>
internal static class PassLevelScreen
{
    private const int Things = 3;

    private static readonly Color[] Colors = [Palette.Mint, Palette.Lavender, Palette.Sun];

    public static SceneObject Declare(bool isPreview)
    {
        var things = new ProgressPassBFD_Card[Things];
        var cards = Kit.Row(16, Card("idols", Palette.Pink, out var idol)).Named("Cards");
        for (var i = 0; i < Things; i++) cards.Children.Add(Card("gift", Colors[i], out things[i]));
        var top = isPreview ? 140 : 100;
        var card = Kit.Card("", 1080, top + 690,
            Kit.Ribbon("").Part(out Label title),
            Idols(out var bodies).As(out var group),
            cards.At(Place.TopStrip(top, 480, 56, 56)),
            Kit.Mint(isPreview ? "@Button_OK" : "@Room_Hooray").At(Place.Bottom(68, 360, 120)).Part(out Button close));
        // Whoever collects a whole list taps on.
        var popup = new ProgressPass_BFD { keepsStrayTapsOff = !isPreview, cardsUnlocks = things, riroUnlockCard = idol, idolsIMG = bodies, idolsGroup = group, _title = title, _closeButton = close };
        if (!isPreview) return RewardFrame.Declare(ProgressPass_BFD.PopupName, popup, card, "Cards");
        card.With(Kit.Text("@Reveal_AtStageEnd", TextStyles.Body.Centered()).At(Place.TopStrip(86, 44, 40, 40)));
        return PopupFrame.Declare(ProgressPass_BFD.PreviewName, popup, card, "Cards");
    }

    /// <summary>Makes the popup as wide as its cards need; a wide picture that is alone shows whole.</summary>
    public static void Fit(SceneObject screen, List<ProgressPassBFD_Card> cards)
    {
        var place = screen.Find("Card")!.Get<CardPlace>()!;
        place.Width = Math.Max(cards is [{ imgIcon.Covers: true }] ? 800 : 600, 96 + 356 * cards.Count);
        place.Fit();
    }

    /// <summary>The first idol of a pack stands in front, between the others.</summary>
    private static SceneObject Idols(out Image[] bodies)
    {
        bodies = new Image[3];
        return new SceneObject("Idols")
        {
            Layout = Place.Fill(),
            Children =
            {
                Idol(0, 0.56f, 0.14f).Part(out bodies[1]).Off(),
                Idol(0.44f, 1, 0.14f).Part(out bodies[2]).Off(),
                Idol(0.18f, 0.82f, 0.02f).Part(out bodies[0]).Off(),
            },
        };
    }

    private static SceneObject Idol(float left, float right, float bottom) =>
        Kit.Image(null, 0, 0).At(new RectLayout { AnchorMin = new(left, bottom), AnchorMax = new(right, bottom + 0.8f) });

    private static SceneObject Card(string icon, Color color, out ProgressPassBFD_Card card)
    {
        var cell = Kit.Frame("cell",
            Kit.Artwork(color, Kit.Icon(icon).At(Place.Fill()).Part(out Image picture)).With(new ClipArea { CornerRadius = 20 }).At(Place.Fill(12, 12, 12, 108)),
            Kit.Text("", TextStyles.Heading.Centered() with { LineHeight = 38 }).At(Place.BottomStrip(20, 84, 24, 24)).Part(out Label title));
        card = new ProgressPassBFD_Card { imgIcon = picture, titleText = title };
        return cell.At(Place.Fill()).With(card).Off();
    }
}
