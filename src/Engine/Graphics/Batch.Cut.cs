using SkiaSharp;

namespace Encore.Engine;

// Drivers that draw with the processor lose track of the picture on a triangle that they have to cut at a corner of the surface:
// in some frames straight lines come out as zigzags. So nothing that they are given reaches over an edge.
internal sealed partial class Batch
{
    /// <summary>Each of the four edges adds a corner at most; rounding may add more.</summary>
    private const int MostCorners = 16;

    public readonly record struct Vertex(SKPoint Position, SKPoint Texel);

    /// <summary>Adds what lies inside <paramref name="bounds"/> of a convex shape.</summary>
    public void AddInside(AtlasPage from, ReadOnlySpan<Vertex> shape, uint color, SKRect bounds)
    {
        var inside = true;
        foreach (var corner in shape) inside &= bounds.Contains(corner.Position);
        if (inside)
        {
            Add(from, shape, color);
            return;
        }
        Span<Vertex> cut = stackalloc Vertex[MostCorners];
        Add(from, cut[..Cut(shape, bounds, cut)], color);
    }

    public void Add(AtlasPage from, ReadOnlySpan<Vertex> shape, uint color)
    {
        if (shape.Length < 3) return;
        Begin(from, shape.Length);
        foreach (var corner in shape) Corner(corner.Position, corner.Texel, color);
    }

    /// <summary>Writes the corners that are left of a shape, and answers how many they are.</summary>
    internal static int Cut(ReadOnlySpan<Vertex> shape, SKRect bounds, Span<Vertex> left)
    {
        Span<Vertex> between = stackalloc Vertex[MostCorners];
        var count = CutAt(shape, new(1, 0), bounds.Left, between);
        count = CutAt(between[..count], new(-1, 0), -bounds.Right, left);
        count = CutAt(left[..count], new(0, 1), bounds.Top, between);
        return CutAt(between[..count], new(0, -1), -bounds.Bottom, left);
    }

    /// <summary>Keeps what lies beyond <paramref name="edge"/> in the direction <paramref name="inwards"/>.</summary>
    private static int CutAt(ReadOnlySpan<Vertex> shape, SKPoint inwards, float edge, Span<Vertex> left)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            var (a, b) = (shape[i], shape[(i + 1) % shape.Length]);
            var (depthA, depthB) = (Depth(a.Position), Depth(b.Position));
            if (depthA >= 0) left[count++] = a;
            if (depthA >= 0 == depthB >= 0) continue;
            var t = depthA / (depthA - depthB);
            left[count++] = new Vertex(Lerp(a.Position, b.Position, t), Lerp(a.Texel, b.Texel, t));
        }
        return count;

        float Depth(SKPoint point) => point.X * inwards.X + point.Y * inwards.Y - edge;
    }

    private static SKPoint Lerp(SKPoint a, SKPoint b, float t) => new(float.Lerp(a.X, b.X, t), float.Lerp(a.Y, b.Y, t));
}
