/*
 * Tests a date against the lapses of one group, joined by a logical and. TimeInRange sends each
 * lapse through Holds, which asks it only when the flag named by its own Type is set in
 * lapseFlags. The search for opening and closing dates in the same class reads these flags too.
 */
namespace Encore.Game;

/// <summary>Lapses that must hold together. Only the flagged ones take part; with none the group holds every date.</summary>
public partial class NDateModifierGroup
{
    public NDateLapseFlags lapseFlags;
    public NMonthLapse internalMonth = new();
    public NMonthDayLapse internalMonthDay = new();
    public NDateLapse internalDate = new();
    public NWeekDayLapse internalWeekDay = new();
    public NHourLapse internalHour = new();
    public NDaysEventLapse internalDaysEvent = new();

    public NDateLapseFlags LapseFlags => lapseFlags;
    public NMonthLapse InternalMonth => internalMonth;
    public NMonthDayLapse InternalMonthDay => internalMonthDay;
    public NDateLapse InternalDate => internalDate;
    public NWeekDayLapse InternalWeekDay => internalWeekDay;
    public NHourLapse InternalHour => internalHour;
    public NDaysEventLapse InternalDaysEvent => internalDaysEvent;

    public void SetLapseFlags(NDateLapseFlags flags) => lapseFlags = flags;

    public bool TimeInRange(DateTime date) =>
        Holds(internalMonth, date) && Holds(internalMonthDay, date) && Holds(internalDate, date)
        && Holds(internalWeekDay, date) && Holds(internalHour, date) && Holds(internalDaysEvent, date);

    private bool Holds(NModifierLapse lapse, DateTime date) => !Has(lapse.Type) || lapse.TimeInRange(date);

    /// <summary>
    /// With Month and Hour set, 2 + 16 = 18: 18 &amp; 16 is 16, so Hour counts; 18 &amp; 1 is 0, so
    /// Date does not.
    /// </summary>
    private bool Has(NDateLapseFlags flag) => (lapseFlags & flag) != 0;
}
