using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>A ribbon along the way that the object took in the last moments, thinning out towards its end.</summary>
public sealed class TrailRenderer : Renderer
{
    private const int MostPoints = 64;
    private const float CoreWidth = 0.45f;

    private static readonly SKPaint Fill = new() { IsAntialias = true };

    private readonly (Vector2 Place, double At)[] points = new (Vector2, double)[MostPoints];
    private readonly SKPathBuilder ribbon = new();
    private int first, count;

    /// <summary>Where the object is, in world units.</summary>
    public float Width { get; set; } = 0.25f;

    /// <summary>How long the ribbon remembers, in seconds.</summary>
    public float Life { get; set; } = 0.25f;

    /// <summary>The lighter middle of the ribbon; clear leaves it out.</summary>
    public Color Core { get; set; } = Color.White;

    /// <summary>New points are taken at this distance, in world units.</summary>
    public float Step { get; set; } = 0.05f;

    public override Rect Bounds
    {
        get
        {
            if (count < 2) return default;
            Vector2 min = PointAt(0), max = min;
            for (var i = 1; i < count; i++)
            {
                min = Vector2.Min(min, PointAt(i));
                max = Vector2.Max(max, PointAt(i));
            }
            return Matrix3x2.Invert(Object.WorldMatrix, out var inverse) ? new Rect(min, max - min).Grow(Width).Transform(inverse) : default;
        }
    }

    /// <summary>Forgets the way so far, as when the object jumps elsewhere.</summary>
    public void Clear() => count = 0;

    protected internal override void OnEnable() => Clear();

    protected internal override void OnLateUpdate()
    {
        while (count > 0 && Time.Now - points[first].At > Life)
        {
            first = (first + 1) % MostPoints;
            count--;
        }
        var place = Object.WorldMatrix.Translation;
        if (count > 0 && Vector2.DistanceSquared(PointAt(count - 1), place) < Step * Step) return;
        if (count == MostPoints)
        {
            first = (first + 1) % MostPoints;
            count--;
        }
        points[(first + count++) % MostPoints] = (place, Time.Now);
    }

    protected internal override void Draw(Painter painter)
    {
        if (count < 2 || !Matrix3x2.Invert(Object.WorldMatrix, out var inverse)) return;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.SetMatrix((inverse * painter.Transform).ToSkia());
        DrawRibbon(canvas, Width, Tint, painter.Opacity);
        if (Core.A > 0) DrawRibbon(canvas, Width * CoreWidth, Core, painter.Opacity);
        canvas.Restore();
    }

    /// <summary>Along one side to the object and back along the other.</summary>
    private void DrawRibbon(SKCanvas canvas, float width, Color color, float opacity)
    {
        ribbon.MoveTo(PointAt(0).ToSkia());
        for (var i = 1; i < count - 1; i++) Bend(Side(i, width), Side(i + 1, width));
        ribbon.LineTo(Side(count - 1, width).ToSkia());
        ribbon.LineTo(Side(count - 1, -width).ToSkia());
        for (var i = count - 2; i > 0; i--) Bend(Side(i, -width), Side(i - 1, -width));
        ribbon.Close();
        Fill.ColorF = color.WithAlpha(color.A * opacity);
        using var path = ribbon.Detach();
        canvas.DrawPath(path, Fill);
        var head = PointAt(count - 1);
        canvas.DrawCircle(head.X, head.Y, width / 2, Fill);
    }

    /// <summary>Rounds the way past a point, towards the middle between it and the next.</summary>
    private void Bend(Vector2 past, Vector2 next) => ribbon.QuadTo(past.ToSkia(), ((past + next) / 2).ToSkia());

    private Vector2 Side(int i, float width)
    {
        if (i == 0) return PointAt(0);
        var along = PointAt(Math.Min(i + 1, count - 1)) - PointAt(i - 1);
        var length = along.Length();
        if (length <= 0) return PointAt(i);
        return PointAt(i) + new Vector2(-along.Y, along.X) / length * (width / 2 * i / (count - 1));
    }

    private Vector2 PointAt(int i) => points[(first + i) % MostPoints].Place;
}
