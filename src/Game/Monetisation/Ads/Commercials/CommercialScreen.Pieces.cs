using Encore.Engine;

namespace Encore.Game;

// How a commercial looks: the film, its captions, the signs in the corners, the question and the end card.
public sealed partial class CommercialScreen
{
    private const float IdolSize = 290;
    private const int SmallPrints = 3;

    private readonly SceneObject picture, stage, idol, captions, signs, cross, question, endCard;
    private readonly Label countdown, timeLeft = new() { Style = TextStyles.Body with { Color = Palette.Dusk } };
    private readonly Image ring;

    private CommercialScreen(HouseMediation house, Commercial commercial, RiroData? star, PlacementTable.Entry? reward)
    {
        (this.house, this.commercial, this.star, this.reward) = (house, commercial, star, reward);
        var smallPrint = $"@{commercial.Name}_Small{(Programme.Turn - 1) / Programme.All.Count % SmallPrints + 1}";

        idol = DressedFigure.Idol().At(Place.Center(0, 0, -340, Commercial.Ground));
        // Figures are drawn looking left.
        idol.Scale = new(-IdolSize, IdolSize);
        idol.Get<Animator>()!.RealTime = true;
        stage = new SceneObject("Stage") { Layout = Place.Center(1080, 1080) }.With(commercial.Props()).With(idol).With(Playing(commercial.Film()));
        stage.Get<Animator>()!.EventRaised += Cue;
        captions = Captions(smallPrint);
        picture = new SceneObject("Picture") { Layout = Place.Fill(), Components = { new Button { Clicked = Poke, Bounces = false } } }.With(Backdrop(), stage, captions);

        signs = new SceneObject("Signs") { Layout = Place.Fill() }.With(
            Piece("on-air").At(Place.TopLeft(24, 12, 280, 124))
                .With(Kit.Text("@Commercial_OnAir", TextStyles.OnPink).At(Place.Fill(80, 47, 28, 25))),
            Kit.Frame("hud-pill",
                Kit.Text("", TextStyles.Strong.Centered()).Part(out countdown).At(Place.Fill(72, 4, 20, 10)),
                Kit.Ring(out ring).At(Place.Left(-24, 92, 92, 2)).With(Kit.Image(reward?.icon ?? Kit.IconPicture("clock"), 48, 48))).At(Place.TopRight(140, 36, 356, 72)),
            cross = Kit.Close(GoBack).At(Place.TopRight(24, 20, 96, 104)));
        ShowCountdown();

        question = Layer("Question", reward is null ? null : Question(reward));
        endCard = Layer("EndCard", reward is null ? null : EndCard(reward, smallPrint));
        new SceneObject("Commercial")
            .With(new Canvas { SortingLayer = "OverUI", SortingOrder = Order }, new CanvasGroup(), input, jingle, sounds, this)
            .With(picture, signs, question, endCard);
    }

    private static AnimationClip CaptionMotion => new(Commercial.Seconds)
    {
        { "Wordmark", AnimationClip.Active(3.6f) },
        { "Wordmark", Channel.Y, new AnimationCurve((3.6f, 320, Easing.OutBack), (4, 0)) },
        { "Slogan", AnimationClip.Active(3.9f) },
        { "Slogan", Channel.Scale, new AnimationCurve((3.9f, 0.4f, Easing.OutBack), (4.15f, 1)) },
        { "SmallPrint", Channel.Alpha, new AnimationCurve((4.8f, 0), (5.1f, 1)) },
    };

    private static Animator Playing(AnimationClip clip) => new() { RealTime = true, Controller = new() { new AnimatorState("Play", clip) } };

    private static SceneObject Piece(string name) => new(name) { Components = { new Image { Picture = Pictures.Load("art/commercials/" + name) } } };

    private static SceneObject Layer(string name, SceneObject? card) =>
        new SceneObject(name) { Active = false, Layout = Place.Fill() }.With(card is null ? [] : [Kit.Overlay(), card]);

    private SceneObject Backdrop()
    {
        var image = new Image { Covers = true };
        return new SceneObject("Backdrop") { Layout = Place.Fill(-12, -12, -12, -12) }.With(
            image,
            new ByWindow { Changed = isTall => image.Picture = commercial.Picture(isTall ? "backdrop-tall" : "backdrop") },
            Playing(new AnimationClip { { "", Channel.Scale, AnimationCurve.Between(1, 1.03f, Commercial.Seconds, Easing.Linear) } }));
    }

    private SceneObject Captions(string smallPrint) => new SceneObject("Captions") { Layout = Place.Fill() }.With(
        // In a wide window it keeps between the signs.
        Kit.Image(commercial.Picture("wordmark"), 0, 0).Named("Wordmark").At(Place.TopStrip(16, 228, 400, 530), Place.Center(980, 228, 0, 560)),
        Piece("slogan-plate").Named("Slogan").At(Place.Center(0, 124, 0, -420), Place.Center(0, 124, 0, -520))
            .With(new Row { FitsWidth = true, Pack = Pack.Center, Padding = new(55, 8, 55, 22), Largest = new(1040, 124) })
            .With(Kit.Text($"@{commercial.Name}_Slogan", TextStyles.Heading.Centered() with { Size = 46 })),
        Kit.Text(smallPrint, TextStyles.Number with { Size = 30 }).Named("SmallPrint").At(Place.Center(1000, 40, 0, -506), Place.Center(1000, 40, 0, -616)))
        .With(Playing(CaptionMotion));

    private SceneObject Question(PlacementTable.Entry earned) => Kit.Card("@Commercial_Leaving", 900, 480,
        Kit.Text("@Commercial_LeaveQuestion", TextStyles.Heading.Centered() with { Size = 38 }).At(Place.TopStrip(96, 56, 60, 60)),
        Kit.Row(14, Kit.Image(earned.icon, 80, 80), Kit.Text(earned.RewardText, TextStyles.Heading), new SceneObject("Time").With(timeLeft)).At(Place.TopStrip(176, 88, 40, 40)),
        Kit.Cream("@Commercial_Leave", Close).Named("Leave").At(Place.BottomLeft(60, 68, 360, 112)),
        Kit.Mint("@Commercial_Stay", Stay).Named("Stay").At(Place.BottomRight(60, 68, 400, 112)));

    private SceneObject EndCard(PlacementTable.Entry earned, string smallPrint)
    {
        var left = earned.LeftToday - 1;
        var words = new SceneObject("Words").At(Place.Fill(550, 100, 50, 70), Place.Fill(60, 640, 60, 70)).With(
            new SceneObject("Slogan") { Layout = Place.TopStrip(-8, 176), Components = { new Column { Gap = 8, Pack = Pack.Center } } }.With(
                Kit.Paragraph($"@{commercial.Name}_Slogan", TextStyles.Heading.Centered() with { Size = 42, LineHeight = 54 }),
                Kit.Text(smallPrint, TextStyles.Quiet.Centered()).At(Place.TopStrip(0, 48))),
            Kit.Inset(Kit.Row(16, Kit.Image(earned.icon, 88, 88), Kit.Text(earned.RewardText, TextStyles.Heading)).At(Place.Fill(20, 8, 20, 8))).At(Place.BottomStrip(192, 128)),
            Kit.Text(left switch { null => "", 0 => "@Commercial_LastToday", 1 => "@Commercial_OneLeftToday", _ => Localization.GetFormat("Commercial_LeftToday", left) },
                TextStyles.Quiet.Centered()).At(Place.BottomStrip(136, 44)),
            Kit.Mint("@Commercial_Collect", Close).Named("Collect").At(Place.Bottom(4, 400, 116)));
        return Kit.Card("", 1130, 700,
            Kit.Artwork(Palette.Sky, Kit.Image(commercial.Picture("product"), 480, 480)).At(Place.LeftStrip(44, 470, 56, 76), Place.TopStrip(90, 520, 50, 50)),
            words,
            Kit.Image(commercial.Picture("wordmark"), 0, 0).At(Place.Top(-130, 860, 200))).Tall(1220, 860);
    }
}
