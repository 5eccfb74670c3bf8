using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Encore.Engine;

/// <summary>One font file, for drawing and for shaping.</summary>
internal sealed class FontFace
{
    private readonly Dictionary<(float Size, bool IsItalic, bool IsThickened), SKFont> fonts = [];
    private readonly SKTypeface typeface;
    private readonly int lacksWeight;

    /// <param name="typeface">Kept for good.</param>
    /// <param name="lacksWeight">By how much the letters are too thin: 100 is a step such as that from bold to extra bold.</param>
    public FontFace(SKTypeface typeface, int lacksWeight = 0)
    {
        this.typeface = typeface;
        this.lacksWeight = lacksWeight;
        using var stream = typeface.OpenStream(out var index);
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        UnitsPerSize = face.UnitsPerEm;
        Shaper = new Font(face);
        Shaper.SetScale(UnitsPerSize, UnitsPerSize);
        Shaper.SetFunctionsOpenType();
    }

    public Font Shaper { get; }

    /// <summary>What the shaper calls 1, at size 1.</summary>
    public int UnitsPerSize { get; }

    public bool Has(int codepoint) => At(16, false).ContainsGlyph(codepoint);

    /// <param name="size">In units.</param>
    /// <param name="isItalic">Slants the letters.</param>
    /// <param name="isOutlined">An outline thickens letters by itself; more would fill the gaps in those of many strokes.</param>
    public SKFont At(float size, bool isItalic, bool isOutlined = false)
    {
        var isThickened = lacksWeight > (isOutlined ? 100 : 0);
        if (fonts.TryGetValue((size, isItalic, isThickened), out var font)) return font;
        // Labels that shrink to fit ask for many odd sizes once.
        if (fonts.Count > 256) fonts.Clear();
        return fonts[(size, isItalic, isThickened)] = new SKFont(typeface, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Embolden = isThickened,
            SkewX = isItalic ? -0.2f : 0,
        };
    }
}
