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
    public const string preferenceKey = "Lingwell.SelectedLanguage";

    private const string FallbackFolder = "en";
    private const string KeyNotFound = "[{0}]";

    private static Localization? instance;

    private readonly List<(LanguageDefinition Definition, string Folder)> languages = TextFiles.Languages(FallbackFolder);
    private readonly Dictionary<string, int> languagesCodes = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Dictionary<string, string>> parameters = TextFiles.Parameters();
    private readonly LanguageObject fallbackLanguageObject;
    private LanguageObject selectedLanguageObject;
    private int selectedLanguage;

    public delegate void LanguageChangedDelegate();

    /// <summary>Raised when the player, or code, picks a language by its code.</summary>
    public static event LanguageChangedDelegate? OnLanguageChanged;

    private Localization()
    {
        if (languages.Count == 0) throw new FileNotFoundException("Could not load Localization Settings from Resources");
        for (var i = 0; i < languages.Count; i++)
            foreach (var code in languages[i].Definition.Codes) languagesCodes.TryAdd(code, i);
        selectedLanguageObject = fallbackLanguageObject = Load(0);
        SelectedLanguage = FirstLanguage();
    }

    /// <summary>Raised after every change of the language; texts on the screen listen to it.</summary>
    public event Action? Localize;

    public static Localization Instance => instance ??= new Localization();

    public static bool HasInstance => Instance is not null;

    public int FallbackLanguage => 0;

    public IReadOnlyList<string> LanguageCodes => [.. languages.Select(l => l.Definition.Codes[0])];
    public IReadOnlyList<string> EnglishLanguageNames => [.. languages.Select(l => l.Definition.languageEnName)];
    public IReadOnlyList<string> LocalizedLanguageNames => [.. languages.Select(l => l.Definition.languageOrig)];

    public LanguageDirection SelectedLanguageDirection => GetLanguageDirection(selectedLanguage);

    public LanguageDirection GetLanguageDirection(int index) =>
        languages[index].Definition.languageDirection == "rtl" ? LanguageDirection.RightToLeft : LanguageDirection.LeftToRight;

    public int SelectedLanguage
    {
        get => selectedLanguage;
        set
        {
            if (value < 0 || value >= languages.Count)
            {
                Log.Warning(value.ToString(CultureInfo.InvariantCulture) + " is not a supported language.");
                return;
            }
            if (value == selectedLanguage) return;
            selectedLanguage = value;
            selectedLanguageObject = value == FallbackLanguage ? fallbackLanguageObject : Load(value);
            Preferences.SetText(preferenceKey, languages[value].Definition.Codes[0]);
            Preferences.Flush();
            Label.TranslateAll();
            Localize?.Invoke();
        }
    }

    public bool IsLanguageSupported(int index) => index >= 0 && index < languages.Count;

    public int GetLanguageIndex(string code) => languagesCodes.GetValueOrDefault(code, FallbackLanguage);

    /// <summary>Picks a language; an unknown code does nothing.</summary>
    public void SelectLanguage(string code)
    {
        if (!languagesCodes.TryGetValue(code, out var index)) return;
        SelectedLanguage = index;
        OnLanguageChanged?.Invoke();
    }

    public void SelectLanguage(int index) => SelectedLanguage = IsLanguageSupported(index) ? index : FallbackLanguage;

    public static bool KeyExist(string key) => Instance.fallbackLanguageObject.Values.ContainsKey(key);

    public static List<string> GetKeys() => [.. Instance.fallbackLanguageObject.Values.Keys];

    /// <summary>An extra value of a key, such as a dialogue line's speaker, or null.</summary>
    public static string? GetCommand(string key, string command) =>
        Instance.parameters.GetValueOrDefault(key)?.GetValueOrDefault(command) is { Length: > 0 } value ? value : null;

    public static bool CommandExist(string key) => Instance.parameters.ContainsKey(key);

    public static string Get(string key, params string[] variables) => Get(key, out _, false, variables);

    public static string Get(string key, bool onlyFalback, params string[] variables) => Get(key, out _, onlyFalback, variables);

    public static string Get(string key, out bool fallbackText, bool onlyFalback, params string[] variables)
    {
        fallbackText = false;
        if (!KeyExist(key)) return string.Format(CultureInfo.InvariantCulture, KeyNotFound, key);
        var text = onlyFalback ? null : Instance.selectedLanguageObject.GetText(key);
        if (text is null)
        {
            text = Instance.fallbackLanguageObject.GetText(key);
            if (!onlyFalback) Log.Warning($"Text \"{key}\" waits for its translation into {Instance.selectedLanguageObject.Definition.languageEnName}.");
            if (text is null) return string.Format(CultureInfo.InvariantCulture, KeyNotFound, key);
            fallbackText = true;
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
            return string.Format(SaveCulture.Instance, text, arguments);
        }
        catch (FormatException)
        {
            Log.Error($"Text \"{key}\" is no valid format: {text}");
            return text;
        }
    }

    /// <summary>Lets long words break, where the text has no blanks to break at.</summary>
    public static string BreakWithInvisibleSpaces(string textToBreak, int maxCharacterLength)
    {
        const char InvisibleSpace = '\u200B';
        if (textToBreak.Length <= maxCharacterLength) return textToBreak;
        var result = new StringBuilder();
        foreach (var word in textToBreak.Split(' ', InvisibleSpace))
        {
            if (word.Contains('{') || word.Contains('}'))
            {
                result.Append(word);
                continue;
            }
            if (result.Length > 0) result.Append(InvisibleSpace);
            var breaks = word.Length > maxCharacterLength ? word.Length / maxCharacterLength : 0;
            var step = word.Length / (breaks + 1);
            for (var i = 0; i < word.Length; i++)
            {
                if (i > 0 && i % step == 0 && i / step <= breaks) result.Append(InvisibleSpace);
                result.Append(word[i]);
            }
        }
        return result.ToString();
    }

    /// <summary>The saved choice, else the device's language, else the fallback.</summary>
    private int FirstLanguage()
    {
        if (languagesCodes.TryGetValue(Preferences.GetText(preferenceKey), out var saved)) return saved;
        var locale = Device.Locale;
        return languagesCodes.TryGetValue(locale, out var exact) ? exact : GetLanguageIndex(locale.Split('-', '_')[0]);
    }

    private LanguageObject Load(int index) => new(languages[index].Definition, TextFiles.Texts(languages[index].Folder));
}
