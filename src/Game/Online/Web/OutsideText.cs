using Encore.Engine;

namespace Encore.Game;

/// <summary>Texts that come from servers and files.</summary>
public static class OutsideText
{
    /// <summary>Fit to be shown: one line of at most that many characters, with neither tags nor a key.</summary>
    public static string Plain(string? text, int longest = 80) => TextTags.Escape(Line(text, longest));

    /// <summary>The same for a text field, which knows no tags.</summary>
    public static string Line(string? text, int longest = 80)
    {
        text ??= "";
        if (text.Length > longest) text = text[..(char.IsLowSurrogate(text[longest - 1]) ? longest - 2 : longest - 1)] + "…";
        return string.Concat(text.Select(static letter => char.IsControl(letter) ? ' ' : letter));
    }
}
