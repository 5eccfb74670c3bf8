using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Reads the words of a macro's line. What cannot be read is a <see cref="FormatException"/> that says why, for the tester.</summary>
public static class ReplayUtils
{
    private const NumberStyles Fraction = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;

    /// <summary>From a pixel of the recording to one of this window. Without a recorded size they are the same.</summary>
    public static Vector2 ConvertToAbsolute(float x, float y, int widthSaved, int heightSaved)
    {
        if (widthSaved == 0 || heightSaved == 0) return new(x, y);
        var point = new Vector2(x / widthSaved, y / heightSaved) * Device.ScreenSize;
        return float.IsFinite(point.X) && float.IsFinite(point.Y) ? point : throw new FormatException("the point is too far away");
    }

    public static Vector2 GetFirstVector2FromFile(IReadOnlyList<string> words, int widthSaved, int heightSaved) => PointAt(words, 1, widthSaved, heightSaved);

    public static Vector2 GetSecondVector2FromFile(IReadOnlyList<string> words, int widthSaved, int heightSaved) => PointAt(words, 3, widthSaved, heightSaved);

    /// <summary>Start and end of the first finger, then of the second.</summary>
    public static Vector2[] GetVector2Pinch(IReadOnlyList<string> words, int widthSaved, int heightSaved) =>
        [.. Enumerable.Range(0, 4).Select(i => PointAt(words, 1 + 2 * i, widthSaved, heightSaved))];

    public static float GetFloatTime(IReadOnlyList<string> words) => NumberAt(words, 1);

    internal static string KeywordOf(string line) => line.Split(' ', 2)[0].TrimStart();

    internal static int IntegerAt(IReadOnlyList<string> words, int place) =>
        int.TryParse(WordAt(words, place), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"\"{words[place]}\" is no whole number");

    private static Vector2 PointAt(IReadOnlyList<string> words, int place, int widthSaved, int heightSaved) =>
        ConvertToAbsolute(NumberAt(words, place), NumberAt(words, place + 1), widthSaved, heightSaved);

    private static float NumberAt(IReadOnlyList<string> words, int place) =>
        float.TryParse(WordAt(words, place).Replace(',', '.'), Fraction, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number
            : throw new FormatException($"\"{words[place]}\" is no number");

    private static string WordAt(IReadOnlyList<string> words, int place) => place < words.Count ? words[place] : throw new FormatException("a number is missing");
}
