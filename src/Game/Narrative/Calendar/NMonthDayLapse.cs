/*
 * Tests a date's day against a list or range of month days, and gives the first and last allowed
 * day within a particular month.
 */
namespace Encore.Game;

/// <summary>Certain days of each month, from 1 to 31.</summary>
public class NMonthDayLapse : NListLapse
{
    public override NDateLapseFlags Type => NDateLapseFlags.MonthDay;

    public override bool TimeInRange(DateTime date) =>
        mode == NModifierLapseMode.Range ? IsInRange(date.Day, 31) : lapse.Contains(date.Day);

    public List<int> GetFullLapse() => GetValues();

    public int GetFirstUpcomingDay(int year, int month) => Clamp(GetFullLapse().FirstOrDefault(), year, month);

    public int GetLastUpcomingDay(int year, int month) => Clamp(GetFullLapse().LastOrDefault(), year, month);

    /// <summary>
    /// An empty list or wrapping range arrives as 0 and becomes day 1; 31 in April becomes 30.
    /// </summary>
    private static int Clamp(int day, int year, int month) => Math.Clamp(day, 1, DateTime.DaysInMonth(year, month));
}
