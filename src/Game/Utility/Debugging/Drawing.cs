using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lines for developers over the finished picture, for one frame, in pixels from the upper left corner. White unless told.</summary>
public static class Drawing
{
    public static void DrawLine(Vector2 pointA, Vector2 pointB, Color? color = null, float width = 1) => DebugLines.DrawOnScreen(pointA, pointB, color ?? Color.White, width);

    public static void DrawLine(Vector2 pointA, Vector2 pointB, float width) => DrawLine(pointA, pointB, null, width);

    public static void DrawLine(Rect rect, Color? color = null, float width = 1) => DrawLine(rect.Min, rect.Max, color, width);

    public static void DrawLine(Rect rect, float width) => DrawLine(rect, null, width);
}
