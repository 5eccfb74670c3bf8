/*
 * Writes small language folders into a temporary directory, loads Localization from them and
 * checks which language is chosen, how texts fall back and how labels, popup, drop-down and links
 * behave. Locale, saved preference and files have to be in place before Load, because loading
 * already picks a language. Texts are then read through static members of Localization, so a test
 * sees the tables it loaded itself. Show puts pieces on a canvas and steps the host once, so that
 * their components are running before a language is switched.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Languages that the game does not ship: one read from the right, and one half translated.</summary>
public sealed class LanguageTests : GameRun
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public LanguageTests()
    {
        // The gaps matter: Prefix is empty in English too and so is meant to be empty, while Coins
        // is empty only in Arabic and counts as untranslated.
        Write("en", "ltr", """{ "Hello": "Hello", "Coins": "{0} coins", "Prefix": "" }""");
        Write("ar", "rtl", """{ "Hello": "Marhaba", "Coins": "", "Prefix": "" }""");
        Write("ja", "ltr", """{ "Hello": "Konnichiwa" }""");
        Write("zh-Hant", "ltr", """{ "Hello": "Ni hao" }""");
    }

    public override void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Writing the same code again replaces both files, which lets a test swap a table before it
    /// loads. Values go into the JSON unescaped, so a lone quote as direction breaks language.json
    /// on purpose.
    /// </summary>
    private void Write(string code, string direction, string texts, string name = "")
    {
        Directory.CreateDirectory(Path.Combine(folder, code));
        File.WriteAllLines(Path.Combine(folder, code, "language.json"), [$$"""{ "languageCode": "{{code}}", "languageEnName": "{{code}}", "languageOrig": "{{name}}", "languageDirection": "{{direction}}" }"""]);
        File.WriteAllLines(Path.Combine(folder, code, "texts.json"), [texts]);
    }

    /// <summary>
    /// Without codes the supported list is empty, and the languages that could be read are then
    /// offered.
    /// </summary>
    private Localization Load(params string[] supported) => Localization.Load(folder, new LocalizationSettings { supportedLanguages = [.. supported] });

    private void Show(params SceneObject[] pieces)
    {
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas(), new PointerEvents() } }.With(pieces));
        Host.Step();
    }

    [Fact]
    public void An_empty_translation_falls_back_and_a_text_that_is_meant_empty_stays_so()
    {
        Load().SelectLanguage("ar");
        // The Arabic entry is empty, so the English format is filled in, giving "3 coins" and a
        // raised flag. The onlyFalback lookup skips "Marhaba", although Arabic has it.
        Assert.Equal(("3 coins", true), (Localization.GetFormat("Coins", out var fellBack, 3), fellBack));
        Assert.Equal("", Localization.Get("Prefix"));
        Assert.Equal("Hello", Localization.Get("Hello", onlyFalback: true));
        Assert.Equal("Hello!", Localization.SubstituteVariables("{%Hello}!", fallbackOnly: true));
        Assert.Single(Host.Entries, static e => e.Text.StartsWith("Could not find key", StringComparison.Ordinal));
    }

    /// <summary>
    /// The cases in turn: an underscore in the locale still matches, zh-TW leads to zh-Hant, an
    /// unsupported machine language gives English, a saved code beats the machine, the older
    /// preference holds an English name instead of a code, and a saved language that is not offered
    /// gives English.
    /// </summary>
    [Theory]
    [InlineData("ja_JP", "", "", "ja")]
    [InlineData("zh-TW", "", "", "zh-Hant")]
    [InlineData("de-DE", "", "", "en")]
    [InlineData("ja-JP", "zh-Hant", "", "zh-Hant")]
    [InlineData("en-US", "", "Japanese", "ja")]
    [InlineData("ar-EG", "ar", "", "en")]
    public void The_first_language_is_the_saved_one_or_the_machines_if_it_is_offered(string locale, string saved, string savedLongAgo, string expected)
    {
        Host.Locale = locale;
        if (saved.Length > 0) Preferences.SetText(Localization.preferenceKey, saved);
        if (savedLongAgo.Length > 0) Preferences.SetText("currentLanguage", savedLongAgo);
        var languages = Load("zh-Hant", "en", "ja");
        Assert.Equal(expected, languages.LanguageCodes[languages.SelectedLanguageIndex]);
        Assert.Equal(expected, Fonts.Language);
        // The older preference must be gone after loading, whether or not it was used.
        Assert.False(Preferences.Has("currentLanguage"));
    }

    [Fact]
    public void A_language_without_letters_on_this_machine_is_not_offered_and_one_chosen_earlier_gives_way_to_English()
    {
        Write("ja", "ltr", """{ "Hello": "こんにちは" }""", name: "日本語");
        Preferences.SetText(Localization.preferenceKey, "ja");
        Host.LanguagesWithoutLetters.Add("ja");
        var languages = Load("zh-Hant", "ja", "en");
        // Dropping ja moves English from index 2 to 1, so the selected index counts within the
        // offered languages only.
        Assert.Equal(["zh-Hant", "en"], languages.LanguageCodes);
        Assert.Equal((1, "ja"), (languages.SelectedLanguageIndex, languages.MissedLanguage));
        // Choosing a language that is not offered leaves English in place. The next load no longer
        // reports a missed language, although the letters are still missing.
        languages.SelectLanguage("ja");
        Assert.True(languages.IsSelected("en"));
        Assert.Null(Load("zh-Hant", "ja", "en").MissedLanguage);
    }

    [Fact]
    public void The_academy_says_why_it_speaks_English()
    {
        Write("en", "ltr", """{ "Settings_NoFont": "no font for {0}" }""");
        Write("ja", "ltr", "{}", name: "日本語");
        Preferences.SetText(Localization.preferenceKey, "ja");
        Host.LanguagesWithoutLetters.Add("ja");
        Load();
        Scenes.Load(AcademyScene.Name);
        // The toast names the language as "ja", not by its native name, which could not be drawn
        // on this machine.
        Assert.True(Host.RunUntil(static () => Toast.Showing == "no font for ja"));
    }

    [Fact]
    public void A_translators_slip_is_named_and_costs_only_the_texts_of_its_file()
    {
        // The missing comma spoils only the Japanese texts: the language stays on offer and
        // "Hello" comes from English. The broken language.json below costs French its place in the
        // list.
        Write("ja", "ltr", """{ "Hello": "Konnichiwa" "Coins" }""");
        Write("fr", "\"", "{}");
        var languages = Load();
        languages.SelectLanguage("ja");
        Assert.Equal("Hello", Localization.Get("Hello"));
        Assert.Equal(["en", "ar", "ja", "zh-Hant"], languages.LanguageCodes);
        Assert.Collection(Host.Errors, static e => Assert.Contains("language.json", e), static e => Assert.Contains("texts.json", e));
    }

    [Fact]
    public void Without_tables_every_text_is_its_key()
    {
        // A folder that does not exist still leaves a usable instance. Selecting index 0 in it
        // must not throw, and a key comes back in brackets.
        Localization.Load(Path.Combine(folder, "nothing"), new LocalizationSettings());
        Localization.Instance.SelectLanguage(0);
        Assert.Equal("[Hello]", Localization.Get("Hello"));
        Assert.Empty(Localization.GetKeys());
        Assert.Contains("Could not load Localization Settings from Resources", Host.Errors);
    }

    [Fact]
    public void Texts_change_sides_with_the_language_unless_they_are_centred_or_must_stay()
    {
        var languages = Load();
        Show(
            Kit.Text("@Hello").Part(out Label byKey),
            Kit.Text("").With(new LocalizedText { Key = "Hello" }).Part(out Label byComponent),
            Kit.Text("").With(new LocalizedText { Key = "Hello", maintainTextAlignment = true }).Part(out Label kept),
            Kit.Text("@Hello", TextStyles.Body.Centered()).Part(out Label centred));
        // Arabic is written as "rtl", so the two plain labels go from left to right; going back to
        // English must undo that.
        languages.SelectLanguage("ar");
        Assert.Equal([TextAlign.Right, TextAlign.Right, TextAlign.Left, TextAlign.Center], new[] { byKey, byComponent, kept, centred }.Select(static l => l.Align));
        languages.SelectLanguage("en");
        Assert.Equal([TextAlign.Left, TextAlign.Left], new[] { byKey.Align, byComponent.Align });
    }

    [Fact]
    public void Effects_go_around_a_text_once_and_a_material_changes_only_its_ink()
    {
        var languages = Load();
        Show(
            Kit.Text("", TextStyles.Dialogue).With(new LocalizedRichText { Key = "Hello", MaterialId = 4, waveBool = true, fadeBool = true }).Part(out Label translated),
            Kit.Text("Hi").With(new LocalizedRichTextUI { textApply = false, customTextEffects = ["shine"] }).Part(out Label own));
        // The switch sets the text once more after it was first shown, so tags wrapped around an
        // already wrapped text would show up doubled. Material 4 brings the outline of OnPink but
        // keeps the size of Dialogue.
        languages.SelectLanguage("ja");
        Assert.Equal(("<wave><fade>Konnichiwa</fade></wave>", "<shine>Hi</shine>"), (translated.Text, own.Text));
        Assert.Equal((TextStyles.OnPink.Outline, TextStyles.Dialogue.Size), (translated.Style.Outline, translated.Style.Size));
        Assert.Equal(TextStyles.Body, own.Style);
    }

    [Fact]
    public void The_popup_and_the_list_offer_what_is_supported_and_follow_each_other()
    {
        var languages = Load("ja", "en");
        var picked = 0;
        Localization.OnLanguageChanged += () => picked++;
        var cells = LanguagePopup.Declare().GetInChildren<Grid>(includeInactive: true)!.Object;
        // Detaches the grid from the declared popup so that it can stand beside the drop-down on
        // the test screen.
        cells.Parent = null;
        Show(Kit.DropDown([], 0).With(new LanguageDropdown()).Part(out DropDown list), cells);
        var buttons = Scenes.FindAll<LanguageButton>(includeInactive: true).ToArray();
        Assert.Equal(["ja", "en"], buttons.Select(static b => b.language));
        // Index 0 is ja because the order follows the supported list. The click must move the
        // drop-down and raise the event once; below, the drop-down changes the language and the
        // buttons follow.
        buttons[0].Get<Button>()!.Click();
        Assert.Equal((1, 0), (picked, list.Chosen));
        list.Chosen = 1;
        Assert.True(languages.IsSelected("en"));
        Assert.Equal([Looks.Row, Looks.RowSelected], buttons.Select(static b => b.Get<Button>()!.Look));
    }

    /// <summary>
    /// The numbers are offsets from the middle of the centred text: -60 falls on the first link and
    /// 60 on the second. Pressing one and releasing on the other opens nothing, nor does 300, which
    /// is inside the 800 wide label but beyond its words.
    /// </summary>
    [Theory]
    [InlineData(-60, -60, "https://a.example/x")]
    [InlineData(60, 60, "https://b.example/")]
    [InlineData(-60, 60, null)]
    [InlineData(300, 300, null)]
    public void A_link_opens_when_it_is_pressed_and_released(float from, float to, string? expected)
    {
        Show(Kit.Text("<link=https://a.example/x>first link</link> <link=https://b.example/>other link</link>", TextStyles.Link.Centered())
            .At(Place.Center(800, 60)).With(new LinkOpener()));
        var middle = Host.ScreenSize / 2;
        Host.MovePointer(middle + new Vector2(from, 0));
        Host.PressPointer();
        Host.Step();
        Host.MovePointer(middle + new Vector2(to, 0));
        Host.ReleasePointer();
        Host.Step();
        // SingleOrDefault throws on more than one address, so a link that opened twice would fail
        // as well.
        Assert.Equal(expected, Host.OpenedUrls.SingleOrDefault());
    }

    /// <summary>
    /// French has its own text and uses it. Spanish is empty and Hindi is absent, so both take the
    /// English one, where the game name is filled in and "Hello" becomes "Hi".
    /// </summary>
    [Theory]
    [InlineData("fr-FR", "Bonjour")]
    [InlineData("es-MX", "Hi from Encore Academy")]
    [InlineData("hi-IN", "Hi from Encore Academy")]
    public void A_text_with_its_own_translations_follows_the_machine(string locale, string expected)
    {
        Host.Locale = locale;
        Assert.Equal(expected, new LocalizationString
        {
            mydata = [new(DeviceLanguage.English, "Hello from {GameName}"), new(DeviceLanguage.French, "Bonjour"), new(DeviceLanguage.Spanish, "")],
            replaceStrings = [new("Hello", "Hi")],
        }.Text);
    }
}
