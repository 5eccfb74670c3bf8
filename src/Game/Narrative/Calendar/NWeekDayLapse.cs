namespace Encore.Game;

public enum WeekDay
{
    Monday = 1,
    Tuesday,
    Wednesday,
    Thursday,
    Friday,
    Saturday,
    Sunday,
}

/// <summary>Certain days of the week. Single ones count from 0 for Monday, ranges are written in <see cref="WeekDay"/> numbers.</summary>
public class NWeekDayLapse : NListLapse
{
    public override NDateLapseFlags Type => NDateLapseFlags.WeekDay;

    public override bool TimeInRange(DateTime date)
    {
        var day = (int)date.DayOfWeek;
        return mode == NModifierLapseMode.Range ? IsInRange(day, 7) : lapse.Contains(day == 0 ? 6 : day - 1);
    }

    public List<WeekDay> GetFullLapse() => [.. GetValues(offset: 1).Select(v => (WeekDay)v)];

    /// <summary>0 when there is none.</summary>
    public WeekDay GetLastUpcomingWeekDay(int year, int month) => GetFullLapse().LastOrDefault();

    public static WeekDay WeekDayOf(DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? WeekDay.Sunday : (WeekDay)date.DayOfWeek;
}
