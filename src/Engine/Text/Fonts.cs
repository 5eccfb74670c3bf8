using SkiaSharp;

namespace Encore.Engine;

/// <summary>The built-in font in its two weights, and the machine's fonts for scripts that it lacks.</summary>
public static class Fonts
{
    /// <summary>Height above and below the baseline, for size 1; the same for all scripts, so that lines keep their distance.</summary>
    internal const float Ascent = 1.069f, Descent = 0.293f;

    private static readonly FontFace SemiBold = Embedded("Fonts/OpenSans-SemiBold.ttf");
    private static readonly FontFace ExtraBold = Embedded("Fonts/OpenSans-ExtraBold.ttf");
    private static readonly Dictionary<(int Codepoint, FontWeight Weight), FontFace> Found = [];
    private static readonly Dictionary<(string Name, int Weight), FontFace> Systems = [];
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
            Found.Clear();
        }
    }

    /// <summary>Whether the built-in font has a letter; others depend on what the player's machine offers.</summary>
    public static bool HasBuiltIn(int codepoint, FontWeight weight) => (weight == FontWeight.ExtraBold ? ExtraBold : SemiBold).Has(codepoint);

    internal static FontFace For(int codepoint, FontWeight weight)
    {
        var own = weight == FontWeight.ExtraBold ? ExtraBold : SemiBold;
        if (codepoint < 0x250 || own.Has(codepoint)) return own;
        if (!Found.TryGetValue((codepoint, weight), out var face)) Found[(codepoint, weight)] = face = Search(codepoint, weight) ?? own;
        return face;
    }

    private static FontFace? Search(int codepoint, FontWeight weight)
    {
        var wanted = weight == FontWeight.ExtraBold ? 800 : 600;
        string[] languages = language.Length > 0 ? [language] : [];
        if (SKFontManager.Default.MatchCharacter(null, wanted, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright, languages, codepoint) is not { } typeface)
            return null;
        var key = (typeface.FamilyName, typeface.FontWeight + wanted * 1000);
        if (Systems.TryGetValue(key, out var known) && known.Has(codepoint)) return known;
        return Systems[key] = new FontFace(typeface, typeface.FontWeight < wanted - 150);
    }

    private static FontFace Embedded(string name)
    {
        using var stream = typeof(Fonts).Assembly.GetManifestResourceStream(name)!;
        using var data = SKData.Create(stream);
        return new FontFace(SKTypeface.FromData(data));
    }
}
