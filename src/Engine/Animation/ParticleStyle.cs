using System.Numerics;

namespace Encore.Engine;

/// <summary>A number drawn anew for each particle; a single number stands for itself.</summary>
public readonly record struct ParticleRange(float Min, float Max)
{
    public static implicit operator ParticleRange(float value) => new(value, value);

    public static implicit operator ParticleRange((float Min, float Max) range) => new(range.Min, range.Max);

    internal float Pick(Random random) => Min + (Max - Min) * random.NextSingle();
}

/// <summary>What the particles of an effect look like and how they move; many emitters can share one.</summary>
/// <remarks>Lengths are in the units of the emitter's object: world units in the world, interface units in menus.</remarks>
public sealed class ParticleStyle
{
    /// <summary>Asset paths; each particle shows one of them.</summary>
    public required string[] Pictures { get; init; }

    /// <summary>Particles a second while the emitter gives off any.</summary>
    public float Rate { get; init; }

    /// <summary>Particles that come at once, some seconds after the start.</summary>
    public (float At, int Count)[] Bursts { get; init; } = [];

    /// <summary>Seconds in which the emitter gives off particles.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Begins anew after <see cref="Duration"/>, until it is stopped.</summary>
    public bool Loop { get; init; }

    public ParticleRange Life { get; init; } = 1;

    /// <summary>Width of the picture.</summary>
    public ParticleRange Size { get; init; } = 0.3f;

    /// <summary>Particles begin inside a rectangle of this size around the object.</summary>
    public Vector2 Area { get; init; }

    public ParticleRange Speed { get; init; } = 1;

    /// <summary>Degrees, counter-clockwise from the right: 90 is up.</summary>
    public ParticleRange Direction { get; init; } = (0, 360);

    /// <summary>What pulls the particles down, in units a second, each second.</summary>
    public float Gravity { get; init; }

    /// <summary>How much of the speed the air takes: at 1 about two thirds in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees at the beginning.</summary>
    public ParticleRange Angle { get; init; }

    /// <summary>Degrees a second.</summary>
    public ParticleRange Spin { get; init; }

    /// <summary>Turns a second about the picture's upright axis, as paper does when it falls.</summary>
    public ParticleRange Flutter { get; init; }

    /// <summary>Each particle takes one of them.</summary>
    public Color[] Tints { get; init; } = [Color.White];

    /// <summary>Multiplies the size, over the share of its life.</summary>
    public AnimationCurve? SizeOverLife { get; init; }

    /// <summary>Multiplies the alpha, over the share of its life.</summary>
    public AnimationCurve? AlphaOverLife { get; init; }

    /// <summary>Multiplies the tint, over the share of its life.</summary>
    public ColorGradient? ColorOverLife { get; init; }

    /// <summary>Particles stay behind when the emitter moves.</summary>
    public bool InWorld { get; init; }
}
