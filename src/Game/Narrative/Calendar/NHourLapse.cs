namespace Encore.Game;

/// <summary>Certain hours of each day, from 0 to 23.</summary>
public class NHourLapse : NListLapse
{
    public override NDateLapseFlags Type => NDateLapseFlags.Hour;

    public override bool TimeInRange(DateTime date) =>
        mode == NModifierLapseMode.Range ? IsInRange(date.Hour, 24) : lapse.Contains(date.Hour);

    public List<int> GetFullLapse() => GetValues();

    /// <summary>0 when there is none.</summary>
    public int GetFirstUpcomingHour() => GetFullLapse().FirstOrDefault();

    public int GetLastUpcomingHour() => GetFullLapse().LastOrDefault();
}
