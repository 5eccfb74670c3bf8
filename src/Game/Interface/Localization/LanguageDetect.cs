/*
 * Turns a machine's locale into a language code or a DeviceLanguage, and a DeviceLanguage back
 * into a code. Among does the matching: it tries codes from exact to general against a test that
 * the caller supplies. Localization uses it to find the first language and CodeOf to convert old
 * saved choices.
 */
using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>
/// Values index Codes, so both lists must change together; old saved choices are parsed by these
/// names.
/// </summary>
public enum DeviceLanguage
{
    Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch, English,
    Estonian, Faroese, Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian,
    Japanese, Korean, Latvian, Lithuanian, Norwegian, Polish, Portuguese, Romanian, Russian, SerboCroatian, Slovak,
    Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese, ChineseSimplified, ChineseTraditional, Hindi, Unknown,
}

/// <summary>The language that the player's machine speaks.</summary>
public static class LanguageDetect
{
    private const string Default = "en";

    /// <summary>In the order of <see cref="DeviceLanguage"/>, as early versions saved them.</summary>
    private static readonly string[] Codes =
    [
        "af", "ar", "eu", "by", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "iw", "hu", "is", "in",
        "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sh", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi", "zh-Hans", "zh-Hant",
    ];

    /// <summary>
    /// Among returns the code as the locale spells it, so OldForm is applied again for the index:
    /// "he-IL" matches as "he", becomes "iw", place 17, Hebrew.
    /// </summary>
    public static DeviceLanguage LanguageOf(string locale) =>
        Among(locale, static code => Codes.Contains(OldForm(code))) is { } known ? (DeviceLanguage)Array.IndexOf(Codes, OldForm(known)) : DeviceLanguage.Unknown;

    /// <summary>Language and country, such as "es-MX".</summary>
    public static string GetISODevice() => IsoOf(Device.Locale);

    /// <summary>The code of the game's language that suits the machine best.</summary>
    public static string GetISODetected() => Among(Device.Locale, Localization.Instance.Offers) ?? Default;

    /// <summary>
    /// A value past the end of Codes, such as Unknown, gives "en".
    /// </summary>
    internal static string CodeOf(DeviceLanguage language) => Codes.ElementAtOrDefault((int)language) ?? Default;

    /// <summary>The most exact code of a locale's language that is known: "zh-TW", "zh-Hant" or "zh".</summary>
    internal static string? Among(string locale, Func<string, bool> isKnown)
    {
        if (Pieces(locale) is not [var language, .. var rest]) return null;
        // Chinese without a sign of the traditional script counts as simplified: plain "zh" tries
        // "zh-Hans" before "zh".
        var script = language != "zh" ? language : rest.Any(static piece => piece is "Hant" or "TW" or "HK" or "MO") ? "zh-Hant" : "zh-Hans";
        return new[] { IsoOf(locale), script, language }.FirstOrDefault(isKnown);
    }

    /// <summary>
    /// The last piece counts as the country and middle ones are dropped: "zh-Hant-TW" gives
    /// "zh-TW".
    /// </summary>
    private static string IsoOf(string locale) => Pieces(locale) switch
    {
        [var language, .., var country] => $"{language}-{country}",
        [var language] => language,
        _ => Default,
    };

    private static string[] Pieces(string locale) => locale.Split(['-', '_'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Maps newer or narrower codes to the spelling in Codes; without it "nb" would be Unknown.
    /// </summary>
    private static string OldForm(string code) => code switch
    {
        "be" => "by",
        "he" => "iw",
        "id" => "in",
        "nb" or "nn" => "no",
        "sr" or "hr" => "sh",
        _ => code,
    };
}
