namespace Encore.Game;

/// <summary>The kinds of lapses that a group of a calendar window can combine.</summary>
[Flags]
public enum NDateLapseFlags
{
    Date = 1,
    Month = 2,
    MonthDay = 4,
    WeekDay = 8,
    Hour = 16,
    Event = 32,
}

public enum NModifierLapseMode
{
    /// <summary>The list names each allowed value.</summary>
    Multiple = 0,

    /// <summary>The list holds the first and the last allowed value; the range may wrap.</summary>
    Range = 1,
}

/// <summary>One condition on a date: certain months, days, hours and so on.</summary>
public abstract class NModifierLapse
{
    public NModifierLapseMode mode;

    public abstract NDateLapseFlags Type { get; }

    public NModifierLapseMode Mode => mode;

    public abstract bool TimeInRange(DateTime date);

    /// <summary>Both ends belong to the range. It wraps after <paramref name="total"/> when it ends below its beginning.</summary>
    protected static bool CheckIfIsInRange(int from, int to, int total, int testedValue)
    {
        if (testedValue < from) testedValue += total;
        if (to < from) to += total;
        return from <= testedValue && testedValue <= to;
    }
}
