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
}

internal readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until, long Frame);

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
            if (ToSurface(line.From, size) is not { } from || ToSurface(line.To, size) is not { } to) continue;
            paint.ColorF = line.Color;
            canvas.DrawLine(from.ToSkia(), to.ToSkia(), paint);
        }
    }

    private static Vector2? ToSurface(Vector3 point, Vector2 size) =>
        Camera.Main?.WorldToScreen(point) is { } pixel ? pixel with { Y = size.Y - pixel.Y } : null;
}
