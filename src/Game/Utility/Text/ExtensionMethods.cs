using System.Globalization;
using System.Text;

namespace Encore.Game;

// Turns names as code writes them into names as people read them, and back.
public static partial class ExtensionMethods
{
    private static CultureInfo Culture => CultureInfo.CurrentCulture;

    /// <summary>"HelloWorld" becomes "Hello World"; an empty text has no answer.</summary>
    public static string? SplitByCapital(this string text)
    {
        if (text.Length == 0) return null;
        var result = new StringBuilder(text.Length + 4).Append(text[0]);
        foreach (var c in text.AsSpan(1))
        {
            if (char.IsUpper(c)) result.Append(' ');
            result.Append(c);
        }
        return result.ToString();
    }

    /// <summary>"stage2Boss" becomes "Stage 2 Boss".</summary>
    public static string ToTitleCase(this string text)
    {
        if (text.Length == 0) return "";
        var result = new StringBuilder(text.Length + 4).Append(char.ToUpper(text[0], Culture));
        for (var i = 1; i < text.Length; i++)
        {
            var c = text[i];
            var next = text[Math.Min(i + 1, text.Length - 1)];
            result.Append(c);
            if (char.IsDigit(c) && char.IsUpper(next) || char.IsLower(c) && (char.IsUpper(next) || char.IsDigit(next))) result.Append(' ');
        }
        return result.ToString();
    }

    public static string ToCamelCase(this string text) => text.Length == 0 ? "" : char.ToLower(text[0], Culture) + text[1..];

    /// <summary>As <see cref="ToTitleCase"/> in small letters, with one more space before each digit.</summary>
    public static string ToTitleLowerCase(this string text)
    {
        var result = new StringBuilder();
        foreach (var c in text.ToTitleCase())
        {
            if (char.IsDigit(c)) result.Append(' ');
            result.Append(char.ToLower(c, Culture));
        }
        return result.ToString();
    }

    /// <summary>"hello big world" becomes "HelloBigWorld".</summary>
    public static string ToPascalCase(this string text)
    {
        if (text.Length == 0) return "";
        var result = new StringBuilder(text.Length).Append(char.ToUpper(text[0], Culture));
        for (var i = 1; i < text.Length; i++)
        {
            if (text[i - 1] == ' ') result.Append(char.ToUpper(text[i], Culture));
            else if (text[i] != ' ') result.Append(text[i]);
        }
        return result.ToString();
    }
}
