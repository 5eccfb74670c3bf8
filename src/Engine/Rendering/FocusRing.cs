using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>A ring around the control that has the keyboard, while the player moves from one to the next with Tab.</summary>
internal static class FocusRing
{
    private const float Distance = 7, Roundness = 30;

    private static readonly SKPaint Line = new() { IsAntialias = true, IsStroke = true };

    public static void Draw(Painter painter, Vector2 size)
    {
        // A text field has a frame and a caret of its own for that.
        if (!KeyboardFocus.IsVisible || KeyboardFocus.Current is not { } focus || PointerDispatch.Handles<ITextInput>(focus)) return;
        var unit = Canvas.PixelsPerUnit;
        var area = ScreenPoints.AreaOf(focus).Grow(Distance * unit);
        var ring = SKRect.Create(area.Left, size.Y - area.Top, area.Width, area.Height);
        Stroke(painter.Canvas, ring, Color.White, 10 * unit);
        Stroke(painter.Canvas, ring, Color.Hex("#2B6CE8"), 5 * unit);
    }

    private static void Stroke(SKCanvas canvas, SKRect ring, Color color, float width)
    {
        Line.ColorF = color;
        Line.StrokeWidth = width;
        var radius = Math.Min(Roundness * Canvas.PixelsPerUnit, Math.Min(ring.Width, ring.Height) / 2);
        canvas.DrawRoundRect(ring, radius, radius, Line);
    }
}
