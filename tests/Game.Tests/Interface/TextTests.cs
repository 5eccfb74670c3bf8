/*
 * Checks the short texts the game builds: remaining times, countdowns, version numbers, filled
 * references and breakable words, along with the choice of language and the letters of the font.
 * Most tests compare one input with one expected string. Those about language work on the shared
 * Localization instance and the saved preference, so the order of steps inside them matters.
 */
namespace Encore.Game.Tests;

public sealed class TextTests : GameRun
{
    /// <summary>
    /// Nothing is shown for zero or less. Seconds alone serve up to 100, yet a full 60 reads "1m";
    /// from 101 on minutes and seconds stand together, as 101 = 60 + 41. With hours the minutes get
    /// two digits, and 36 hours become a day and 12 hours.
    /// </summary>
    [Theory]
    [InlineData(-5, "")]
    [InlineData(0, "")]
    [InlineData(59, "59s")]
    [InlineData(60, "1m")]
    [InlineData(100.4, "100s")]
    [InlineData(101, "1m 41s")]
    [InlineData(3 * 3600 + 300, "3h 05m")]
    [InlineData(36 * 3600, "1d 12h")]
    public void Remaining_times_are_short(double seconds, string expected) =>
        Assert.Equal(expected, LocalizedTimers.GetRemainingTimeForSpan(TimeSpan.FromSeconds(seconds)));

    /// <summary>
    /// Hours appear only when there are some: 3723 = 3600 + 2 * 60 + 3, while 545 = 9 * 60 + 5 has
    /// two parts. Negative times stop at zero.
    /// </summary>
    [Theory]
    [InlineData(3723, "01:02:03")]
    [InlineData(545, "09:05")]
    [InlineData(-3, "00:00")]
    public void Countdowns_look_like_clocks(int seconds, string expected) => Assert.Equal(expected, Countdown.Of(TimeSpan.FromSeconds(seconds)));

    /// <summary>
    /// A full five minutes gives an empty text here, while 5 seconds keep their zero minutes.
    /// </summary>
    [Theory]
    [InlineData(300, "")]
    [InlineData(5, "0m 5s")]
    public void The_second_form_shows_only_odd_times_below_an_hour(double seconds, string expected) =>
        Assert.Equal(expected, TimerUtils.GetRaminingTimeForSpan(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void Versions_compare_by_their_numbers()
    {
        // Compared as text, "3" would come after "10"; as numbers 3 is less.
        Assert.True(new ZevraVersion("1.2.3.4") < new ZevraVersion(1, 2, 10, 0));
        Assert.Equal(new ZevraVersion(3, 10, 7, 45), new ZevraVersion("v3.10.7-b45"));
        Assert.True(new ZevraVersion("7") == new ZevraVersion(7, 0, 0, 0));
        // A set looks by hash code first, so "2" and "2.0" must have equal hashes as well as be
        // equal.
        Assert.Contains(new ZevraVersion("2"), new HashSet<ZevraVersion> { new("2.0") });
    }

    [Fact]
    public void The_language_changes_all_texts_and_is_remembered()
    {
        var changed = 0;
        Localization.Instance.Localize += () => changed++;
        Localization.Instance.SelectLanguage("es");
        Assert.Equal("Español", Localization.Get("MENU_LANGUAGE_THIS"));
        // An unknown code changes nothing: no second event is sent, and the saved language stays
        // "es".
        Localization.Instance.SelectLanguage("xx");
        Assert.Equal(1, changed);
        Assert.Equal("es", Encore.Engine.Preferences.GetText(Localization.preferenceKey));
    }

    [Fact]
    public void A_new_player_reads_the_systems_language()
    {
        foreach (var (locale, code) in ((string, string)[])[
            ("de-AT", "de"), ("en-GB", "en"), ("es-MX", "es"), ("fr-CA", "fr"), ("ms-MY", "ms"), ("pt-BR", "pt"),
            ("ru-RU", "ru"), ("ja-JP", "ja"), ("ko-KR", "ko"), ("zh-CN", "zh-Hans"), ("zh-TW", "zh-Hant")])
        {
            Host.Locale = locale;
            // The saved choice is deleted in each round, so that the locale alone decides. For
            // Chinese the region picks the script: CN gives zh-Hans, TW gives zh-Hant.
            Encore.Engine.Preferences.Delete(Localization.preferenceKey);
            Assert.True(Localization.Load(Localization.Folder, LocalizationSettings.Current).IsSelected(code), locale);
        }
    }

    /// <summary>
    /// Numbers count from 1, so {$1} takes "5"; {$2} has no value and is shown in square brackets.
    /// {%...} fetches another text by its key, and an unknown name stays as it was.
    /// </summary>
    [Theory]
    [InlineData("{$1} coins", "5 coins")]
    [InlineData("{%General_ShortDays}-{$2}", "d-[$2]")]
    [InlineData("{$Nobody}", "{$Nobody}")]
    [InlineData("plain", "plain")]
    public void References_are_filled_or_left_for_the_dialogues(string text, string expected) =>
        Assert.Equal(expected, Localization.SubstituteVariables(text, "5"));

    [Fact]
    public void A_missing_text_shows_its_key() => Assert.Equal("[Nothing_Here]", Localization.Get("Nothing_Here"));

    /// <summary>Other scripts come from the machine's fonts, but not their signs.</summary>
    [Fact]
    public void Latin_and_Cyrillic_letters_and_all_signs_are_those_of_our_own_font()
    {
        foreach (var code in TranslationTests.FinishedCodes)
        {
            Localization.Instance.SelectLanguage(code);
            // Missing characters matter only below U+0530, which covers Latin and Cyrillic, and
            // from U+2000 up to U+2E7F, where the signs are. Others may be missing here.
            foreach (var weight in Enum.GetValues<Encore.Engine.FontWeight>())
                Assert.DoesNotContain(CheckRichTextFont.FindMissingChars(Localization.GetAllCharacters(), weight), static letter => letter[0] is < '\u0530' or >= '\u2000' and < '\u2E80');
        }
    }

    /// <summary>
    /// A word that is too long is cut into pieces of max - 1 letters until the rest fits: ten
    /// letters with max 4 give 3, 3 and 4. With max 1 each piece still gets one letter. A space is
    /// replaced by the invisible one.
    /// </summary>
    [Theory]
    [InlineData("abcdefghij", 4, "abc\u200Bdef\u200Bghij")]
    [InlineData("ab cd", 3, "ab\u200Bcd")]
    [InlineData("abc", 3, "abc")]
    [InlineData("abc", 1, "a\u200Bb\u200Bc")]
    public void Long_words_may_break(string text, int max, string expected) =>
        Assert.Equal(expected, Localization.BreakWithInvisibleSpaces(text, max));
}
