using System.Numerics;

namespace Encore.Engine.Tests;

/// <summary>An empty black surface on which a unit is a pixel, counted from the lower left corner.</summary>
internal static class Sheet
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    public static Shot Draw(int width, int height, Action<Painter> draw) => new(Pixels(width, height, draw));

    public static Pixels Pixels(int width, int height, Action<Painter> draw) => ScreenCopy.Draw(width, height, painter =>
    {
        painter.Transform = new Matrix3x2(1, 0, 0, -1, 0, height);
        painter.FillRect(new Rect(0, 0, width, height), Color.Black);
        draw(painter);
    });

    /// <summary>A square in four colours: red and green above, blue and white below.</summary>
    public static Picture Quarters(int size = 20) => Stage.Paint(size, size, (x, y) =>
        y >= size / 2 ? x < size / 2 ? Red : Green : x < size / 2 ? Blue : Color.White);
}
