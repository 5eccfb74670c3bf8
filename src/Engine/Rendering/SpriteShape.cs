using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Triangles that take the place of a sprite's rectangle. Without a picture they show in the sprite's tint.</summary>
public sealed class SpriteShape
{
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private readonly SKPath outline;

    /// <param name="points">Corners, from (0, 0) at the picture's lower left to (1, 1) at its upper right.</param>
    /// <param name="triangles">Three indices into the points for each triangle.</param>
    public SpriteShape(ReadOnlySpan<Vector2> points, ReadOnlySpan<ushort> triangles)
    {
        if (triangles.Length % 3 != 0) throw new ArgumentException("A triangle needs three corners.", nameof(triangles));
        Points = points.ToArray();
        Triangles = triangles.ToArray();
        using var builder = new SKPathBuilder();
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]]);
            // All run the same way round, so that neighbours join without a seam.
            if ((b.X - a.X) * (c.Y - a.Y) < (b.Y - a.Y) * (c.X - a.X)) (b, c) = (c, b);
            builder.MoveTo(a.X, a.Y);
            builder.LineTo(b.X, b.Y);
            builder.LineTo(c.X, c.Y);
            builder.Close();
        }
        outline = builder.Detach();
    }

    public IReadOnlyList<Vector2> Points { get; }
    public IReadOnlyList<ushort> Triangles { get; }

    public bool Contains(Vector2 point) => outline.Contains(point.X, point.Y);

    /// <summary>Draws the shape, stretched over an area, with the picture inside it if there is one.</summary>
    internal void Draw(Painter painter, Picture? picture, Rect area, Color tint)
    {
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix((Matrix3x2.CreateScale(area.Size) * Matrix3x2.CreateTranslation(area.Min) * painter.Transform).ToSkia());
        if (picture is null)
        {
            Fill.ColorF = tint.WithAlpha(tint.A * painter.Opacity);
            canvas.DrawPath(outline, Fill);
        }
        else
        {
            canvas.ClipPath(outline, SKClipOperation.Intersect, antialias: true);
            canvas.SetMatrix(SKMatrix.Identity);
            painter.Draw(picture, area, tint);
            painter.Flush();
        }
        canvas.Restore();
    }
}
