using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>The built-in font in its two weights, and the machine's fonts for scripts that it lacks.</summary>
public static class Fonts
{
    /// <summary>Height above and below the baseline, for size 1; the same for all scripts, so that lines keep their distance.</summary>
    internal const float Ascent = 1.069f, Descent = 0.293f;

    private static readonly FontFace SemiBold = Embedded("Fonts/OpenSans-SemiBold.ttf");
    private static readonly FontFace ExtraBold = Embedded("Fonts/OpenSans-ExtraBold.ttf");

    /// <summary>By language: asking the system anew takes a while.</summary>
    private static readonly Dictionary<(string Language, int Codepoint, FontWeight Weight), FontFace> Found = [];

    private static readonly Dictionary<(string Name, int Weight, int Lacks), FontFace> Systems = [];
    private static string language = "";

    /// <summary>
    /// Code such as "ja" or "zh-Hans". Chinese and Japanese write the same characters differently; texts laid out later follow it.
    /// </summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            ShapedLanguage = new(value);
        }
    }

    /// <summary>The same for the shaper: some fonts hold the shapes of several languages.</summary>
    internal static Language ShapedLanguage { get; private set; } = new("en");

    /// <summary>Whether the built-in font has a letter; others depend on what the player's machine offers.</summary>
    public static bool HasBuiltIn(int codepoint, FontWeight weight) => (weight == FontWeight.ExtraBold ? ExtraBold : SemiBold).Has(codepoint);

    /// <summary>Whether the built-in font and those of this machine have all letters of a text in some language.</summary>
    public static bool CanDraw(string text, string language)
    {
        var missing = text.EnumerateRunes().Where(static rune => Rune.IsLetter(rune) && !SemiBold.Has(rune.Value)).Select(static rune => rune.Value).ToHashSet();
        while (missing.Count > 0)
        {
            // Not to be disposed: a face that draws may hold the same one.
            if (Match(missing.First(), FontWeight.SemiBold, language) is not { } typeface) return false;
            using var font = new SKFont(typeface);
            if (missing.RemoveWhere(font.ContainsGlyph) == 0) return false;
        }
        return true;
    }

    internal static FontFace For(int codepoint, FontWeight weight)
    {
        var own = weight == FontWeight.ExtraBold ? ExtraBold : SemiBold;
        if (codepoint < 0x250) return own;
        // The built-in font has these, too, but Chinese and Japanese give each a square of its own, with the dots in the middle.
        if (codepoint is '…' or '—' or '“' or '”' && language is "ja" or "zh-Hans" or "zh-Hant")
            return For('一', weight) is var squares && squares.Has(codepoint) ? squares : own;
        if (own.Has(codepoint)) return own;
        if (!Found.TryGetValue((language, codepoint, weight), out var face)) Found[(language, codepoint, weight)] = face = Search(codepoint, weight) ?? own;
        return face;
    }

    private static FontFace? Search(int codepoint, FontWeight weight)
    {
        if (Match(codepoint, weight, language) is not { } typeface) return null;
        var lacks = (weight == FontWeight.ExtraBold ? 800 : 600) - typeface.FontWeight;
        var key = (typeface.FamilyName, typeface.FontWeight, lacks);
        if (Systems.TryGetValue(key, out var known) && known.Has(codepoint)) return known;
        return Systems[key] = new FontFace(typeface, lacks);
    }

    /// <summary>The machine's own font for a letter. Its strokes look thinner beside the built-in font's, so it is a step bolder.</summary>
    private static SKTypeface? Match(int codepoint, FontWeight weight, string language)
    {
        var wanted = weight == FontWeight.ExtraBold ? 900 : 700;
        // Systems tell the Chinese scripts apart by country. A Mac goes by the list of its own languages instead, and would mix two fonts in
        // one word: there a family says which shapes are meant.
        var (code, family) = language switch
        {
            "ja" => (language, "Hiragino Sans"),
            "ko" => (language, "Apple SD Gothic Neo"),
            "zh-Hans" => ("zh-CN", "PingFang SC"),
            "zh-Hant" => ("zh-TW", "PingFang TC"),
            _ => (language, null),
        };
        return SKFontManager.Default.MatchCharacter(OperatingSystem.IsMacOS() ? family : null, wanted, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright, code.Length > 0 ? [code] : [], codepoint);
    }

    private static FontFace Embedded(string name)
    {
        using var stream = typeof(Fonts).Assembly.GetManifestResourceStream(name)!;
        using var data = SKData.Create(stream);
        return new FontFace(SKTypeface.FromData(data));
    }
}
