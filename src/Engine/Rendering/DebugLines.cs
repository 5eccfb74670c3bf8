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
        World.Current.Systems.Get<DebugLineList>().Add(new DebugLine(from, to, color, 1, false, Time.Now + seconds, Time.Frame));

    /// <summary>A line in the window for one frame, in pixels from the lower left corner.</summary>
    public static void DrawOnScreen(Vector2 from, Vector2 to, Color color, float width = 1) =>
        World.Current.Systems.Get<DebugLineList>().Add(new DebugLine(new(from, 0), new(to, 0), color, width, true, Time.Now, Time.Frame));
}

internal readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, float Width, bool OnScreen, double Until, long Frame);

internal sealed class DebugLineList : IWorldSystem
{
    private readonly List<DebugLine> lines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };

    public IReadOnlyList<DebugLine> Lines => lines;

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
            if (ToSurface(line.From, line, size) is not { } from || ToSurface(line.To, line, size) is not { } to) continue;
            paint.ColorF = line.Color;
            paint.StrokeWidth = line.Width;
            canvas.DrawLine(from.ToSkia(), to.ToSkia(), paint);
        }
    }

    private static Vector2? ToSurface(Vector3 point, in DebugLine line, Vector2 size)
    {
        var pixel = line.OnScreen ? new Vector2(point.X, point.Y) : Camera.Main?.WorldToScreen(point);
        return pixel is { } p ? p with { Y = size.Y - p.Y } : null;
    }
}
