using Encore.Engine;

namespace Encore.Game;

/// <summary>Received things on cards, in the light of the open stage.</summary>
internal static class ItemsScreen
{
    private const float SmallCards = 0.7f;

    public static SceneObject Declare()
    {
        var sparks = RevealStage.Sparks(Effects.Sparkles, out var stars);
        var reveal = new BFD_Items
        {
            simpleSlotContainer = Row(1.1f, out var single, 5),
            row1 = Row(SmallCards, out var first, 7),
            row2 = Row(SmallCards, out var second, 6).With(WildCard().As(out var secondStar)),
            row3 = Row(SmallCards, out var third, 7).With(WildCard().As(out var thirdStar)),
            slots = single,
            slots1 = first,
            slots2 = second,
            slots3 = third,
            WildCardSlotRow2 = secondStar,
            WildCardSlotRow3 = thirdStar,
            starsVFX = stars,
        };
        reveal.ButtonSkip = RevealStage.Skip(reveal.Skip);
        return RevealStage.Declare(reveal, RevealStage.InFront, Movement, reveal.OnTap, reveal.Back,
            new SceneObject("Middle"),
            RevealStage.Confetti(),
            new SceneObject("Things")
            {
                Components = { new Column { Gap = 14, Pack = Pack.Center } },
                Children = { reveal.simpleSlotContainer, reveal.row1, reveal.row2, reveal.row3 },
            }.At(Place.Center(1800, 680, 0, 76), Place.Center(1060, 1180, 0, 180)),
            Kit.Ribbon("@Reveal_Yours").Named("Ribbon").At(Place.Bottom(150, 0, 132), Place.Bottom(330, 0, 132)).With(new CanvasGroup()),
            RevealStage.Hooray(reveal.OnTap).At(Place.Bottom(24, 320, 112), Place.Bottom(170, 320, 112)),
            sparks,
            reveal.ButtonSkip);
    }

    private static SceneObject Row(float scale, out BFDItemSlot[] slots, int count)
    {
        slots = new BFDItemSlot[count];
        var row = new SceneObject("Row") { Layout = Place.Center(0, 0), Components = { new Grid { Gap = new(20 * scale), CentersLastLine = true } } };
        for (var i = 0; i < count; i++) row.Children.Add(BFDItemSlot.Declare(scale, out slots[i]));
        return row;
    }

    private static SceneObject WildCard() => new("Star") { Layout = Place.Center(0, 0), Children = { Kit.Image(Pictures.Load("art/effects/star"), 110, 110) } };

    private static AnimatorController Movement { get; } = MakeMovement();

    private static AnimatorController MakeMovement()
    {
        var opening = RevealStage.Curtains(0.3f);
        opening.Add("Confetti", AnimationClip.Active(0.8f));
        opening.Add("Ribbon", Channel.Alpha, AnimationCurve.Constant(0));
        opening.Add("Button", Channel.Alpha, AnimationCurve.Constant(0));
        opening.Add((0.9f, nameof(BFD_Items.PlayStarsVFX)));
        return new AnimatorController
        {
            new AnimatorState("Hidden"),
            new AnimatorState("Opening", opening) { Next = "Open" },
            new AnimatorState("Open"),
            new AnimatorState("Skipped", opening.LastMoment()) { Next = "Resting" },
            new AnimatorState("Resting", new AnimationClip
            {
                { "Ribbon", Channel.Alpha, AnimationCurve.Between(0, 1, 0.1f) },
                { "Ribbon", Channel.ScaleX, AnimationCurve.Between(0.6f, 1, 0.28f, Easing.OutBack) },
                { "Button", Channel.Alpha, new AnimationCurve((0.2f, 0), (0.34f, 1)) },
                { "Button", Channel.Y, new AnimationCurve((0.2f, -30, Easing.OutCubic), (0.4f, 0)) },
            }),
            new AnimatorState("Thanked", new AnimationClip
            {
                { "Ribbon", Channel.Alpha, AnimationCurve.Between(1, 0, 0.2f) },
                { "Button", Channel.Alpha, AnimationCurve.Between(1, 0, 0.2f) },
            }),
            new AnimatorState("Exit", RevealStage.Leaving),
            Transition.On("Start", "Opening"),
            Transition.On("Skip", "Skipped"),
            Transition.On("Idle", "Resting"),
        };
    }
}
