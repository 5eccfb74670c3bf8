namespace Encore.Game;

/// <summary>A cycle of days: first some that are out, then some that are in, over and over since 1 January of year 1.</summary>
public class NDaysEventLapse : NModifierLapse
{
    public int waitDays = 1;
    public int showDays = 1;

    public override NDateLapseFlags Type => NDateLapseFlags.Event;

    public int WaitDays => waitDays;
    public int ShowDays => showDays;

    public override bool TimeInRange(DateTime date)
    {
        var days = (date - DateTime.MinValue).Days;
        var period = waitDays + showDays;
        return (period == 0 ? days : days % period) >= waitDays;
    }
}
