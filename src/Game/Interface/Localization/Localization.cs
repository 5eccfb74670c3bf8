using System.Globalization;
using System.Text;
using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>
/// The game's texts in the player's language. Every text that a player reads is a key here; a missing one shows as the key
/// in square brackets.
/// </summary>
public sealed partial class Localization
{
    public static bool KeyExist(string key) => Instance.indexLanguage.Values.ContainsKey(key);

    public static List<string> GetKeys() => [.. Instance.indexLanguage.Values.Keys];

    public static string GetAllText() => Instance.selectedLanguageObject.GetAllTexts();

    /// <summary>Each character that the selected language uses, once.</summary>
    public static string GetAllCharacters() => Instance.selectedLanguageObject.GetAllCharacters();

    /// <summary>An extra value of a key, such as a dialogue line's speaker, or null.</summary>
    public static string? GetCommand(string key, string command) =>
        Instance.parameters.GetValueOrDefault(key)?.GetValueOrDefault(command) is { Length: > 0 } value ? value : null;

    public static bool CommandExist(string key) => Instance.parameters.ContainsKey(key);

    public static string Get(string key, params string[] variables) => Get(key, out _, false, variables);

    public static string Get(string key, bool onlyFalback, params string[] variables) => Get(key, out _, onlyFalback, variables);

    public static string Get(string key, out bool fallbackText, bool onlyFalback, params string[] variables)
    {
        fallbackText = false;
        var tables = Instance;
        if (!tables.indexLanguage.Values.TryGetValue(key, out var original)) return KeyNotFound(key);
        // Such as a prefix that only some languages need.
        var mayBeEmpty = original.Length == 0;
        var text = tables.selectedLanguageObject.GetText(key);
        if (text is null || onlyFalback)
        {
            var fallback = tables.fallbackLanguageObject.GetText(key);
            if (text is null && !mayBeEmpty)
                Log.Warning(string.Create(CultureInfo.InvariantCulture, $"Could not find key {key} for current language {tables.selectedLanguage}. Falling back to {tables.fallbackLanguage} with {fallback}"));
            if (fallback is null) return mayBeEmpty ? "" : KeyNotFound(key);
            (text, fallbackText) = (fallback, true);
        }
        return SubstituteVariables(text, variables);
    }

    /// <summary>The text with "{0}", "{1}" … filled in. A text that is no valid format comes as it is.</summary>
    public static string GetFormat(string key, params object[] arguments) => GetFormat(key, out _, arguments);

    public static string GetFormat(string key, out bool fallbackText, params object[] arguments)
    {
        var text = Get(key, out fallbackText, false);
        if (key.Length == 0 || arguments.Length == 0) return text;
        try
        {
            return string.Format(Instance.Culture, text, arguments);
        }
        catch (FormatException)
        {
            Log.Error($"Text \"{key}\" is no valid format: {text}");
            return text;
        }
    }

    private static string KeyNotFound(string key) => $"[{key}]";

    /// <summary>Lets long words break, where the text has no blanks to break at.</summary>
    public static string BreakWithInvisibleSpaces(string textToBreak, int maxCharacterLength)
    {
        const char InvisibleSpace = '\u200B';
        char[] separatingChars = [' ', InvisibleSpace];
        if (textToBreak.Length <= maxCharacterLength) return textToBreak;
        var result = new StringBuilder();
        foreach (var (place, word) in textToBreak.Split(separatingChars).Index())
        {
            if (word.Contains('{') || word.Contains('}'))
            {
                result.Append(word);
                continue;
            }
            if (place > 0) result.Append(InvisibleSpace);
            var breaks = word.Length > maxCharacterLength ? word.Length / maxCharacterLength : 0;
            var step = Math.Max(word.Length / (breaks + 1), 1);
            for (var i = 0; i < word.Length; i++)
            {
                if (i > 0 && i % step == 0 && i / step <= breaks) result.Append(InvisibleSpace);
                result.Append(word[i]);
            }
        }
        return result.ToString();
    }
}
