namespace Encore.Engine;

/// <summary>Says where a line may end. Knows words between spaces, and scripts that write none.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "!),.:;?]}¢°·’”†‡›℃∶、。〃〆〕〗〞﹚﹜！＂％＇），．：；？］｝～ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ』」】》〉…‥";
    private const string NeverLast = "([{£¥‘“‹〈《「『【〔〖〝﹙﹛＄（．［｛￡￥";

    /// <summary>Whether a line may end between two letters, given by the last character of one and the first of the other.</summary>
    /// <param name="hasMarks">The text marks its words with zero-width spaces, which then are the only places in Thai.</param>
    public static bool IsAllowed(char before, char after, bool hasMarks)
    {
        if (after == '\u2060' || before == '\u2060') return false;
        if (before == '\u200B' || IsSpace(before)) return !IsSpace(after);
        if (IsSpace(after) || after == '\u200B') return false;
        if (before is '-' or '\u2010' or '–' or '—') return char.IsLetter(after);
        if (IsIdeographic(before) || IsIdeographic(after)) return !NeverFirst.Contains(after) && !NeverLast.Contains(before);
        // Vowels that are written before their consonant begin a syllable.
        return !hasMarks && IsSoutheastAsian(before) && after is >= '\u0E40' and <= '\u0E44' or >= '\u0EC0' and <= '\u0EC4';
    }

    /// <summary>True for spaces at which a line may end.</summary>
    public static bool IsSpace(char c) => char.IsWhiteSpace(c) && c is not ('\u00A0' or '\u202F' or '\u2007');

    private static bool IsIdeographic(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' and not (>= '\u3130' and <= '\u318F') or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
        || char.IsSurrogate(c);

    private static bool IsSoutheastAsian(char c) => c is >= '\u0E00' and <= '\u0EFF';
}
