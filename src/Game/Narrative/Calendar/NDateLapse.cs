using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A span of days of every year, such as 20 December to 5 January. The years of its two dates do not matter.</summary>
public class NDateLapse : NModifierLapse
{
    public string fromDate = "";
    public string toDate = "";

    public override NDateLapseFlags Type => NDateLapseFlags.Date;

    public string FromDate => fromDate;
    public string ToDate => toDate;

    public void SetLapse(string from, string to) => (fromDate, toDate) = (from, to);

    public override bool TimeInRange(DateTime date) =>
        TryRead(out var from, out var to) && CheckIfIsInRange(DayOfYear(from), DayOfYear(to), 12 * 32, DayOfYear(date));

    /// <summary>Month and day of the first date; 1 January when it cannot be read.</summary>
    public (int Month, int Day) GetFirstUpcomingDate()
    {
        TryRead(out var from, out _);
        return (from.Month, from.Day);
    }

    public (int Month, int Day) GetLastUpcomingDate()
    {
        TryRead(out _, out var to);
        return (to.Month, to.Day);
    }

    /// <summary>From the first date's month to the last one's; none when the span wraps.</summary>
    public List<int> GetFullMonthLapse()
    {
        var (first, last) = (GetFirstUpcomingDate().Month, GetLastUpcomingDate().Month);
        return [.. Enumerable.Range(first, Math.Max(last - first + 1, 0))];
    }

    public List<int> GetFullDayLapse(int month, int daysInMonth)
    {
        var (from, to) = (GetFirstUpcomingDate(), GetLastUpcomingDate());
        var first = month == from.Month ? from.Day : 1;
        var last = month == to.Month && month != from.Month ? to.Day : daysInMonth;
        return [.. Enumerable.Range(first, Math.Max(last - first + 1, 0))];
    }

    // Leap years number the days after February differently; months and days are the same in all.
    private static int DayOfYear(DateTime date) => date.Month * 32 + date.Day;

    private bool TryRead(out DateTime from, out DateTime to)
    {
        to = default;
        var isReadable = DateTime.TryParse(fromDate, SaveCulture.Instance, DateTimeStyles.None, out from)
            && DateTime.TryParse(toDate, SaveCulture.Instance, DateTimeStyles.None, out to);
        if (!isReadable) Log.Error($"A calendar window has unreadable dates: \"{fromDate}\" to \"{toDate}\".");
        return isReadable;
    }
}
