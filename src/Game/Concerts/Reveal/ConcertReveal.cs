/*
 * Builds the objects of the reveal and the animation that BFD_Concert drives. Declare wires the
 * component to its hall, skip button and figure template, while Movement holds the states that its
 * triggers "Enter" and "Skip" switch between. The clips find their targets by object name below
 * "Show", where the animator sits, so names and clips must change together. Entrance and Arrival
 * time both the clips and the routine, which keeps the first idol in step with the picture.
 * HallView scales the stage as idols come and go.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How the line-up of a concert is shown: the hall lies in the dark until its idols light up.</summary>
internal static class ConcertReveal
{
    /// <summary>Between two idols, in world units.</summary>
    public const float Spacing = 1.35f;

    /// <summary>Seconds until the first idol lights up, and until the pictures of the way there leave.</summary>
    private const float Entrance = 2.4f, Arrival = 1.9f;

    /// <summary>The way to the concert in three pictures, each with its second and its sound.</summary>
    private static readonly (string Name, float At, string Sound)[] Vignettes =
    [
        ("van", 0.1f, nameof(BFD_Concert.PlayVignette1SFX)),
        ("jacket", 0.65f, nameof(BFD_Concert.PlayVignette2SFX)),
        ("glasses", 1.2f, nameof(BFD_Concert.PlayVignette3SFX)),
    ];

    public static SceneObject Declare()
    {
        // The component is made before its objects, because the button, the back key and the
        // container all refer to it.
        var reveal = new BFD_Concert
        {
            anim = { Controller = Movement },
            figureTemplate = new Template("Idol", BFDConcertRiro.Declare),
            idolsContainer = new SceneObject("Idols"),
            enterDuration = Entrance,
            riroInterval = 0.5f,
            exitDelay = 1.9f,
            ButtonSkip = new SceneObject("Skip") { Layout = Place.BottomRight(36, 32, 210, 104), Components = { new CanvasGroup { Alpha = 0, ShowsDisabled = false } } },
        };
        // Added afterwards, since the click needs reveal.Skip and so a finished reveal.
        reveal.ButtonSkip.With(Kit.Cream("@Reveal_Skip", reveal.Skip).At(Place.Fill()));
        reveal.container = new SceneObject("Show")
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new Panel { Tint = Palette.Ink, CatchesPointer = true }, new CanvasGroup(), reveal.anim, new RevealShow { Back = reveal.Back, KeepsMusic = true } },
            Children =
            {
                new SceneObject("Hall")
                {
                    // HallView scales the first child, so the scenery must stay first. It counts
                    // the same container the scenery carries.
                    Layout = Place.Center(0, 0),
                    Components = { new HallView { Idols = reveal.idolsContainer } },
                    Children = { StageScenery.Declare(Darkness(), reveal.idolsContainer) },
                },
                Way(),
                Kit.Ribbon("@Concert_OnStage").At(Place.Top(70, 0, 132)),
                RevealStage.Confetti(top: 0),
                reveal.ButtonSkip,
            },
        };
        return new SceneObject(nameof(BFD_Concert)) { Components = { new Canvas { SortingOrder = RevealStage.InFront }, new CanvasGroup { Alpha = 0 }, reveal }, Children = { reveal.container } };
    }

    /// <summary>Side by side, or one below the other in a tall window.</summary>
    private static SceneObject Way()
    {
        var way = new SceneObject("Way") { Layout = Place.Fill(), Components = { new Panel { Tint = Palette.Ink.WithAlpha(0.7f) }, new CanvasGroup() } };
        foreach (var (i, vignette) in Vignettes.Index())
        {
            // The name is the last part of the clip's path "Way/van", and the CanvasGroup is what
            // its alpha curve fades.
            var picture = Kit.Image(Pictures.Load("art/ui/reveal-" + vignette.Name), 440, 440).Named(vignette.Name).With(new CanvasGroup());
            picture.Angle = i == 1 ? -4 : 5;
            // Wide, the three stand at x -450, 0 and 450; tall, at y 480, 0 and -480, swaying 110
            // to either side.
            way.Children.Add(picture.At(Place.Center(440, 440, (i - 1) * 450, i == 1 ? -30 : 20), Place.Center(480, 480, i == 1 ? 110 : -110, (1 - i) * 480)));
        }
        return way;
    }

    private static AnimationClip Playing()
    {
        // The pictures fade from 1.9 to 2.15 while the hall grows from 1.7 to 2.6, so the change
        // of scene has no gap. The ribbon is in place at 2.3 and at full width at 2.4, when the
        // confetti starts.
        var clip = new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.2f) },
            { "Way", Channel.Alpha, new AnimationCurve((Arrival, 1), (Arrival + 0.25f, 0)) },
            { "Hall", Channel.Scale, new AnimationCurve((Arrival - 0.2f, 0.8f, Easing.OutCubic), (Entrance + 0.2f, 1)) },
            { "Ribbon", Channel.ScaleX, new AnimationCurve((Arrival + 0.2f, 0.5f, Easing.OutBack), (Entrance, 1)) },
            { "Ribbon", Channel.Y, new AnimationCurve((Arrival + 0.1f, 320, Easing.OutCubic), (Arrival + 0.4f, 0)) },
            { "Confetti", AnimationClip.Active(Entrance) },
            (0, nameof(BFD_Concert.PlayPopupOpen1SFX)),
            (Arrival, nameof(BFD_Concert.PlayPopupOpen2SFX)),
        };
        // Each picture fades in within 0.1 seconds and reaches full size after 0.3. The last
        // starts at 1.2 and is complete at 1.5, before Arrival at 1.9 takes them all away.
        foreach (var (name, at, sound) in Vignettes)
        {
            clip.Add("Way/" + name, Channel.Alpha, new AnimationCurve((at, 0), (at + 0.1f, 1)));
            clip.Add("Way/" + name, Channel.Scale, new AnimationCurve((at, 0.5f, Easing.OutBack), (at + 0.3f, 1)));
            clip.Add((at, sound));
        }
        return clip;
    }

    /// <summary>Over the hall, behind the idols.</summary>
    private static SceneObject Darkness() => new("Darkness")
    {
        Components = { new ColorField(Palette.Ink.WithAlpha(0.62f), new Rect(-30, -30, 60, 60)) },
    };

    /// <summary>
    /// Must stay below Vignettes: static initializers run from top to bottom, and Playing reads
    /// that table. The skip button fades in on a layer of its own, so showing it does not interrupt
    /// "Playing". "Skip" leads out of the show at its normal end too.
    /// </summary>
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Dark", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Constant(0) } }),
        new AnimatorState("Playing", Playing()),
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
            // Idols are created after the hall is enabled, and that brings no resize, so the
            // number is watched here.
            if (Idols.Children.Count != count) Fit();
        }

        private void Fit()
        {
            count = Idols.Children.Count;
            // Pixels for one world unit. Five idols need 4 * 1.35 + 3.2 = 8.6 units: a window 1080
            // wide gives about 126, one 1920 wide would give 223 and is held at 190. The inner Max
            // keeps an empty stage from counting as -1 gaps.
            var unit = Math.Min(Nearest, Canvas.WindowSize.X / (Math.Max(0, count - 1) * Spacing + Margin));
            var stage = Object.Children[0];
            stage.Scale = new Vector2(unit);
            // Moves with the scale, so the point 2.5 units above the stage's origin stays in the
            // hall's centre at any size.
            stage.Position = new Vector3(0, -Floor * unit, 0);
        }
    }
}
