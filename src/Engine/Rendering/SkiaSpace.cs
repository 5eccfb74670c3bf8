using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Between the engine's numbers and those of the drawing library.</summary>
internal static class SkiaSpace
{
    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static SKPoint ToSkia(this Vector2 point) => new(point.X, point.Y);

    /// <summary>The library's rectangles run downwards: their top is the lower number.</summary>
    public static SKRect ToSkia(this Rect area) => new(area.Left, area.Bottom, area.Right, area.Top);
}
