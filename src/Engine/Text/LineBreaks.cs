using System.Globalization;

namespace Encore.Engine;

/// <summary>Whether a line may end somewhere.</summary>
internal enum LineBreak
{
    Never,

    /// <summary>Inside a phrase or path that is too long for a line of its own.</summary>
    IfItMust,

    Free,
}

/// <summary>Says where a line may end. Knows words between spaces, and scripts that write none.</summary>
internal readonly struct LineBreaks(string text)
{
    private const string NeverFirst = "!),.:;?]}¢°·’”†‡›℃∶、。〃〆〕〗〞﹚﹜！＂％＇），．：；？］｝～ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ』」】》〉…‥";
    private const string NeverLast = "([{£¥‘“‹〈《「『【〔〖〝﹙﹛＄（．［｛￡￥";

    /// <summary>Behind them a reader of a script without spaces draws breath.</summary>
    private const string Pauses = "。！？，、；";

    /// <summary>Single letters between kanji that hold one word together, such as 取り出す, 思い出 or 引っ越し; particles are other ones.</summary>
    private const string JoinsVerbs = "いえきぎけげしせちっねびべみめりれ";

    /// <summary>The text marks its words with zero-width spaces, which then are the only places in Thai.</summary>
    private readonly bool hasMarks = text.Contains('\u200B');

    /// <summary>Chinese breaks between any two characters, Japanese between phrases.</summary>
    private readonly bool isJapanese = text.AsSpan().IndexOfAnyInRange('ぁ', 'ヺ') >= 0;

    /// <summary>Whether a line may end before the character at that index, the first of a letter.</summary>
    public LineBreak Before(int index)
    {
        if (index <= 0 || index >= text.Length) return LineBreak.Never;
        var (before, after) = (text[index - 1], text[index]);
        if (after == '\u2060' || before == '\u2060') return LineBreak.Never;
        if (before == '\u200B' || IsSpace(before)) return FreeIf(!IsSpace(after));
        if (IsSpace(after) || after == '\u200B') return LineBreak.Never;
        if (before is '-' or '\u2010') return FreeIf(BeginsPart(index));
        if (before is '–' or '—') return FreeIf(char.IsLetter(after));
        // The folders of a path.
        if (before is '/' or '\\' && (char.IsLetter(after) || after == '.')) return LineBreak.IfItMust;
        if (IsIdeographic(before) || IsIdeographic(after))
        {
            if (NeverFirst.Contains(after) || NeverLast.Contains(before)) return LineBreak.Never;
            return !isJapanese || BeginsPhrase(index) ? LineBreak.Free : LineBreak.IfItMust;
        }
        // Vowels that are written before their consonant begin a syllable.
        return FreeIf(!hasMarks && IsSoutheastAsian(before) && after is >= '\u0E40' and <= '\u0E44' or >= '\u0EC0' and <= '\u0EC4');
    }

    public static bool IsPause(char c) => Pauses.Contains(c);

    /// <summary>True for spaces at which a line may end.</summary>
    public static bool IsSpace(char c) => char.IsWhiteSpace(c) && c is not ('\u00A0' or '\u202F' or '\u2007');

    /// <summary>A part of one or two letters, such as that of кто-то or dit-on, stays with its word.</summary>
    private bool BeginsPart(int index) =>
        index + 2 < text.Length && char.IsLetter(text[index]) && char.IsLetter(text[index + 1]) && char.IsLetter(text[index + 2]);

    /// <summary>
    /// A Japanese phrase is a word with the particles and endings behind it. Those are written in hiragana and most words are
    /// not, so a phrase begins where hiragana ends.
    /// </summary>
    private bool BeginsPhrase(int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        // お and ご are polite beginnings of the word behind them.
        if (NeverLast.Contains(after) || after is 'お' or 'ご' && index + 1 < text.Length && IsKanji(text[index + 1])) return true;
        if (char.IsPunctuation(before)) return !IsHiragana(after) || char.GetUnicodeCategory(before) != UnicodeCategory.ClosePunctuation;
        if (!IsHiragana(before)) return false;
        if (before == 'を') return true;
        if (IsHiragana(after)) return false;
        if (!IsKanji(after)) return true;
        return before is not ('お' or 'ご') && !(JoinsVerbs.Contains(before) && index > 1 && IsKanji(text[index - 2]));
    }

    private static LineBreak FreeIf(bool isFree) => isFree ? LineBreak.Free : LineBreak.Never;

    private static bool IsIdeographic(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' and not (>= '\u3130' and <= '\u318F') or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
        || char.IsSurrogate(c);

    private static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゟ';

    private static bool IsKanji(char c) => c is >= '\u3400' and <= '\u9FFF' or '々';

    private static bool IsSoutheastAsian(char c) => c is >= '\u0E00' and <= '\u0EFF';
}
