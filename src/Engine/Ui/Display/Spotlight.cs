using SkiaSharp;

namespace Encore.Engine;

/// <summary>Shades its rectangle but for one hole or two, through which one sees and touches what lies behind.</summary>
public sealed class Spotlight : Renderer
{
    private readonly SKPaint shade = new() { IsAntialias = true };
    private readonly SKRoundRect outside = new(), inside = new();

    /// <summary>In the units of the object.</summary>
    public Rect Hole { get; set; }

    public Rect? SecondHole { get; set; }

    public float CornerRadius { get; set; }

    public override Rect Bounds => Object.LocalRect;

    public override bool Contains(System.Numerics.Vector2 point) => Bounds.Contains(point) && !Hole.Contains(point) && SecondHole?.Contains(point) != true;

    protected internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0) return;
        outside.SetRect(Object.LocalRect.ToSkia());
        shade.ColorF = Tint.WithAlpha(Tint.A * painter.Opacity);
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix(painter.Transform.ToSkia());
        if (SecondHole is { } second)
        {
            inside.SetRect(second.ToSkia(), CornerRadius, CornerRadius);
            canvas.ClipRoundRect(inside, SKClipOperation.Difference, antialias: true);
        }
        inside.SetRect(Hole.ToSkia(), CornerRadius, CornerRadius);
        canvas.DrawRoundRectDifference(outside, inside, shade);
        canvas.Restore();
    }
}
