using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts the lane together: its ground, the notes that run on it, the zone where they are hit, and what is said about them.</summary>
internal sealed class RhythmLane
{
    private const float HalfHeight = 1, Far = 60;

    /// <summary>Interface units for each world unit.</summary>
    private const float Lettering = 90;

    /// <summary>So long a pad stays swollen after a tap.</summary>
    private const float PadSeconds = 0.12f;

    public RhythmLane()
    {
        var source = new AudioSource { Volume = 0.85f };
        var view = new SceneObject("TrackView");
        Beat = new BeatController { audioSource = source, trackView = view };
        Crowd = new Crowd { beat = Beat };
        Pulse = new PulseTest { pulseSize = 1.12f, returnDuration = 0.16f };
        Pools = new MinigameObjectPooler
        {
            pools = [Sparks("LeftBeat", NoteFinger.left), Sparks("RightBeat", NoteFinger.right), Sparks("BothBeat", NoteFinger.combined)],
        };
        Object = new SceneObject("Lane")
        {
            Components = { source, Beat },
            Children = { Ground(), DeclareZone(out var zone), view, MissLine(), new SceneObject("Pools") { Components = { Pools } }, Words(), DeclareCombo() },
        };
        Zone = zone;
    }

    public SceneObject Object { get; }
    public BeatController Beat { get; }
    public TapHit Zone { get; }
    public MinigameObjectPooler Pools { get; }

    /// <summary>Follows the combo. The scene gives it its place.</summary>
    public Crowd Crowd { get; }

    /// <summary>The ring's beat.</summary>
    public PulseTest Pulse { get; }

    private static SceneObject Ground() => new("Ground")
    {
        Position = new(0, Track.Lane, 0),
        Children =
        {
            Strip(Palette.Ink.WithAlpha(0.72f), -HalfHeight, 2 * HalfHeight),
            Strip(Palette.Pink, HalfHeight, 0.07f),
            Strip(Palette.Mint, -HalfHeight - 0.07f, 0.07f),
        },
    };

    private static SceneObject Strip(Color color, float from, float height) =>
        new("Strip") { Components = { new ColorField(color, new Rect(-Far, from, 2 * Far, height)) } };

    private SceneObject DeclareZone(out TapHit zone)
    {
        var ring = new SceneObject("Zone") { Position = new(0, Track.Lane, 0) }.With(
            new SceneObject("Beat") { Components = { Pulse }, Children = { Note.Sprite(Pictures.Load("art/effects/ring"), 2.1f) } },
            Effect(Effects.Taps, out var hit),
            Effect(Effects.Glitter, out var hold),
            Effect(Effects.Stars, out var holdBeat));
        zone = new TapHit
        {
            radius = 1,
            backThreshold = 1.1f,
            perfectThreshold = 0.6f,
            animator = new Animator { Controller = Hits },
            hitParticleSystem = hit,
            holdParticleSystem = hold,
            holdBeatParticleSystem = holdBeat,
            LeftPulse = new PulseTest { returnDuration = PadSeconds },
            RightPulse = new PulseTest { returnDuration = PadSeconds },
        };
        return ring.With(zone, zone.animator);
    }

    private static SceneObject MissLine()
    {
        const float Start = -1.4f, Length = 6;
        var line = new MissTrigger { animator = new Animator { Controller = Hits } };
        return new SceneObject("MissLine")
        {
            // Long, so that no note jumps over it in a frame that takes its time.
            Position = new(Start - Length / 2, Track.Lane, 0),
            Components = { new BoxCollider { Size = new(Length, 1) }, new Trigger(), line.animator, line },
        };
    }

    private static Pool Sparks(string tag, NoteFinger finger) => new()
    {
        tag = tag,
        size = 6,
        template = new Template(tag, () => Note.Sprite(Note.SignOf(finger), 0.7f).With(new BeatVFX())),
    };

    private static SceneObject Words()
    {
        var word = Kit.Text("", TextStyles.Reveal with { Size = 62 }).At(Place.Center(360, 80)).Part(out Label label);
        var words = new Judgement { label = label, animator = new Animator { Controller = Saying } };
        return new SceneObject("Words")
        {
            Position = new(0, Track.Lane + 1.55f, 0),
            Scale = new(1 / Lettering),
            Components = { new Canvas { Space = CanvasSpace.World }, words },
            Children = { word.With(new CanvasGroup(), words.animator) },
        };
    }

    private SceneObject DeclareCombo()
    {
        var size = new SceneObject("Size")
        {
            // Grows upwards, away from what is said about the last hit.
            Layout = new RectLayout { Size = new(400, 240), Pivot = new(0.5f, 0) },
            Children =
            {
                new SceneObject("Count")
                {
                    Layout = Place.Fill(),
                    Components = { new CanvasGroup(), new Animator { Controller = Counting }.As(out var counting) },
                    Children =
                    {
                        Kit.Text("0", TextStyles.Reveal with { Size = 128 }).At(Place.Top(0, 400, 150)).Part(out Label number),
                        Kit.Text("@Rhythm_Combo", TextStyles.Reveal with { Size = 44 }).At(Place.Bottom(34, 400, 60)).Part(out Label caption),
                    },
                },
            },
        };
        var combo = new ComboController
        {
            animator = counting,
            crowdAnimator = Crowd,
            text = number,
            textLabel = caption,
            canvas = size,
            particles = new ParticleEmitter { Style = Cheers },
        };
        return new SceneObject("Combo")
        {
            Position = new(0, Track.Lane + 1.9f, 0),
            Scale = new(1 / Lettering),
            Components = { new Canvas { Space = CanvasSpace.World }, combo },
            Children = { new SceneObject("Hearts") { Scale = new(Lettering), Components = { combo.particles } }, size },
        };
    }

    private static SceneObject Effect(ParticleStyle style, out ParticleEmitter emitter) =>
        new("Effect") { Components = { (emitter = new ParticleEmitter { Style = style, PlaysAtOnce = false }) } };

    private static ParticleStyle Cheers { get; } = new()
    {
        Pictures = ["art/effects/heart", "art/effects/star", "art/effects/note"],
        Rate = 1.6f,
        Loop = true,
        Life = (1, 1.6f),
        Size = (0.25f, 0.45f),
        Area = new(3.4f, 1),
        Speed = (0.6f, 1.4f),
        Direction = (70, 110),
        Angle = (-20, 20),
        AlphaOverLife = new AnimationCurve((0, 0), (0.2f, 1), (0.7f, 1), (1, 0)),
    };

    /// <summary>How the zone answers a tap.</summary>
    private static AnimatorController Hits { get; } = new()
    {
        new AnimatorState("Still"),
        Answer("Good", 1.35f), Answer("Ok", 1.2f), Answer("Miss", 0.8f), Answer("Empty", 0.94f),
        Transition.On("Good", "Good"), Transition.On("Ok", "Ok"), Transition.On("Miss", "Miss"), Transition.On("Empty", "Empty"),
    };

    private static AnimatorState Answer(string name, float scale) => new(name, new AnimationClip
    {
        { "", Channel.Scale, new AnimationCurve((0, scale, Easing.OutCubic), (0.22f, 1)) },
    })
    { Next = "Still" };

    private static AnimatorController Saying { get; } = new()
    {
        new AnimatorState("Silent", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Constant(0) } }),
        new AnimatorState("Say", new AnimationClip
        {
            { "", Channel.Alpha, new AnimationCurve((0, 1), (0.35f, 1), (0.55f, 0)) },
            { "", Channel.Scale, new AnimationCurve((0, 0.6f, Easing.OutBack), (0.14f, 1)) },
        }) { Next = "Silent" },
    };

    private static AnimatorController Counting { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Constant(0) } }),
        new AnimatorState("Shown", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Constant(1) },
            { "", Channel.Y, AnimationCurve.Constant(0) },
            { "", Channel.Scale, new AnimationCurve((0, 1.3f, Easing.OutCubic), (0.18f, 1)) },
        }),
        new AnimatorState("Gone", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.25f) },
            { "", Channel.Y, AnimationCurve.Between(0, -60, 0.25f, Easing.InCubic) },
        }) { Next = "Hidden" },
        Transition.On("Increase", "Shown"), Transition.On("Reset", "Gone"),
    };
}
