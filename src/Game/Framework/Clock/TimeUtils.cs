using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks the game's clock about dates.</summary>
public static class TimeUtils
{
    public static bool TimeHasPassed(DateTime target) => target <= NTimeManager.CurrentTime;

    /// <summary>Negative once the date has passed.</summary>
    public static TimeSpan TimeUntil(DateTime target) => target - NTimeManager.CurrentTime;

    /// <summary>As <see cref="TimeUntil"/>, but zero once the date has passed.</summary>
    internal static TimeSpan TimeLeft(DateTime target) => TimeUntil(target) is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    /// <summary>By how many minutes the clock is ahead of universal time. It is saved beside a date that another computer may read.</summary>
    internal static string ClockOffset => ValueText.Write((int)Device.UtcOffset.TotalMinutes);

    /// <summary>Carries a date over from a clock of that offset. Without one, as in saves of earlier versions, and without a date, it stays as it is.</summary>
    internal static DateTime OnThisClock(DateTime date, string? offset) =>
        date.Year is > 1 and < 9999 && int.TryParse(offset, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var minutes) && Math.Abs((long)minutes) < 24 * 60
            ? Device.ToLocal(date.AddMinutes(-minutes)) : date;
}
