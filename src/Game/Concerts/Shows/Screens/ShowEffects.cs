using Encore.Engine;

namespace Encore.Game;

/// <summary>The effects that only tap concerts have.</summary>
internal static class ShowEffects
{
    /// <summary>What is left of a balloon with a radius of 1.</summary>
    public static ParticleStyle Pop { get; } = new()
    {
        Pictures = ["art/effects/tapper_pop"],
        Bursts = [(0, 1)],
        Duration = 0.1f,
        Life = 0.3f,
        Size = 2.4f,
        Speed = 0,
        Angle = (0, 360),
        SizeOverLife = AnimationCurve.Between(0.6f, 1.5f, 1, Easing.OutCubic),
        AlphaOverLife = AnimationCurve.Between(1, 0, 1, Easing.InQuad),
        InWorld = true,
    };

    /// <summary>Over the whole club, at full heat.</summary>
    public static ParticleStyle Fireworks { get; } = new()
    {
        Pictures = ["art/effects/firework"],
        Rate = 3,
        Loop = true,
        Life = (0.8f, 1.1f),
        Size = (6, 9),
        Area = new(52, 14),
        Speed = 0,
        Gravity = 1.5f,
        Angle = (0, 360),
        Tints = [Palette.Sun, Palette.Pink, Palette.Sky, Palette.Mint, Palette.Lavender],
        SizeOverLife = AnimationCurve.Between(0.15f, 1, 1, Easing.OutQuart),
        AlphaOverLife = new AnimationCurve((0.5f, 1), (1, 0)),
    };

    /// <summary>Shoot up around an idol who turns up the heat.</summary>
    public static ParticleStyle Flames { get; } = new()
    {
        Pictures = ["art/effects/flame"],
        Bursts = [(0, 10), (0.12f, 8), (0.25f, 6)],
        Duration = 0.3f,
        Life = (0.45f, 0.7f),
        Size = (1, 2),
        Area = new(6, 1),
        Speed = (9, 18),
        Direction = (70, 110),
        Drag = 1.2f,
        SizeOverLife = new AnimationCurve((0, 0.4f), (0.25f, 1), (1, 0)),
    };
}
