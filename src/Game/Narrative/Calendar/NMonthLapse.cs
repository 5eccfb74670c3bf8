namespace Encore.Game;

/// <summary>The names of the month numbers, for authors.</summary>
public enum Month
{
    January = 1,
    February,
    March,
    April,
    May,
    June,
    July,
    August,
    September,
    October,
    November,
    December,
}

/// <summary>Certain months. Single ones count from 0, ranges from 1.</summary>
public class NMonthLapse : NListLapse
{
    public override NDateLapseFlags Type => NDateLapseFlags.Month;

    public override bool TimeInRange(DateTime date) =>
        mode == NModifierLapseMode.Range ? IsInRange(date.Month, 12) : lapse.Contains(date.Month - 1);

    public List<int> GetFullLapse() => GetValues(offset: 1);

    /// <summary>0 when there is none.</summary>
    public int GetFirstUpcomingMonth() => GetFullLapse().FirstOrDefault();

    public int GetLastUpcomingMonth() => GetFullLapse().LastOrDefault();
}
