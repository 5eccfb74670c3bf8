using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How the line-up of a concert is shown: the hall lies in the dark until its idols light up.</summary>
internal static class ConcertReveal
{
    /// <summary>Between two idols, in world units.</summary>
    public const float Spacing = 1.35f;

    public static SceneObject Declare()
    {
        var reveal = new BFD_Concert
        {
            anim = new Animator { Controller = Movement },
            figureTemplate = new Template("Idol", BFDConcertRiro.Declare),
            idolsContainer = new SceneObject("Idols"),
            enterDuration = 1.3f,
            riroInterval = 0.5f,
            exitDelay = 1.9f,
        };
        reveal.ButtonSkip = new SceneObject("Skip")
        {
            Layout = Place.BottomRight(36, 32, 210, 104),
            Components = { new CanvasGroup { Alpha = 0, ShowsDisabled = false } },
            Children = { Kit.Cream("@Reveal_Skip", reveal.Skip).At(Place.Fill()) },
        };
        reveal.container = new SceneObject("Show")
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new Panel { Tint = Palette.Ink, CatchesPointer = true }, new CanvasGroup(), reveal.anim, new RevealShow { Back = reveal.Back, KeepsMusic = true } },
            Children =
            {
                new SceneObject("Hall")
                {
                    Layout = Place.Center(0, 0),
                    Components = { new HallView { Idols = reveal.idolsContainer } },
                    Children = { StageScenery.Declare(Darkness(), reveal.idolsContainer) },
                },
                Kit.Ribbon("@Concert_OnStage").At(Place.Top(70, 0, 132)),
                RevealStage.Confetti(top: 0),
                reveal.ButtonSkip,
            },
        };
        return new SceneObject(nameof(BFD_Concert)) { Components = { new Canvas { SortingOrder = RevealStage.InFront }, new CanvasGroup { Alpha = 0 }, reveal }, Children = { reveal.container } };
    }

    /// <summary>Over the hall, behind the idols.</summary>
    private static SceneObject Darkness() => new("Darkness")
    {
        Components = { new ColorField(Palette.Ink.WithAlpha(0.62f), new Rect(-30, -30, 60, 60)) },
    };

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Dark", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Constant(0) } }),
        new AnimatorState("Playing", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.2f) },
            { "Hall", Channel.Scale, AnimationCurve.Between(0.8f, 1, 1.4f, Easing.OutCubic) },
            { "Ribbon", Channel.ScaleX, new AnimationCurve((0.5f, 0.5f, Easing.OutBack), (0.8f, 1)) },
            { "Ribbon", Channel.Y, new AnimationCurve((0.4f, 320, Easing.OutCubic), (0.7f, 0)) },
            { "Confetti", AnimationClip.Active(1.3f) },
            (0, "BFD_PopupOpenPt1"),
            (0.5f, "BFD_PopupOpenPt2"),
        }),
        new AnimatorState("Leaving", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.5f, Easing.InCubic) } }),
        Transition.On("Enter", "Playing"),
        Transition.On("Skip", "Leaving"),
        new AnimatorLayer
        {
            new AnimatorState("NoSkip"),
            new AnimatorState("ShowSkip", new AnimationClip { { "Skip", Channel.Alpha, AnimationCurve.Between(0, 1, 0.25f) } }),
        },
    };

    /// <summary>Goes as near to the stage as its idols allow.</summary>
    private sealed class HallView : Component
    {
        private const float Nearest = 190, Margin = 3.2f, Floor = 2.5f;

        private int count;

        public required SceneObject Idols { get; init; }

        protected override void OnEnable() => Fit();

        protected override void OnResize() => Fit();

        protected override void OnUpdate()
        {
            if (Idols.Children.Count != count) Fit();
        }

        private void Fit()
        {
            count = Idols.Children.Count;
            var unit = Math.Min(Nearest, Canvas.WindowSize.X / (Math.Max(0, count - 1) * Spacing + Margin));
            var stage = Object.Children[0];
            stage.Scale = new Vector2(unit);
            stage.Position = new Vector3(0, -Floor * unit, 0);
        }
    }
}
