using System.Globalization;

namespace Encore.Game;

/// <summary>Numbers as screens show them, with the signs of the player's language.</summary>
internal static class Numbers
{
    /// <summary>Without any signs: "12500".</summary>
    public static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads digits with an optional sign.</summary>
    public static bool TryWhole(string? text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    /// <summary>"12,500".</summary>
    public static string Grouped(double number) => Format(number, "#,0");

    /// <summary>"35%", "11.2%".</summary>
    public static string Percent(double number) => Localization.GetFormat("General_Percent", Format(number, "0.##"));

    /// <param name="form">Such as "0.00", whatever the signs are.</param>
    public static string Format(double number, string form) => number.ToString(form, Localization.Instance.Culture);

    /// <summary>"3/8".</summary>
    public static string OutOf(int number, int all) => string.Create(CultureInfo.InvariantCulture, $"{number}/{all}");
}
