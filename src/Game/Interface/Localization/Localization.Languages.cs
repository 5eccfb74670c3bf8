using System.Globalization;
using Encore.Engine;

namespace Encore.Game.Lingwell;

// Which languages there are, and which of them the player reads.
public sealed partial class Localization
{
    public const string preferenceKey = "Lingwell.SelectedLanguage";

    /// <summary>Where early versions kept the language, by its English name.</summary>
    internal const string OldKey = "currentLanguage", OlderKey = "SAVED_LANGUAGE";

    private const string CultureKey = "General_Culture";

    private static Localization? instance;

    private readonly List<(LanguageDefinition Definition, string Folder)> languages;
    private readonly Dictionary<string, int> languagesCodes = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<int> supportedLanguages = [];
    private readonly bool?[] drawable;
    private List<int>? offered;
    private readonly Dictionary<string, Dictionary<string, string>> parameters;

    /// <summary>The table that the texts are written in first: it has every key.</summary>
    private readonly LanguageObject indexLanguage = LanguageObject.Empty();
    private LanguageObject fallbackLanguageObject, selectedLanguageObject;
    private int selectedLanguage, fallbackLanguage;

    public delegate void LanguageChangedDelegate();

    /// <summary>Raised when the player, or code, picks a language by its code.</summary>
    public static event LanguageChangedDelegate? OnLanguageChanged;

    private Localization(string folder, LocalizationSettings settings)
    {
        languages = TextFiles.Languages(folder, settings.firstLanguage);
        drawable = new bool?[languages.Count];
        parameters = TextFiles.Parameters(folder);
        for (var i = 0; i < languages.Count; i++)
            foreach (var code in languages[i].Definition.Codes) languagesCodes.TryAdd(code, i);
        foreach (var code in settings.supportedLanguages)
            if (languagesCodes.TryGetValue(code, out var index)) supportedLanguages.Add(index);
        if (supportedLanguages.Count == 0) supportedLanguages.AddRange(Enumerable.Range(0, languages.Count));
        if (languages.Count > 0) indexLanguage = Read(0);
        selectedLanguageObject = fallbackLanguageObject = indexLanguage;
        if (languages.Count == 0) return;
        SetScript();
        ConvertOldPreference();
        SelectedLanguage = FirstLanguage();
        if (MissedLanguage is not null) SaveChoice();
    }

    /// <summary>Raised after every change of the language; texts on the screen listen to it.</summary>
    public event Action? Localize;

    /// <summary>Never null: without tables it has no languages, and every text is its key.</summary>
    public static Localization Instance
    {
        get
        {
            if (!HasInstance) Log.Error("Could not load Localization Settings from Resources");
            return instance!;
        }
    }

    public static bool HasInstance => (instance ?? Load(Folder, LocalizationSettings.Current)).languages.Count > 0;

    /// <summary>The languages that the player is offered: those of the game that this machine has letters for.</summary>
    public List<int> SupportedLanguages => offered ??= [.. supportedLanguages.Where(CanDraw)];

    /// <summary>English name of the language that the player has chosen and this machine has lost the letters for, or null.</summary>
    public string? MissedLanguage { get; private set; }

    public IReadOnlyList<string> LanguageCodes => [.. Offered.Select(static l => l.Codes[0])];
    public IReadOnlyList<string> EnglishLanguageNames => [.. Offered.Select(static l => l.languageEnName)];
    public IReadOnlyList<string> LocalizedLanguageNames => [.. Offered.Select(static l => l.languageOrig)];

    public string EnglishLanguageName => Get("LANGUAGE_EN");
    public string LocalizedLanguageName => Get("MENU_LANGUAGE_THIS");

    /// <summary>Place of the selected language among those that are offered.</summary>
    public int SelectedLanguageIndex => SupportedLanguages.IndexOf(selectedLanguage);

    public LanguageDirection SelectedLanguageDirection => selectedLanguageObject.Definition.Direction;

    public FontMaterialPack CurrentFontMaterial => FontMaterialPack.Of(selectedLanguageObject.Definition);
    public FontMaterialPack FallbackFontMaterial => FontMaterialPack.Of(fallbackLanguageObject.Definition);

    /// <summary>How the selected language writes numbers and dates. What is saved or sent takes <see cref="SaveCulture"/>.</summary>
    public CultureInfo Culture { get; private set; } = CultureInfo.InvariantCulture;

    public int SelectedLanguage
    {
        get => selectedLanguage;
        set
        {
            if (!Accepts(value, IsLanguageSupported(value)) || value == selectedLanguage) return;
            selectedLanguage = value;
            selectedLanguageObject = value == fallbackLanguage ? fallbackLanguageObject : Table(value);
            SaveChoice();
            SetScript();
            InvokeOnLocalize();
        }
    }

    /// <summary>Stands in for texts that are not translated; it need not be offered itself.</summary>
    public int FallbackLanguage
    {
        get => fallbackLanguage;
        set
        {
            if (!Accepts(value, value >= 0 && value < languages.Count)) return;
            fallbackLanguage = value;
            fallbackLanguageObject = Table(value);
        }
    }

    private IEnumerable<LanguageDefinition> Offered => SupportedLanguages.Select(i => languages[i].Definition);

    internal static string Folder => Path.Combine(Assets.Folder, "texts");

    /// <summary>A text in the language of a machine, without touching the player's choice; null if there is none.</summary>
    internal static string? GetFor(string locale, string key)
    {
        var languages = TextFiles.Languages(Folder, "");
        bool Answers((LanguageDefinition Definition, string Folder) language, string code) => language.Definition.Codes.Contains(code);
        return LanguageDetect.Among(locale, code => languages.Exists(l => Answers(l, code))) is { } known
            ? TextFiles.Texts(languages.Find(l => Answers(l, known)).Folder).GetValueOrDefault(key)
            : null;
    }

    /// <summary>Takes the tables of a folder in place of those that were loaded.</summary>
    internal static Localization Load(string folder, LocalizationSettings settings) => instance = new Localization(folder, settings);

    public LanguageDirection GetLanguageDirection(int index) => languages[index].Definition.Direction;

    public bool IsLanguageSupported(int index) => supportedLanguages.Contains(index) && CanDraw(index);

    public int GetLanguageIndex(string code) => languagesCodes.GetValueOrDefault(code, fallbackLanguage);

    public int SetStringAsSystemLanguage(string code) => GetLanguageIndex(code);

    public bool IsSelected(string code) => languagesCodes.TryGetValue(code, out var index) && index == selectedLanguage;

    /// <summary>Picks a language; an unknown code does nothing.</summary>
    public void SelectLanguage(string code)
    {
        if (!languagesCodes.TryGetValue(code, out var index)) return;
        SelectedLanguage = index;
        OnLanguageChanged?.Invoke();
    }

    public void SelectLanguage(int index) => SelectedLanguage = IsLanguageSupported(index) ? index : fallbackLanguage;

    /// <summary>Calls the listener at once, and once after each change of the language.</summary>
    public void AddOnLocalizeEvent(ILocalize localize)
    {
        RemoveOnLocalizeEvent(localize);
        Localize += localize.OnLocalize;
        localize.OnLocalize();
    }

    public void RemoveOnLocalizeEvent(ILocalize localize) => Localize -= localize.OnLocalize;

    public void InvokeOnLocalize()
    {
        Label.TranslateAll();
        Localize?.Invoke();
    }

    public static string ConvertOldLanguage(DeviceLanguage language) => LanguageDetect.CodeOf(language);

    /// <param name="languageName">In English, such as "Spanish".</param>
    public static string ConvertOldLanguage(string languageName) =>
        ConvertOldLanguage(Enum.TryParse<DeviceLanguage>(languageName, out var language) ? language : DeviceLanguage.Unknown);

    private bool Accepts(int index, bool isKnown)
    {
        if (languages.Count == 0) Log.Warning("Lingwell is not configurated.");
        else if (!isKnown) Log.Warning(index.ToString(CultureInfo.InvariantCulture) + " is not a supported language.");
        return isKnown;
    }

    private void SaveChoice()
    {
        var code = selectedLanguageObject.Definition.Codes[0];
        if (code.Contains("LANGUAGE_CODE", StringComparison.Ordinal))
        {
            Log.Error("LANGUAGE_CODE is missing from localization sheet (WARNING)");
            return;
        }
        Preferences.SetText(preferenceKey, code);
        Preferences.Flush();
    }

    /// <summary>Letter shapes, the signs in numbers and the side on which lines begin go with the language.</summary>
    private void SetScript()
    {
        Culture = CultureInfo.GetCultureInfo(selectedLanguageObject.GetText(CultureKey) ?? fallbackLanguageObject.GetText(CultureKey) ?? "");
        Fonts.Language = selectedLanguageObject.Definition.Codes[0];
        Label.ReadsFromRight = SelectedLanguageDirection == LanguageDirection.RightToLeft;
    }

    private static void ConvertOldPreference()
    {
        if (!Preferences.Has(OldKey)) return;
        Preferences.SetText(preferenceKey, ConvertOldLanguage(Preferences.GetText(OldKey)));
        Preferences.Delete(OldKey);
        Preferences.Delete(OlderKey);
    }

    /// <summary>The saved choice, else the device's language, else the fallback; a language that is not offered counts as none.</summary>
    private int FirstLanguage()
    {
        if (languagesCodes.TryGetValue(Preferences.GetText(preferenceKey), out var saved) && supportedLanguages.Contains(saved))
        {
            if (CanDraw(saved)) return saved;
            MissedLanguage = languages[saved].Definition.languageEnName;
            return fallbackLanguage;
        }
        return LanguageDetect.Among(Device.Locale, Offers) is { } detected ? languagesCodes[detected] : fallbackLanguage;
    }

    /// <summary>Whether a language that is offered answers to the code.</summary>
    internal bool Offers(string code) => languagesCodes.TryGetValue(code, out var index) && IsLanguageSupported(index);

    /// <summary>Whether this machine has the letters of a language. Those of most are the game's own, which its name tells.</summary>
    private bool CanDraw(int index) => drawable[index] ??= IsBuiltIn(languages[index].Definition.languageOrig)
        || Device.CanDraw(Table(index).GetAllCharacters(), languages[index].Definition.Codes[0]);

    private static bool IsBuiltIn(string name) => name.EnumerateRunes().All(static letter => Fonts.HasBuiltIn(letter.Value, FontWeight.SemiBold));

    private LanguageObject Table(int index) => index == 0 ? indexLanguage : Read(index);

    private LanguageObject Read(int index) => new(languages[index].Definition, TextFiles.Texts(languages[index].Folder));
}
