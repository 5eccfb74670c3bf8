using System.Globalization;
using System.Text;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Finds letters that the built-in font lacks, which would look different on each machine.</summary>
public class CheckRichTextFont : Component
{
    public List<string> missingCharsCN = [], missingCharsJP = [], missingCharsKO = [], missingCharsORG = [], missingCharsRU = [], missingCharsTH = [], missingCharsVT = [];

    /// <summary>Each once, in the order in which they come. Line breaks and other marks without a shape need no letter.</summary>
    public static List<string> FindMissingChars(string chars, FontWeight font) =>
    [
        .. from letter in chars.EnumerateRunes().Distinct()
           where Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format) && !Fonts.HasBuiltIn(letter.Value, font)
           select letter.ToString(),
    ];

    protected override void OnStart()
    {
        (string Label, List<string> Missing)[] scripts =
        [
            ("China: ", missingCharsCN), ("Japan: ", missingCharsJP), ("Korean: ", missingCharsKO), ("Original: ", missingCharsORG),
            ("Russian: ", missingCharsRU), ("Thai: ", missingCharsTH), ("Vietnamese: ", missingCharsVT),
        ];
        foreach (var (label, missing) in scripts)
        {
            missing.Clear();
            Log.Info(label);
        }
    }
}
