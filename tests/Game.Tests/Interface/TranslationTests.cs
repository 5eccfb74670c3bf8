/*
 * Reads the text folders of all languages and lists where a translation departs from English:
 * unknown or missing keys, empty texts and changed placeholders, tags or line breaks. Finished
 * languages become test cases that must have no such fault. Begun ones are only counted, by an
 * attribute that turns their number of faults into the name of a skipped test. Both ways go
 * through FaultsOf, which compares two dictionaries from TextsOf.
 */
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Compares every folder of texts with the English one, from which it is translated.</summary>
public sealed partial class TranslationTests : GameRun
{
    /// <summary>
    /// Static, because the test cases and the attribute need the list before any test object
    /// exists.
    /// </summary>
    private static readonly List<(LanguageDefinition Definition, string Folder)> Languages = TextFiles.Languages(Path.Combine(Assets.Folder, "texts"), "en");

    /// <summary>A language that is only begun fails no test.</summary>
    public static TheoryData<string> Finished => [.. FinishedCodes];

    /// <summary>
    /// The first code of a language stands for it everywhere here; TextsOf finds the folder by the
    /// same code.
    /// </summary>
    internal static IEnumerable<string> FinishedCodes => Languages.Where(static l => !l.Definition.isPartial).Select(static l => l.Definition.Codes[0]);

    [Theory, MemberData(nameof(Finished))]
    public void A_language_says_all_that_English_says(string code)
    {
        Assert.Empty(FaultsOf(code));
        // A dictionary cannot hold a key twice, so a repeated key shows only in the log. FaultsOf
        // has to run first, since it reads the texts.
        Assert.DoesNotContain(Host.Entries, static e => e.Text.Contains("stands twice", StringComparison.Ordinal));
    }

    /// <summary>
    /// Runs only when no language is partial; otherwise the attribute skips it.
    /// </summary>
    [BegunLanguages]
    public void Every_language_is_finished() => Assert.All(Languages, static l => Assert.False(l.Definition.isPartial));

    /// <summary>
    /// Keys unknown to English come first, then one fault at most for each English text. The order
    /// of the cases matters: a missing text is null and must be caught before its length is read,
    /// and an empty one is named as such before its marks are compared.
    /// </summary>
    private static List<string> FaultsOf(string code)
    {
        var (english, own) = (TextsOf("en"), TextsOf(code));
        return
        [
            .. own.Keys.Except(english.Keys).Select(static key => key + " is no text of the game"),
            .. from text in english
               let translated = own.GetValueOrDefault(text.Key)
               let fault = translated is null ? "is missing"
                   : translated.Length == 0 != (text.Value.Length == 0) ? "is empty in one of the two"
                   : !Marks(translated).SequenceEqual(Marks(text.Value)) ? "has other values, tags or line breaks: " + string.Join(' ', Marks(text.Value))
                   : null
               where fault is not null
               select $"{text.Key} {fault}",
        ];
    }

    /// <summary>
    /// Single throws if no language, or more than one, has this first code.
    /// </summary>
    private static Dictionary<string, string> TextsOf(string code) => TextFiles.Texts(Languages.Single(l => l.Definition.Codes[0] == code).Folder);

    /// <summary>What must come through a translation as it is, in any order.</summary>
    private static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(static m => m.Value == "\n" ? "\\n" : m.Value).Order(StringComparer.Ordinal);

    /// <summary>
    /// Finds {...}, opening and closing tags, and line breaks. From "{$1} &lt;b&gt;coins&lt;/b&gt;"
    /// it takes {$1}, &lt;b&gt; and &lt;/b&gt;. Marks sorts them, so a translation may change their
    /// order but not their number.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}|</?\w+[^>]*>|\n")]
    private static partial Regex Mark();

    /// <summary>The run lists how much such languages lack, as a test that is skipped.</summary>
    private sealed class BegunLanguagesAttribute : FactAttribute
    {
        public BegunLanguagesAttribute()
        {
            var begun = Languages.Where(static l => l.Definition.isPartial).Select(static l => $"{l.Definition.languageEnName} ({FaultsOf(l.Definition.Codes[0]).Count})").ToArray();
            // With nothing begun, Skip stays unset and the test runs under its own name.
            if (begun.Length > 0) Skip = DisplayName = "Texts to translate: " + string.Join(", ", begun);
        }
    }
}
