using System.Numerics;

namespace Encore.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

/// <param name="IsVirtual">One of the <see cref="VirtualFingers"/>.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase, bool IsVirtual = false)
{
    /// <summary>How far two fingers are apart, and how far they were in the last frame.</summary>
    public static (float Now, float Before) Spread(in Touch one, in Touch other) =>
        (Vector2.Distance(one.Position, other.Position), Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta));
}
