using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>A line through points of the object's plane.</summary>
public sealed class LineRenderer : Renderer
{
    private static readonly SKPaint Stroke = new()
    {
        IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };

    private readonly SKPath path = new();
    private readonly List<Vector2> points = [];
    private Rect extent;

    /// <summary>In the object's units.</summary>
    public float Width { get; set; } = 0.05f;

    /// <summary>The last point is joined to the first.</summary>
    public bool IsClosed { get; set; }

    public IReadOnlyList<Vector2> Points => points;

    public override Rect Bounds => points.Count == 0 ? default : extent.Grow(Width / 2);

    public void SetPoints(params ReadOnlySpan<Vector2> newPoints)
    {
        points.Clear();
        path.Rewind();
        extent = default;
        foreach (var point in newPoints)
        {
            if (points.Count == 0) path.MoveTo(point.ToSkia());
            else path.LineTo(point.ToSkia());
            var min = points.Count == 0 ? point : Vector2.Min(extent.Min, point);
            var max = points.Count == 0 ? point : Vector2.Max(extent.Max, point);
            extent = new Rect(min, max - min);
            points.Add(point);
        }
        if (IsClosed && points.Count > 2) path.Close();
    }

    protected internal override void Draw(Painter painter)
    {
        if (points.Count < 2) return;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix(painter.Transform.ToSkia());
        Stroke.StrokeWidth = Width;
        Stroke.ColorF = Tint.WithAlpha(Tint.A * painter.Opacity);
        canvas.DrawPath(path, Stroke);
        canvas.Restore();
    }
}
