using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Lines for developers, drawn over everything for a while.</summary>
public static class DebugLines
{
    /// <summary>A line in the world, seen through the main camera.</summary>
    /// <param name="from">Its beginning.</param>
    /// <param name="to">Its end.</param>
    /// <param name="color">How it looks.</param>
    /// <param name="seconds">Scaled seconds for which it stays; 0 is one frame.</param>
    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0) =>
        World.Current.Systems.Get<DebugLineList>().Add(new DebugLine(from, to, color, Time.Now + seconds, Time.Frame));

    /// <summary>A line for one frame, in pixels from the window's upper left corner.</summary>
    public static void DrawOnScreen(Vector2 from, Vector2 to, Color color, float width) =>
        World.Current.Systems.Get<DebugLineList>().Add(new DebugLine(new(from, 0), new(to, 0), color, Time.Now, Time.Frame, IsOnScreen: true, width));
}

internal readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until, long Frame, bool IsOnScreen = false, float Width = 1);

internal sealed class DebugLineList : IWorldSystem
{
    private readonly List<DebugLine> lines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, IsStroke = true, StrokeWidth = 1, StrokeCap = SKStrokeCap.Round };

    public void Add(DebugLine line) => lines.Add(line);

    public void Register(Component component) { }

    public void Unregister(Component component) { }

    public void BeforeUpdate()
    {
        for (var i = lines.Count - 1; i >= 0; i--)
            if (lines[i].Until <= Time.Now && lines[i].Frame < Time.Frame) lines.RemoveAt(i);
    }

    public void Draw(Painter painter, Vector2 size)
    {
        if (lines.Count == 0) return;
        var canvas = painter.Canvas;
        foreach (var line in lines)
        {
            if (ToSurface(line.From, line.IsOnScreen, size) is not { } from || ToSurface(line.To, line.IsOnScreen, size) is not { } to) continue;
            paint.ColorF = line.Color;
            paint.StrokeWidth = line.Width;
            canvas.DrawLine(from.ToSkia(), to.ToSkia(), paint);
        }
    }

    private static Vector2? ToSurface(Vector3 point, bool isOnScreen, Vector2 size) =>
        isOnScreen ? point.AsVector2() : Camera.Main?.WorldToScreen(point) is { } pixel ? pixel with { Y = size.Y - pixel.Y } : null;
}
