using System.Globalization;

namespace Encore.Game;

/// <summary>Remaining times as a clock shows them.</summary>
internal static class Countdown
{
    /// <summary>For less than a day. Hours show while there are some.</summary>
    public static string Of(TimeSpan left) => left.ToString(left.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Days while there are some, then always with hours; those of the last full day count on.</summary>
    public static string OfDays(TimeSpan left) => left.Days > 1
        ? Localization.GetFormat("Days_Left", left.Days)
        : string.Create(CultureInfo.InvariantCulture, $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}");
}
