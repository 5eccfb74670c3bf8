using System.Globalization;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How the hall writes its big numbers and its times, and what levels cost.</summary>
public static class Extensions
{
    /// <summary>"CZ".</summary>
    private const int LastCode = 82;

    /// <summary>Entry k names 10^(3k).</summary>
    private static readonly string[] LongNames =
    [
        "", "", "Million", "Billion", "Trillion", "Quadrillion", "Quintillion", "Sextillion", "Septillion", "Octillion",
        "Nonillion", "Decillion", "Undecillion", "Duodecillion", "Tredecillion", "Quattuordecillio", "Quinquadecillion",
        "Sedecillion", "Septendecillion", "Octodecillion", "Novendecillion", "Vigintillion", "Unvigintillion", "Duovigintillion",
        "Tresvigintillion", "Quattuorvigintillion", "Quinquavigintillion", "Sesvigintillion", "Septemvigintillion",
        "Octovigintillion", "Novemvigintillion", "Trigintillion", "Untrigintillion", "Duotrigintillion", "Trestrigintillion",
        "Quattuortrigintillion", "Quinquatrigintillion", "Sestrigintillion", "Septentrigintillion", "Octotrigintillion",
        "Noventrigintillion", "Quadragintillion", "Quinquagintillion", "Sexagintillion", "Septuagintillion", "Octogintillion",
        "Nonagintillion", "Centillion", "Uncentillion", "Duocentillion", "Trescentillion", "Decicentillion", "Undecicentillion",
        "Viginticentillion", "Unviginticentillion", "Trigintacentillion", "Quadragintacentillion", "Quinquagintacentillion",
        "Sexagintacentillion", "Septuagintacentillion", "Octogintacentillion", "Nonagintacentillion", "Ducentillion",
        "Trecentillion", "Quadringentillion", "Quingentillion", "Sescentillion", "Septingentillion", "Octingentillion",
        "Nongentillion", "Millinillion",
    ];

    private static CultureInfo Culture => CultureInfo.InvariantCulture;

    /// <summary>"999,999", then "1.23 Million" or "1.23 M".</summary>
    /// <param name="hasPadding">Always two decimals.</param>
    /// <param name="changeSize">The size of the long name; 0 leaves it as it is.</param>
    public static string NumberToNotation(double value, bool hasPadding = false, bool isShortNotation = false, bool needsLineBreak = false, int changeSize = 0)
    {
        if (!double.IsFinite(value) || value < 1e6) return Numbers.Grouped(value);
        var thousands = (int)Math.Floor(Math.Log10(value)) / 3;
        var head = Head();
        if (head.StartsWith("1000", StringComparison.Ordinal))
        {
            // 999.996 million are rounded to a billion.
            thousands++;
            head = Head();
        }
        if (thousands > (isShortNotation ? LastCode : LongNames.Length - 1)) return $"{head} 10^{3 * thousands}";
        var name = isShortNotation ? ShortCode(thousands)
            : changeSize == 0 ? LongNames[thousands]
            : $"<size={changeSize}>{LongNames[thousands]}</size>";
        return needsLineBreak ? $"{head} \n{name}" : $"{head} {name}";

        string Head() => (value / Math.Pow(10, 3 * thousands)).ToString(hasPadding ? "##0.00" : "##0.##", Culture);
    }

    public static string NumberToNotation(float value, bool hasPadding, bool isShortNotation, bool needsLineBreak) =>
        NumberToNotation(value, hasPadding, isShortNotation, needsLineBreak, 0);

    /// <summary>" 45s", "4.5s", " 2m", "1H 30m".</summary>
    public static string SecondsToTimeString(float value, bool showMilliseconds)
    {
        var time = TimeSpan.FromMilliseconds(Math.Round(value * 1000d));
        var hours = time.Hours > 0 ? $"{time.Hours}H" : "";
        if (time.Minutes > 0) return $"{hours} {time.Minutes}m";
        if (!showMilliseconds || time.Milliseconds <= 0) return $"{hours} {time.Seconds}s";
        var tenths = time.Seconds * 10 + (int)Math.Round(time.Milliseconds / 100d);
        return $"{tenths / 10}.{tenths % 10}s";
    }

    /// <summary>"00:07", "02:05", "01:02:05".</summary>
    public static string SecondsTo2PointsTimeString(float value, bool showTwoPoints)
    {
        var seconds = Math.Max((int)value, 0);
        var gap = showTwoPoints || seconds < 60 ? ':' : ' ';
        var minutes = $"{seconds % 3600 / 60:00}{gap}{seconds % 60:00}";
        return seconds < 3600 ? minutes : $"{seconds / 3600:00}{gap}{minutes}";
    }

    /// <summary>The digits of a text as a whole number, or 0.</summary>
    public static double ParseNumber(string input)
    {
        if (int.TryParse(string.Concat(input.Where(char.IsAsciiDigit)), NumberStyles.None, Culture, out var number)) return number;
        Log.Error("Failed to parse number: " + input);
        return 0;
    }

    /// <summary>The price of the next level for whoever has so many.</summary>
    public static double GetCostUnit(double totalBusiness, float startingPrice, float coefficient) => Math.Pow(coefficient, totalBusiness) * startingPrice;

    /// <summary>The price of several levels at once.</summary>
    public static double GetTotalCost(double totalBusiness, double totalBusinessToBuy, float coefficient, float startingPrice)
    {
        var units = coefficient == 1 ? totalBusinessToBuy : (1 - Math.Pow(coefficient, totalBusinessToBuy)) / (1d - coefficient);
        return Math.Ceiling(GetCostUnit(totalBusiness, startingPrice, coefficient) * units);
    }

    public static double Lerp(double a, double b, double t) => (b - a) * t + a;

    private static string ShortCode(int thousands) => thousands switch
    {
        2 => "M",
        3 => "B",
        4 => "T",
        _ => $"{(char)('A' + (thousands - 5) / 26)}{(char)('A' + (thousands - 5) % 26)}",
    };
}
