namespace Encore.Game;

/// <summary>What a lapse counts.</summary>
public enum Modifier
{
    none = -1,

    /// <summary>0 to 23.</summary>
    hour = 0,

    /// <summary>Of the week, from Sunday, 0, to Saturday.</summary>
    day = 1,

    /// <summary>Of the year, as leap years count: March 1 is always 61.</summary>
    date = 2,
    year = 3,
}

/// <summary>A range of hours, days or years, both ends included. All but years may go round: from 22 to 2 o'clock.</summary>
public class NewGenericTimeInfo
{
    private const int LeapDay = 60;

    public int fromLapse, toLapse = 1;
    public Modifier lapseType;

    // Nothing reads these.
    public bool isDateTIme;
    public long startDate, endDate;

    public NewGenericTimeInfo()
    {
    }

    public NewGenericTimeInfo(Modifier kind)
    {
        lapseType = kind;
        if (kind == Modifier.year) fromLapse = toLapse = NTimeManager.CurrentTime.Year;
    }

    public NewGenericTimeInfo(Modifier kind, int from, int to) => (lapseType, fromLapse, toLapse) = (kind, from, to);

    public Modifier LapseType => lapseType;
    public int FromLapse => fromLapse;
    public int ToLapse => toLapse;

    /// <param name="date">The date in question.</param>
    /// <param name="distance">How many hours, days or years the range goes on. It means nothing where the answer is no.</param>
    public bool Evaluate(DateTime date, out int distance)
    {
        switch (lapseType)
        {
            case Modifier.hour: return circularRange(fromLapse, toLapse, 24, date.Hour, out distance);
            case Modifier.day: return circularRange(fromLapse, toLapse, 7, (int)date.DayOfWeek, out distance);
            case Modifier.date:
                var isAfterMissingDay = !DateTime.IsLeapYear(date.Year) && date.DayOfYear >= LeapDay;
                return circularRange(fromLapse, toLapse, 366, date.DayOfYear + (isAfterMissingDay ? 1 : 0), out distance);
            case Modifier.year:
                // Only in its last year does the range have an end in sight.
                var holds = fromLapse <= date.Year && date.Year <= toLapse;
                distance = date.Year - (holds ? toLapse : fromLapse);
                return holds;
            default:
                distance = 0;
                return false;
        }
    }

    public static bool circularRange(int first, int last, int elements, int value, out int distance)
    {
        if (last < first) last += elements;
        if (value < first) value += elements;
        var holds = first <= value && value <= last;
        distance = (holds ? last : first) - value;
        return holds;
    }
}
