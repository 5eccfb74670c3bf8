using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Wire shapes for developers, in the world, for some seconds or one frame. Without a colour they are white. The axis of a shape also
/// tells its length.
/// </summary>
public static class AdvancedDebug
{
    /// <summary>Three crossing lines along the axes of the world.</summary>
    public static void Point(Vector3 position, Color color = default, float scale = 1, float duration = 0)
    {
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
            Line(position - axis * scale / 2, position + axis * scale / 2, color, duration);
    }

    public static void Bounds(Bounds bounds, Color color = default, float duration = 0) => Box(bounds.center, bounds.extents * 2, p => p, color, duration);

    /// <summary>A box in the units of an object, turned and scaled with it.</summary>
    public static void LocalCube(SceneObject transform, Vector3 size, Color color = default, Vector3 center = default, float duration = 0) =>
        Box(center, size, p => new Vector3(transform.ToWorld(p.AsVector2()), transform.WorldPosition.Z + p.Z), color, duration);

    public static void LocalCube(Matrix4x4 matrix, Vector3 size, Color color = default, Vector3 center = default, float duration = 0) =>
        Box(center, size, p => Vector3.Transform(p, matrix), color, duration);

    /// <summary>A circle around an axis.</summary>
    public static void Circle(Vector3 position, Vector3 up, Color color = default, float radius = 1, float duration = 0)
    {
        var (right, forward) = Across(up, radius);
        Arc(position, right, forward, 360, 90, color, duration);
    }

    public static void WireSphere(Vector3 position, Color color = default, float radius = 1, float duration = 0)
    {
        Vector3 x = new(radius, 0, 0), y = new(0, radius, 0), z = new(0, 0, radius);
        Arc(position, y, z, 360, 36, color, duration);
        Arc(position, x, z, 360, 36, color, duration);
        Arc(position, x, y, 360, 36, color, duration);
    }

    public static void Cylinder(Vector3 start, Vector3 end, Color color = default, float radius = 1, float duration = 0)
    {
        var axis = end - start;
        Circle(start, axis, color, radius, duration);
        Circle((start + end) / 2, axis, color, radius, duration);
        Circle(end, axis, color, radius, duration);
        var (right, forward) = Across(axis, radius);
        foreach (var side in (ReadOnlySpan<Vector3>)[right, forward])
        {
            Line(start + side, end + side, color, duration);
            Line(start - side, end - side, color, duration);
            Line(start - side, start + side, color, duration);
            Line(end - side, end + side, color, duration);
        }
    }

    /// <summary>A cone that opens from its tip by <paramref name="angle"/> degrees to each side.</summary>
    public static void Cone(Vector3 position, Vector3 direction, Color color = default, float angle = 45, float duration = 0)
    {
        var radius = direction.Length() * MathF.Tan(angle * MathF.PI / 180);
        var (right, forward) = Across(direction, radius);
        foreach (var side in (ReadOnlySpan<Vector3>)[right, forward, -right, -forward]) Line(position, position + direction + side, color, duration);
        Circle(position + direction, direction, color, radius, duration);
        Circle(position + direction / 2, direction, color, radius / 2, duration);
    }

    public static void Arrow(Vector3 position, Vector3 direction, Color color = default, float duration = 0)
    {
        Line(position, position + direction, color, duration);
        Cone(position + direction, direction * -0.25f, color, 15, duration);
    }

    public static void Capsule(Vector3 start, Vector3 end, Color color = default, float radius = 1, float duration = 0)
    {
        var (right, forward) = Across(end - start, radius);
        var (first, last) = Caps(start, end, radius);
        Circle(first, end - start, color, radius, duration);
        Circle(last, end - start, color, radius, duration);
        CapsuleOutline(first, last, start - end, right, color, duration);
        CapsuleOutline(first, last, start - end, forward, color, duration);
    }

    /// <summary>The outline of a capsule that lies flat in the world.</summary>
    public static void DebugCapsule2D(Vector3 start, Vector3 end, Color color = default, float radius = 1, float duration = 0)
    {
        var axis = end - start;
        var (first, last) = Caps(start, end, radius);
        CapsuleOutline(first, last, -axis, Scale(new Vector3(-axis.Y, axis.X, 0), radius), color, duration);
    }

    private static void CapsuleOutline(Vector3 first, Vector3 last, Vector3 outwards, Vector3 side, Color color, float duration)
    {
        const int Steps = 25;
        var tip = Scale(outwards, side.Length());
        Line(first + side, last + side, color, duration);
        Line(first - side, last - side, color, duration);
        Arc(first, side, tip, 180, 2 * Steps, color, duration);
        Arc(last, side, -tip, 180, 2 * Steps, color, duration);
    }

    /// <summary>The middles of the round ends, which meet in a capsule that is shorter than wide.</summary>
    private static (Vector3 First, Vector3 Last) Caps(Vector3 start, Vector3 end, float radius)
    {
        var middle = (start + end) / 2;
        var half = Scale(end - start, Math.Max((end - start).Length() / 2 - radius, 0));
        return (middle - half, middle + half);
    }

    private static void Box(Vector3 center, Vector3 size, Func<Vector3, Vector3> toWorld, Color color, float duration)
    {
        Vector3 Corner(int i) => toWorld(center + size / 2 * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1));
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis *= 2)
                if ((corner & axis) == 0) Line(Corner(corner), Corner(corner | axis), color, duration);
    }

    private static void Arc(Vector3 center, Vector3 from, Vector3 towards, float degrees, int steps, Color color, float duration)
    {
        var last = center + from;
        for (var i = 1; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(degrees * i / steps * MathF.PI / 180);
            var next = center + from * cos + towards * sin;
            Line(last, next, color, duration);
            last = next;
        }
    }

    /// <summary>Two directions that stand upright on an axis and on each other.</summary>
    private static (Vector3 Right, Vector3 Forward) Across(Vector3 axis, float radius)
    {
        var right = Vector3.Cross(axis, Math.Abs(axis.Z) < Math.Abs(axis.X) + Math.Abs(axis.Y) ? Vector3.UnitZ : Vector3.UnitX);
        return (Scale(right, radius), Scale(Vector3.Cross(right, axis), radius));
    }

    private static Vector3 Scale(Vector3 direction, float length)
    {
        var old = direction.Length();
        return old < 1e-5f ? Vector3.Zero : direction * (length / old);
    }

    private static void Line(Vector3 from, Vector3 to, Color color, float duration) =>
        DebugLines.Draw(from, to, color == default ? Color.White : color, duration);
}
