using SkiaSharp;

namespace Encore.Engine;

public sealed partial class Painter
{
    private const float Red = 0.213f, Green = 0.715f, Blue = 0.072f;

    private static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix(
    [
        Red, Green, Blue, 0, 0,
        Red, Green, Blue, 0, 0,
        Red, Green, Blue, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>Draws everything in shades of grey, as locked things are shown.</summary>
    public bool IsGrey
    {
        get;
        set
        {
            if (field == value) return;
            Flush();
            field = value;
            batch.Filter = value ? Grey : null;
        }
    }

    /// <summary>Does to a single colour what the filter does to pictures.</summary>
    internal Color Adjust(Color color)
    {
        if (!IsGrey) return color;
        var grey = color.R * Red + color.G * Green + color.B * Blue;
        return new Color(grey, grey, grey, color.A);
    }
}
