using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Encore.Engine;

/// <summary>One font file, for drawing and for shaping.</summary>
internal sealed class FontFace
{
    private readonly Dictionary<(float Size, bool IsItalic), SKFont> fonts = [];
    private readonly SKTypeface typeface;
    private readonly bool isThickened;

    /// <param name="typeface">Kept for good.</param>
    /// <param name="isThickened">Draws the letters bolder than the file has them.</param>
    public FontFace(SKTypeface typeface, bool isThickened = false)
    {
        this.typeface = typeface;
        this.isThickened = isThickened;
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

    public SKFont At(float size, bool isItalic)
    {
        if (fonts.TryGetValue((size, isItalic), out var font)) return font;
        // Labels that shrink to fit ask for many odd sizes once.
        if (fonts.Count > 256) fonts.Clear();
        return fonts[(size, isItalic)] = new SKFont(typeface, size)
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
