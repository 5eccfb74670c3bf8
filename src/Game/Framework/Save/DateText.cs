using System.Globalization;

namespace Encore.Game;

/// <summary>Dates inside saved records.</summary>
internal static class DateText
{
    public static string Write(DateTime date) => date.ToString("O", SaveCulture.Instance);

    /// <summary>What cannot be read was long ago.</summary>
    public static DateTime Read(string? text) =>
        DateTime.TryParse(text, SaveCulture.Instance, DateTimeStyles.RoundtripKind, out var date) ? date : DateTime.MinValue;
}
