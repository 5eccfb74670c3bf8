using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Every kind of collider in the world's units: a closed chain of points that may be thickened by a radius.
/// A circle is one point with a radius.
/// </summary>
internal sealed class ColliderShape
{
    private Vector2[] points = [];
    private float radius;

    public Rect Bounds { get; private set; }

    public void Set(ReadOnlySpan<Vector2> local, in Matrix3x2 toWorld, float radius = 0)
    {
        if (points.Length != local.Length) points = new Vector2[local.Length];
        this.radius = radius;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < local.Length; i++)
        {
            points[i] = Vector2.Transform(local[i], toWorld);
            min = Vector2.Min(min, points[i]);
            max = Vector2.Max(max, points[i]);
        }
        Bounds = points.Length == 0 ? default : new Rect(min, max - min).Grow(radius);
    }

    public bool Touches(Vector2 center, float reach)
    {
        if (points.Length == 0 || !Bounds.Grow(reach).Contains(center)) return false;
        if (IsInside(center)) return true;
        var limit = (radius + reach) * (radius + reach);
        for (var i = 0; i < points.Length; i++)
            if (DistanceSquared(center, Start(i), End(i)) <= limit) return true;
        return false;
    }

    public bool Touches(ColliderShape other)
    {
        if (points.Length == 0 || other.points.Length == 0 || !Bounds.Grow(1e-5f).Overlaps(other.Bounds)) return false;
        if (IsInside(other.points[0]) || other.IsInside(points[0])) return true;
        var limit = (radius + other.radius) * (radius + other.radius);
        for (var i = 0; i < points.Length; i++)
            for (var j = 0; j < other.points.Length; j++)
                if (DistanceSquared(Start(i), End(i), other.Start(j), other.End(j)) <= limit) return true;
        return false;
    }

    /// <summary>How far a circle gets along a direction of length 1 before it touches the shape; null if it does not within the distance.</summary>
    public float? Cast(Vector2 origin, Vector2 direction, float distance, float reach)
    {
        if (Touches(origin, reach)) return 0;
        if (distance <= 0 || points.Length == 0) return null;
        if (!Rect.FromCorners(origin, origin + direction * distance).Grow(reach + 1e-5f).Overlaps(Bounds.Grow(1e-5f))) return null;
        var nearest = float.PositiveInfinity;
        var thickness = radius + reach;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (Start(i), End(i));
            nearest = MathF.Min(nearest, MathF.Min(ToCircle(origin, direction, a, thickness), ToCircle(origin, direction, b, thickness)));
            if (a == b) continue;
            var side = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X)) * thickness;
            nearest = MathF.Min(nearest, MathF.Min(ToSegment(origin, direction, a + side, b + side), ToSegment(origin, direction, a - side, b - side)));
        }
        return nearest <= distance ? nearest : null;
    }

    private Vector2 Start(int segment) => points[segment];

    private Vector2 End(int segment) => points[(segment + 1) % points.Length];

    private bool IsInside(Vector2 point)
    {
        var inside = false;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (Start(i), End(i));
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    private static float DistanceSquared(Vector2 point, Vector2 a, Vector2 b)
    {
        var line = b - a;
        var length = line.LengthSquared();
        var along = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - a, line) / length, 0, 1);
        return Vector2.DistanceSquared(point, a + line * along);
    }

    private static float DistanceSquared(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (Cross(b - a, c - a) * Cross(b - a, d - a) < 0 && Cross(d - c, a - c) * Cross(d - c, b - c) < 0) return 0;
        return MathF.Min(
            MathF.Min(DistanceSquared(a, c, d), DistanceSquared(b, c, d)),
            MathF.Min(DistanceSquared(c, a, b), DistanceSquared(d, a, b)));
    }

    private static float ToCircle(Vector2 origin, Vector2 direction, Vector2 center, float radius)
    {
        var back = origin - center;
        var b = Vector2.Dot(back, direction);
        var inner = b * b - back.LengthSquared() + radius * radius;
        if (radius <= 0 || inner < 0) return float.PositiveInfinity;
        var distance = -b - MathF.Sqrt(inner);
        return distance >= 0 ? distance : float.PositiveInfinity;
    }

    private static float ToSegment(Vector2 origin, Vector2 direction, Vector2 a, Vector2 b)
    {
        var line = b - a;
        var turn = Cross(direction, line);
        if (turn == 0) return float.PositiveInfinity;
        var distance = Cross(a - origin, line) / turn;
        var along = Cross(a - origin, direction) / turn;
        return distance >= 0 && along is >= 0 and <= 1 ? distance : float.PositiveInfinity;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
