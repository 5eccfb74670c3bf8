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

    private IReadOnlyList<Vector2> points = [];
    private bool isClosed;
    private SKPath? path;

    /// <summary>In the object's units.</summary>
    public float Width { get; set; } = 0.05f;

    public IReadOnlyList<Vector2> Points
    {
        get => points;
        set
        {
            points = value;
            Forget();
        }
    }

    /// <summary>The last point is joined to the first.</summary>
    public bool IsClosed
    {
        get => isClosed;
        set
        {
            if (isClosed == value) return;
            isClosed = value;
            Forget();
        }
    }

    public override Rect Bounds
    {
        get
        {
            if (points.Count < 2) return default;
            var extent = (path ??= MakePath()).Bounds;
            return new Rect(extent.Left, extent.Top, extent.Width, extent.Height).Grow(Width / 2);
        }
    }

    protected internal override void OnDestroy() => Forget();

    protected internal override void Draw(Painter painter)
    {
        if (points.Count < 2) return;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix(painter.Transform.ToSkia());
        Stroke.StrokeWidth = Width;
        Stroke.ColorF = Tint.WithAlpha(Tint.A * painter.Opacity);
        canvas.DrawPath(path ??= MakePath(), Stroke);
        canvas.Restore();
    }

    private SKPath MakePath()
    {
        using var line = new SKPathBuilder();
        line.MoveTo(points[0].ToSkia());
        for (var i = 1; i < points.Count; i++) line.LineTo(points[i].ToSkia());
        if (isClosed) line.Close();
        return line.Detach();
    }

    private void Forget()
    {
        path?.Dispose();
        path = null;
    }
}
