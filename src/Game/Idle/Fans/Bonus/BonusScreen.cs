using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How bonus time looks: a frame of bulbs, fireworks, the seconds, and in the hall the multiplier and the heat.</summary>
internal static class BonusScreen
{
    private static readonly ParticleStyle Fireworks = new()
    {
        Pictures = ["art/hall/fx_firework_pink", "art/hall/fx_firework_sky", "art/hall/fx_firework_sun"],
        Rate = 2.6f,
        Bursts = [(0, 1)],
        Duration = 2,
        Loop = true,
        Life = (0.9f, 1.3f),
        Size = (1.1f, 1.8f),
        Area = new Vector2(2.6f, 2.8f),
        Speed = 0,
        Gravity = 0.25f,
        Angle = (0, 360),
        SizeOverLife = new AnimationCurve((0, 0, Easing.OutExpo), (1, 1)),
        AlphaOverLife = new AnimationCurve((0, 1), (0.5f, 1), (1, 0)),
    };

    private static readonly ParticleStyle Confetti = new()
    {
        Pictures = Effects.Confetti.Pictures,
        Rate = 34,
        Loop = true,
        Life = (1.8f, 3),
        Size = (0.07f, 0.14f),
        Area = new Vector2(8, 4.4f),
        Speed = (0.2f, 0.6f),
        Direction = (220, 320),
        Gravity = 0.5f,
        Angle = (0, 360),
        Spin = (-220, 220),
        Flutter = (0.6f, 1.8f),
        AlphaOverLife = new AnimationCurve((0, 0), (0.15f, 1), (0.7f, 1), (1, 0)),
    };

    private static readonly ParticleStyle Ripple = new()
    {
        Pictures = ["art/hall/fx_tap_ripple"],
        Life = 0.45f,
        Size = 1.1f,
        Speed = 0,
        SizeOverLife = new AnimationCurve((0, 0.2f, Easing.OutCubic), (1, 1)),
        AlphaOverLife = new AnimationCurve((0, 1), (0.4f, 1), (1, 0)),
        InWorld = true,
    };

    /// <summary>The hall's. Its meter and its banner have places of their own in the HUD.</summary>
    public static SceneObject Declare(out BonusTimeLoveUI bonus)
    {
        var frame = Frame(secondsBelow: 52, out var overlay);
        bonus = new BonusTimeLoveUI { overlay = overlay };
        var burst = Kit.Frame("bonus-burst", Kit.Text("", TextStyles.Reveal with { Size = 76, LineHeight = 88 }).At(Place.Fill(40, 40, 40, 50)).Part(out Label multiplier));
        burst.Angle = 3;
        overlay.textMultiplier = multiplier;
        // In the lesson the upgrade button stays, and the heat lies above it.
        var heat = HeatBar(overlay).At(Place.Bottom(ZTTutorialController.Finished ? 56 : 164, 620, 72), Place.Bottom(206, 620, 72));
        frame.With(BesideCounters.Around(burst.At(Place.Top(4, 360, 200), Place.Top(160, 440, 248))), Hands(overlay), heat);
        return new SceneObject("BonusTime") { Layout = Place.Fill(), Components = { bonus }, Children = { frame } };
    }

    /// <summary>The academy's, to be put on a canvas.</summary>
    public static SceneObject DeclareClockRain(out BonusTimeLoveUI bonus)
    {
        var frame = Frame(secondsBelow: 150, out var overlay);
        bonus = new BonusTimeLoveUI { overlay = overlay, timeTapper = DropLook.Clock() };
        return new SceneObject("ClockRain") { Layout = Place.Fill(), Components = { bonus, new DropSweeper() }, Children = { frame } };
    }

    /// <summary>Has the large pictures painted ahead, so that the first bonus time does not wait for them.</summary>
    public static void Prepare() =>
        _ = Pictures.Prepare([.. Fireworks.Pictures, "art/ui/kit/bonus-banner", "art/ui/kit/bonus-frame", "art/ui/kit/bonus-burst", "art/ui/kit/heart-meter-full"]);

    private static SceneObject Frame(float secondsBelow, out BonusOverlay overlay)
    {
        var frame = new SceneObject("Overlay") { Active = false, Layout = Place.Fill() }.With(
            Kit.Effect(Fireworks, playsAtOnce: false).At(Place.Center(0, 0, -620, 130), Place.Center(0, 0, -250, 520)).Part(out ParticleEmitter left),
            Kit.Effect(Fireworks, playsAtOnce: false).At(Place.Center(0, 0, 620, 130), Place.Center(0, 0, 250, 520)).Part(out ParticleEmitter right),
            Kit.Effect(Confetti, playsAtOnce: false).At(Place.Center(0, 0, 0, 140)).Part(out ParticleEmitter confetti),
            Kit.Frame("bonus-frame").At(Place.Fill()),
            new SceneObject("Bulbs") { Layout = Place.Fill(), Components = { new RunningBulbs() } },
            Kit.Effect(Ripple, playsAtOnce: false).Named("Ripple").Part(out ParticleEmitter ripple),
            Kit.Frame("hall-clock",
                Kit.Icon("clock", 60).At(Place.Left(18, 60, 60, 2)),
                Kit.Text("", TextStyles.Number with { Size = 38 }).At(Place.Fill(76, 14, 28, 22)).Part(out Label seconds)).Named("Seconds").At(Place.TopRight(64, secondsBelow, 260, 84)));
        overlay = new BonusOverlay { textDuration = seconds, normalTap = ripple, areaParticles = [left, right, confetti] };
        return frame.With(new CanvasGroup { BlocksPointer = false }, overlay);
    }

    private static SceneObject HeatBar(BonusOverlay overlay)
    {
        var fill = Kit.Frame("bonus-heat-fill").At(Place.Fill(16, 15, 16, 19)).Part(out Image picture);
        picture.Fill = FillMode.FromLeft;
        overlay.Flame = Kit.Icon("flame", 116).Named("Flame");
        return Kit.Frame("bonus-heat-track", fill.With(overlay.Heat = new FillMeter { progressFill = picture }), new SceneObject("Rail") { Layout = Place.Center(0, 0, 0, 14), Children = { overlay.Flame } }).Named("Heat");
    }

    private static SceneObject Hands(BonusOverlay overlay)
    {
        var right = Hand("Right");
        right.Scale = new(-1, 1);
        return overlay.Hands = new SceneObject("Hands")
        {
            Layout = Place.Fill(),
            Components = { new CanvasGroup { Alpha = 0 }, new Animator { Controller = Tapping } },
            Children =
            {
                Hand("Left").At(Place.Bottom(110, 160, 160, -440), Place.Bottom(320, 160, 160, -300)),
                right.At(Place.Bottom(110, 160, 160, 440), Place.Bottom(320, 160, 160, 300)),
            },
        };
    }

    private static SceneObject Hand(string name) => new(name) { Children = { Kit.Icon("hand-down", 176).Named("Hand") } };

    private static AnimatorController Tapping { get; } = new()
    {
        new AnimatorState("Tap", new AnimationClip(0.5f)
        {
            { "Left/Hand", Channel.Y, new AnimationCurve((0, 40, Easing.InQuad), (0.12f, 0, Easing.OutQuad), (0.36f, 40)) },
            { "Right/Hand", Channel.Y, new AnimationCurve((0, 20, Easing.OutQuad), (0.11f, 40), (0.25f, 40, Easing.InQuad), (0.37f, 0, Easing.InQuad), (0.5f, 20)) },
        }) { Next = "Tap" },
    };
}
