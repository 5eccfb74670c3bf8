using System.Globalization;

namespace Encore.Game;

/// <summary>Whole numbers as screens show them.</summary>
internal static class Numbers
{
    public static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads digits with an optional sign.</summary>
    public static bool TryWhole(string? text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>"12,500".</summary>
    public static string Grouped(double number) => number.ToString("###,##0", CultureInfo.InvariantCulture);

    /// <summary>"35%", as the player's language writes it.</summary>
    public static string Percent(int number) => Localization.GetFormat("General_Percent", number);

    /// <summary>"3/8".</summary>
    public static string OutOf(int number, int all) => string.Create(CultureInfo.InvariantCulture, $"{number}/{all}");
}
