using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The small bursts of the game, in world units: <c>new ParticleEmitter { Style = Effects.Hearts }</c>. In a menu, give the
/// emitter's object a scale of about 200.
/// </summary>
public static class Effects
{
    private static readonly AnimationCurve PopIn = new((0, 0, Easing.OutBack), (0.2f, 1));
    private static readonly AnimationCurve FadeOut = new((0, 1), (0.65f, 1), (1, 0));

    /// <summary>Drift up and outwards, for love.</summary>
    public static ParticleStyle Hearts { get; } = new()
    {
        Pictures = ["art/effects/heart"],
        Bursts = [(0, 5), (0.12f, 4)],
        Duration = 0.4f,
        Life = (0.9f, 1.4f),
        Size = (0.16f, 0.34f),
        Area = new Vector2(0.5f, 0.3f),
        Speed = (0.9f, 1.8f),
        Direction = (45, 135),
        Drag = 1.4f,
        Angle = (-20, 20),
        Spin = (-30, 30),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>Float wide around somebody who has just been given a treat.</summary>
    public static ParticleStyle Adored { get; } = new()
    {
        Pictures = ["art/effects/heart"],
        Bursts = [(0, 6), (0.2f, 5), (0.45f, 4)],
        Duration = 0.6f,
        Life = (1, 1.5f),
        Size = (0.2f, 0.42f),
        Area = new Vector2(2.8f, 1),
        Speed = (0.2f, 0.6f),
        Direction = (40, 140),
        Angle = (-20, 20),
        Spin = (-20, 20),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>Shot up and sideways, then fluttering down, for rewards and reveals.</summary>
    public static ParticleStyle Confetti { get; } = new()
    {
        Pictures = ["art/effects/confetti_1", "art/effects/confetti_2", "art/effects/confetti_3", "art/effects/confetti_4"],
        Bursts = [(0, 46), (0.15f, 26)],
        Duration = 0.4f,
        Life = (1.8f, 3.2f),
        Size = (0.1f, 0.2f),
        Area = new Vector2(0.6f, 0.1f),
        Speed = (3, 8.5f),
        Direction = (40, 140),
        Gravity = 4,
        Drag = 1.9f,
        Angle = (0, 360),
        Spin = (-220, 220),
        Flutter = (0.6f, 1.8f),
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>Spring out and fall.</summary>
    public static ParticleStyle Coins { get; } = new()
    {
        Pictures = ["art/ui/icons/coin"],
        Bursts = [(0, 9)],
        Duration = 0.2f,
        Life = (0.7f, 1),
        Size = (0.2f, 0.28f),
        Speed = (2.6f, 4.2f),
        Direction = (55, 125),
        Gravity = 9,
        Flutter = (1, 2),
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>Twinkle around a thing, once.</summary>
    public static ParticleStyle Sparkles { get; } = new()
    {
        Pictures = ["art/effects/sparkle"],
        Rate = 18,
        Duration = 0.6f,
        Life = (0.35f, 0.7f),
        Size = (0.12f, 0.34f),
        Area = new Vector2(1, 1.2f),
        Speed = (0, 0.2f),
        Spin = (-60, 60),
        Tints = [Color.White, Color.Hex("#FFE9A8"), Color.Hex("#FFC94D")],
        SizeOverLife = new AnimationCurve((0, 0), (0.4f, 1), (1, 0)),
    };

    /// <summary>As <see cref="Sparkles"/>, until it is stopped: to point something out.</summary>
    public static ParticleStyle Glitter { get; } = new()
    {
        Pictures = ["art/effects/sparkle"],
        Rate = 7,
        Loop = true,
        Life = (0.5f, 0.9f),
        Size = (0.1f, 0.28f),
        Area = new Vector2(0.9f, 0.9f),
        Speed = (0, 0.2f),
        Tints = Sparkles.Tints,
        SizeOverLife = Sparkles.SizeOverLife,
    };

    /// <summary>A flat puff to both sides, where something lands.</summary>
    public static ParticleStyle Smoke { get; } = new()
    {
        Pictures = ["art/effects/smoke"],
        Bursts = [(0, 9)],
        Duration = 0.2f,
        Life = (0.35f, 0.6f),
        Size = (0.2f, 0.4f),
        Area = new Vector2(0.5f, 0.05f),
        Speed = (0.5f, 1.7f),
        Direction = (-10, 190),
        Drag = 4,
        Spin = (-60, 60),
        SizeOverLife = new AnimationCurve((0, 0.5f, Easing.OutCubic), (1, 1.25f)),
        AlphaOverLife = new AnimationCurve((0, 0.9f), (0.3f, 0.8f), (1, 0)),
        InWorld = true,
    };

    /// <summary>Letters, hearts and coins burst out of a full mailbox.</summary>
    public static ParticleStyle FanMail { get; } = new()
    {
        Pictures = ["art/ui/icons/mail", "art/ui/icons/coin", "art/ui/icons/heart", "art/ui/icons/mail", "art/ui/icons/coin"],
        Bursts = [(0, 16), (0.15f, 8)],
        Duration = 0.4f,
        Life = (1.8f, 2.6f),
        Size = (0.3f, 0.5f),
        Area = new Vector2(1, 0.6f),
        Speed = (4, 8),
        Direction = (-35, 215),
        Drag = 1.9f,
        Gravity = 4,
        Angle = (-25, 25),
        Spin = (-40, 40),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
    };

    /// <summary>Rises from what should be cleaned away, until it is stopped.</summary>
    public static ParticleStyle Whiff { get; } = new()
    {
        Pictures = ["art/effects/smoke"],
        Rate = 1.6f,
        Loop = true,
        Life = (1.1f, 1.6f),
        Size = (0.1f, 0.2f),
        Area = new Vector2(0.35f, 0),
        Speed = (0.2f, 0.35f),
        Direction = (75, 105),
        Spin = (-30, 30),
        Tints = [Color.Hex("#C9E27A"), Color.Hex("#A8CF6B")],
        SizeOverLife = new AnimationCurve((0, 0.5f), (1, 1.2f)),
        AlphaOverLife = new AnimationCurve((0, 0), (0.3f, 0.7f), (1, 0)),
    };

    /// <summary>Fly out in all directions, for levels.</summary>
    public static ParticleStyle Stars { get; } = new()
    {
        Pictures = ["art/effects/star"],
        Bursts = [(0, 12)],
        Duration = 0.2f,
        Life = (0.6f, 1),
        Size = (0.16f, 0.32f),
        Speed = (2, 4),
        Drag = 2.6f,
        Gravity = 1.5f,
        Angle = (-30, 30),
        Spin = (-160, 160),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>As <see cref="Coins"/>, for premium cash.</summary>
    public static ParticleStyle Shards { get; } = Spent("art/ui/icons/shard");

    /// <summary>Money of any kind that springs out and tumbles down.</summary>
    public static ParticleStyle Spent(string picture) => new()
    {
        Pictures = [picture],
        Bursts = [(0, 7)],
        Duration = 0.2f,
        Life = (0.7f, 1),
        Size = (0.2f, 0.3f),
        Speed = (2.6f, 4.2f),
        Direction = (55, 125),
        Gravity = 9,
        Angle = (-30, 30),
        Spin = (-160, 160),
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>What is left of a hearty bite.</summary>
    public static ParticleStyle Crumbs { get; } = new()
    {
        Pictures = ["art/effects/confetti_1", "art/effects/confetti_3"],
        Bursts = [(0, 8), (0.2f, 6), (0.4f, 6)],
        Duration = 0.6f,
        Life = (0.4f, 0.7f),
        Size = (0.05f, 0.1f),
        Area = new Vector2(0.3f, 0.1f),
        Speed = (0.8f, 1.8f),
        Direction = (30, 150),
        Gravity = 6,
        Angle = (0, 360),
        Tints = [Color.Hex("#FFE1D0"), Color.Hex("#E9B98C"), Color.Hex("#FFC94D")],
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>A small ring of stars around a tap.</summary>
    public static ParticleStyle Taps { get; } = new()
    {
        Pictures = ["art/effects/star"],
        Bursts = [(0, 5)],
        Duration = 0.1f,
        Life = (0.3f, 0.45f),
        Size = (0.1f, 0.18f),
        Speed = (1.6f, 2.4f),
        Drag = 3,
        Angle = (-40, 40),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
        InWorld = true,
    };

    /// <summary>A coin now and then over somebody who works, until it is stopped.</summary>
    public static ParticleStyle Wages { get; } = new()
    {
        Pictures = ["art/ui/icons/coin"],
        Rate = 0.8f,
        Loop = true,
        Life = (0.9f, 1.2f),
        Size = (0.14f, 0.2f),
        Area = new Vector2(0.8f, 0.2f),
        Speed = (0.7f, 1),
        Direction = (80, 100),
        Flutter = (0.6f, 1),
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
    };

    /// <summary>Drops that fly off somebody who trains, until it is stopped.</summary>
    public static ParticleStyle Sweat { get; } = new()
    {
        Pictures = ["art/effects/sweat_drop"],
        Rate = 1.6f,
        Loop = true,
        Life = (0.5f, 0.7f),
        Size = (0.1f, 0.15f),
        Area = new Vector2(0.5f, 0.2f),
        Speed = (1, 1.6f),
        Direction = (40, 140),
        Gravity = 4,
        SizeOverLife = PopIn,
        AlphaOverLife = FadeOut,
    };
}
