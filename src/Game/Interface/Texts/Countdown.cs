using System.Globalization;

namespace Encore.Game;

/// <summary>Remaining times as a clock shows them.</summary>
internal static class Countdown
{
    /// <summary>For less than a day: "09:05", or "01:02:03" from an hour on.</summary>
    public static string Of(TimeSpan left) => (left < TimeSpan.Zero ? TimeSpan.Zero : left).ToString(left.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Days while there are some, then always with hours; those of the last full day count on.</summary>
    public static string OfDays(TimeSpan left) => left.Days > 1
        ? Localization.GetFormat("Days_Left", left.Days)
        : string.Create(CultureInfo.InvariantCulture, $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}");
}
