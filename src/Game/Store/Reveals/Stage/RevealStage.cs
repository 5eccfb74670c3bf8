using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The theatre in which the large reveals play: somebody on a round stage, in light, behind curtains.</summary>
internal static class RevealStage
{
    /// <summary>Places among the canvases of the window: in front of all, behind the counters of the HUD, or behind conversations.</summary>
    public const int InFront = 170, BehindCounters = 120, BehindTalks = 45;

    /// <summary>Folded to the side, a curtain is that much of its width.</summary>
    private const float Folded = 0.02f;

    private const float PersonSize = 350;
    private const string Night = "art/ui/reveal-night", Glow = "art/ui/reveal-light";

    private static readonly Color CurtainInShade = Color.Hex("#EBEEF4");

    /// <summary>The window has less room beside the stage than most.</summary>
    public static bool IsNarrow => Device.ScreenSize.X / Device.ScreenSize.Y < 1.7f;

    /// <summary>The backdrop fills the window: a worker paints it before the first reveal needs it.</summary>
    public static void Prepare() => Pictures.Prepare([Night, Glow]);

    /// <summary>Declares a reveal: an object that is always there, around one that shows while the reveal plays.</summary>
    /// <param name="reveal">Its component.</param>
    /// <param name="order">Its place among the canvases.</param>
    /// <param name="movement">What its animator knows.</param>
    /// <param name="tapped">A tap anywhere.</param>
    /// <param name="back">The back key.</param>
    /// <param name="middle">Stands behind the curtains.</param>
    /// <param name="front">Lies before them.</param>
    public static SceneObject Declare(
        StageReveal reveal, int order, AnimatorController movement, Action tapped, Action back, SceneObject middle, params ReadOnlySpan<SceneObject> front)
    {
        reveal.anim.Controller = movement;
        reveal.container = Show(reveal.anim, tapped, back, middle).With(front).Off();
        if (order == BehindTalks) reveal.container.Components.Add(new HidesHud());
        return new SceneObject(reveal.GetType().Name)
        {
            Components = { new Canvas { SortingOrder = order }, new CanvasGroup { Alpha = 0 }, reveal },
            Children = { reveal.container },
        };
    }

    /// <summary>What the player sees of a reveal: the night, its lights, and the curtains before <paramref name="middle"/>.</summary>
    public static SceneObject Show(Animator movement, Action tapped, Action back, SceneObject middle) => new("Show")
    {
        Layout = Place.Fill(),
        Components =
        {
            new Image { Picture = Pictures.Load(Night), CatchesPointer = true },
            new Button { Clicked = tapped, Bounces = false },
            new CanvasGroup(),
            movement,
            new RevealShow { Back = back },
        },
        Children =
        {
            Kit.LightRays(Palette.Lavender.WithAlpha(0.4f)), Light(), middle, Side("Left"), Side("Right"),
            new SceneObject("Valance") { Layout = Place.TopStrip(-4, 100), Components = { new Valance() } },
        },
    };

    /// <summary>The stage with a person on it, and a name on a ribbon at its foot.</summary>
    /// <param name="person">The feet stand on the stage.</param>
    /// <param name="ribbon">Carries the name.</param>
    /// <param name="lights">Shine behind the person.</param>
    public static SceneObject Middle(SceneObject person, SceneObject ribbon, params ReadOnlySpan<SceneObject> lights)
    {
        person.Scale = new Vector2(PersonSize);
        return new SceneObject("Middle").At(Place.Center(0, 0), Place.Center(0, 0, 0, 250)).With(lights).With(
            new SceneObject("Stage") { Layout = Place.Center(848, 180, 0, -246), Components = { new Image { Picture = Pictures.Load("art/ui/reveal-stage") } } },
            new SceneObject("Person") { Layout = Place.Center(0, 0, 0, -250), Components = { new CanvasGroup() }, Children = { person } },
            ribbon.Named("Ribbon").At(Place.Center(0, 132, 0, -338)).With(new CanvasGroup()));
    }

    /// <summary>A name in large letters.</summary>
    public static SceneObject Ribbon(out Label name)
    {
        var ribbon = Kit.Ribbon("", 900).Part(out name);
        name.Style = TextStyles.Reveal;
        ribbon.Get<Row>()!.Smallest = new(840, 0);
        return ribbon;
    }

    /// <summary>A card beside the stage, with facts about who stands there.</summary>
    public static SceneObject Card(string name, Pack pack, params ReadOnlySpan<SceneObject> lines) => Kit.Plate(
        new SceneObject("Lines") { Layout = Place.Fill(26, 20, 26, 28), Components = { new Column { Gap = 4, Pack = pack } } }.With(lines)).Named(name).With(new CanvasGroup());

    /// <summary>A line of a card: an icon and its name, and on the right how much of it there is.</summary>
    public static SceneObject Amount((string Icon, string Name) what, float height, params ReadOnlySpan<SceneObject> value) => new SceneObject("Amount")
    {
        Layout = Place.TopStrip(0, height),
        Components = { new Row { Gap = 10 } },
        Children = { Kit.Icon(what.Icon, height - 2), Kit.Text(what.Name, TextStyles.Quiet).At(Place.Fill()) },
    }.With(value);

    /// <summary>The way on, once everything has been seen. The clip fades "Button" in.</summary>
    public static SceneObject Hooray(Action thanked) => Kit.Button(Looks.Pink, "@Room_Hooray", thanked, textSize: 40).Named("Button").With(new CanvasGroup());

    public static SceneObject Confetti(float top = 240) => Kit.Effect(Effects.Confetti).Named("Confetti").At(Place.Top(top, 0, 0));

    /// <summary>Sparks around the middle, whenever they are played.</summary>
    public static SceneObject Sparks(ParticleStyle style, out ParticleEmitter sparks)
    {
        var effect = Kit.Effect(style, playsAtOnce: false).Named("Sparks").Part(out sparks);
        effect.Scale *= 2;
        return effect;
    }

    /// <summary>Covers the window while the reveal may be cut short, so that a tap anywhere does it.</summary>
    public static SceneObject Skip(Action skip) => new("Skip")
    {
        Layout = Place.Fill(),
        Components = { new Panel { Tint = Color.Clear, CatchesPointer = true }, new Button { Clicked = skip, Bounces = false } },
        Children = { Kit.Cream("@Reveal_Skip", skip).At(Place.BottomRight(36, 32, 210, 104)) },
    };

    /// <summary>Opens the curtains, at that second.</summary>
    public static AnimationClip Curtains(float at) => new()
    {
        { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
        { "Left/Drape", Channel.ScaleX, new AnimationCurve((at, 1, Easing.InOutCubic), (at + 0.45f, Folded)) },
        { "Right/Drape", Channel.ScaleX, new AnimationCurve((at, 1, Easing.InOutCubic), (at + 0.45f, Folded)) },
        { "Light", Channel.Alpha, new AnimationCurve((at + 0.35f, 0), (at + 0.55f, 1)) },
    };

    /// <summary>Opens the curtains, lets the person drop in and unrolls the ribbon.</summary>
    /// <param name="at">The second at which the curtains begin to open.</param>
    /// <param name="rows">Paths of what rises one after the other at the end.</param>
    public static AnimationClip Opening(float at, params ReadOnlySpan<string> rows)
    {
        var clip = Curtains(at);
        clip.Add("Confetti", AnimationClip.Active(at + 0.72f));
        clip.Add("Middle/Person", Channel.Y, new AnimationCurve((at + 0.42f, 1800, Easing.InQuad), (at + 0.7f, 0)));
        clip.Add("Middle/Person", Channel.ScaleX, new AnimationCurve((at + 0.69f, 1, Easing.OutQuad), (at + 0.76f, 1.12f, Easing.OutBack), (at + 1.05f, 1)));
        clip.Add("Middle/Person", Channel.ScaleY, new AnimationCurve((at + 0.69f, 1, Easing.OutQuad), (at + 0.76f, 0.88f, Easing.OutBack), (at + 1.05f, 1)));
        clip.Add("Middle/Ribbon", Channel.ScaleX, new AnimationCurve((at + 0.95f, 0.6f, Easing.OutBack), (at + 1.23f, 1)));
        clip.Add("Middle/Ribbon", Channel.Alpha, new AnimationCurve((at + 0.95f, 0), (at + 1.03f, 1)));
        for (var i = 0; i < rows.Length; i++)
        {
            var start = at + 1.1f + i * 0.07f;
            clip.Add(rows[i], Channel.Y, new AnimationCurve((start, -30, Easing.OutCubic), (start + 0.2f, 0)));
            clip.Add(rows[i], Channel.Alpha, new AnimationCurve((start, 0), (start + 0.14f, 1)));
        }
        return clip;
    }

    /// <summary>For curtains that have been seen closed before they open. A second fading in would let the game shine through.</summary>
    public static AnimationClip InSight(this AnimationClip opening)
    {
        opening.Add("", Channel.Alpha, AnimationCurve.Constant(1));
        return opening;
    }

    public static AnimationClip Leaving { get; } = new() { { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.4f) } };

    private static SceneObject Light() => new("Light")
    {
        Layout = Place.Center(1300, 1300, 0, 60),
        Components = { new Image { Picture = Pictures.Load(Glow) } },
    };

    /// <summary>A curtain tied back, with the one that closes the stage at first. The right side is the left one's mirror image.</summary>
    private static SceneObject Side(string name)
    {
        var isLeft = name == "Left";
        var tint = isLeft ? Color.White : CurtainInShade;
        return new SceneObject(name)
        {
            Layout = Place.Fill(),
            Scale = new(isLeft ? 1 : -1, 1),
            Children =
            {
                new SceneObject("Drape")
                {
                    Layout = new RectLayout { AnchorMax = new(0.5f, 1), AnchorMin = default, Pivot = new(0, 0.5f), Size = new(4, 0) },
                    Components = { new Image { Picture = Pictures.Load("art/ui/reveal-drape"), Tint = tint } },
                },
                new SceneObject("Curtain") { Components = { new Image { Picture = Pictures.Load("art/ui/reveal-curtain"), Tint = tint } } }
                    .At(Place.LeftStrip(-4, 366), Place.LeftStrip(-150, 366)),
                new SceneObject("Rope") { Components = { new Image { Picture = Pictures.Load("art/ui/reveal-rope"), Tint = tint } } }
                    .At(Rope(-4), Rope(-150)),
            },
        };
    }

    private static RectLayout Rope(float x) => new() { Anchor = new(0, 0.395f), Pivot = new(0, 0.5f), Size = new(200, 80), Position = new(x, 0) };
}
