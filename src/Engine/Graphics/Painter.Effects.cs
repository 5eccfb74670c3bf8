using SkiaSharp;

namespace Encore.Engine;

public sealed partial class Painter
{
    /// <summary>By far the most frequent filter; screens with locked things switch it on and off many times a frame.</summary>
    private static readonly SKColorFilter Grey = MakeFilter(0, Color.Clear);

    private float saturation = 1;
    private Color flash = Color.Clear;
    private SKColorFilter? filter;

    /// <summary>0 draws everything in shades of grey, as locked things are shown.</summary>
    public float Saturation
    {
        get => saturation;
        set
        {
            if (saturation == value) return;
            Flush();
            saturation = value;
            ChangeFilter();
        }
    }

    /// <summary>A colour laid over everything drawn, as strongly as its alpha says, within the shape of each picture.</summary>
    public Color Flash
    {
        get => flash;
        set
        {
            if (flash == value) return;
            Flush();
            flash = value;
            ChangeFilter();
        }
    }

    private bool ChangesColors => saturation != 1 || flash.A > 0;

    private void ChangeFilter()
    {
        filter?.Dispose();
        batch.Filter = filter = null;
        if (!ChangesColors) return;
        batch.Filter = saturation == 0 && flash.A <= 0 ? Grey : filter = MakeFilter(saturation, flash);
    }

    private static SKColorFilter MakeFilter(float saturation, Color flash)
    {
        // Each row: red, green, blue, alpha and constant parts of one channel of the result.
        var keep = 1 - flash.A;
        float red = 0.213f * (1 - saturation) * keep, green = 0.715f * (1 - saturation) * keep, blue = 0.072f * (1 - saturation) * keep;
        var own = saturation * keep;
        return SKColorFilter.CreateColorMatrix(
        [
            red + own, green, blue, 0, flash.R * flash.A,
            red, green + own, blue, 0, flash.G * flash.A,
            red, green, blue + own, 0, flash.B * flash.A,
            0, 0, 0, 1, 0,
        ]);
    }

    /// <summary>Does to a single colour what the filter does to pictures.</summary>
    internal Color Adjust(Color color)
    {
        if (!ChangesColors) return color;
        var grey = color.R * 0.213f + color.G * 0.715f + color.B * 0.072f;
        var result = Color.Lerp(new Color(grey, grey, grey), color, saturation);
        return Color.Lerp(result, flash, flash.A).WithAlpha(color.A);
    }
}
