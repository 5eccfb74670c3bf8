using System.Numerics;

namespace Encore.Game;

/// <summary>An upright box in the world, by its centre and the distance from there to its sides.</summary>
public struct Bounds(Vector3 center, Vector3 extents)
{
    public Vector3 center = center;
    public Vector3 extents = extents;

    public readonly Vector3 Min => center - extents;
    public readonly Vector3 Max => center + extents;

    public static Bounds FromCorners(Vector3 a, Vector3 b) => new((a + b) / 2, Vector3.Abs(b - a) / 2);
}
