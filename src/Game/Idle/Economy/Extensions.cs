using System.Globalization;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How the hall writes its big numbers and its times, and what levels cost.</summary>
public static class Extensions
{
    /// <summary>The names are texts, one after the other from a million on; where a language has no more, letters count on.</summary>
    private const string LongNames = "Hall_BigNumbers", ShortNames = "Hall_BigNumbersShort";

    /// <summary>How many zeros lie between two names. With "4" the names begin at ten thousand.</summary>
    private const string ZerosBetweenNames = "Hall_BigNumbersZeros";

    /// <summary>How many thousands are multiplied in the last number that has a name ("Millinillion") or letters ("CZ").</summary>
    private const int LastName = 70, LastCode = 82;

    /// <summary>"999,999", then "1.23 Million" or "1.23 M". A language that counts in ten thousands always writes "123万".</summary>
    /// <param name="hasPadding">Always two decimals.</param>
    /// <param name="changeSize">The size of the long name; 0 leaves it as it is.</param>
    public static string NumberToNotation(double value, bool hasPadding = false, bool isShortNotation = false, bool needsLineBreak = false, int changeSize = 0)
    {
        if (!double.IsFinite(value) || value < 1e6) return Numbers.Grouped(value);
        if (Localization.Get(ZerosBetweenNames) == "4") return InMyriads(value, isShortNotation ? ShortNames : LongNames);
        var thousands = (int)Math.Floor(Math.Log10(value)) / 3;
        var head = Head();
        if (head.StartsWith("1000", StringComparison.Ordinal))
        {
            // 999.996 million are rounded to a billion.
            thousands++;
            head = Head();
        }
        if (thousands > (isShortNotation ? LastCode : LastName)) return $"{head} 10^{3 * thousands}";
        var name = NameOf(thousands, isShortNotation ? ShortNames : LongNames);
        if (changeSize != 0 && !isShortNotation) name = $"<size={changeSize}>{name}</size>";
        return needsLineBreak ? $"{head} \n{name}" : $"{head} {name}";

        string Head() => Numbers.Format(value / Math.Pow(10, 3 * thousands), hasPadding ? "##0.00" : "##0.##");
    }

    public static string NumberToNotation(float value, bool hasPadding, bool isShortNotation, bool needsLineBreak) =>
        NumberToNotation(value, hasPadding, isShortNotation, needsLineBreak, 0);

    /// <summary>" 45s", "4.5s", " 2m", "1H 30m".</summary>
    public static string SecondsToTimeString(float value, bool showMilliseconds)
    {
        var time = TimeSpan.FromMilliseconds(Math.Round(value * 1000d));
        var hours = time.Hours > 0 ? Numbers.Plain(time.Hours) + Localization.Get("Hall_ShortHours") : "";
        if (time.Minutes > 0) return $"{hours} {time.Minutes}{Localization.Get("General_ShortMinutes")}";
        var unit = Localization.Get("General_ShortSeconds");
        if (!showMilliseconds || time.Milliseconds <= 0) return $"{hours} {time.Seconds}{unit}";
        return Numbers.Format(time.Seconds + Math.Round(time.Milliseconds / 100d) / 10, "0.0") + unit;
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
        if (int.TryParse(string.Concat(input.Where(char.IsAsciiDigit)), NumberStyles.None, CultureInfo.InvariantCulture, out var number)) return number;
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

    /// <summary>With three or four digits: "123万", "1.23億", "12.3億".</summary>
    private static string InMyriads(double value, string names)
    {
        var words = Localization.Get(names).Split(' ');
        var myriads = (int)Math.Floor(Math.Log10(value)) / 4;
        var head = Head();
        if (head == "10000")
        {
            myriads++;
            head = Head();
        }
        return myriads <= words.Length ? head + words[myriads - 1] : $"{head} 10^{4 * myriads}";

        string Head()
        {
            var share = value / Math.Pow(10, 4 * myriads);
            return Numbers.Format(share, share < 10 ? "0.##" : share < 100 ? "0.#" : "0");
        }
    }

    private static string NameOf(int thousands, string names)
    {
        var words = Localization.Get(names).Split(' ');
        return thousands - 2 < words.Length ? words[thousands - 2] : $"{(char)('A' + (thousands - 5) / 26)}{(char)('A' + (thousands - 5) % 26)}";
    }
}
