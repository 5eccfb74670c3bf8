namespace Encore.Game;

/// <summary>
/// The rule for saved dates that something waits for: none lies further ahead than its own period. One that does was saved while
/// the clock was ahead, and everything would stand still until the clock gets there again. It moves to the end of a period that
/// began when the clock was put right.
/// </summary>
public static class SavedDate
{
    /// <summary>Reads a variable, and corrects it where it is saved.</summary>
    public static DateTime Read(string variable, TimeSpan period)
    {
        var date = Get(variable);
        if (Correct(ref date, period)) SaveManager.SetPersistentVariable(variable, date);
        return date;
    }

    /// <summary>Whether the date had to move. The caller saves it then.</summary>
    public static bool Correct(ref DateTime date, TimeSpan period)
    {
        var excess = Excess(TimeUtils.TimeUntil(date), period);
        date -= excess;
        return excess > TimeSpan.Zero;
    }

    /// <summary>By how much a date must come nearer. Of a stay whose start is saved too, ask for the start, which may not lie ahead at all, and move both dates.</summary>
    /// <param name="left">The time until the date, by the clock by which it was saved.</param>
    public static TimeSpan Excess(TimeSpan left, TimeSpan period) =>
        left > period ? left - period + TimeSinceSetBack(NTimeManager.CurrentTime) : TimeSpan.Zero;

    /// <summary>
    /// How long ago the clock went back. It did so just now if the player left at a later time than this; each start and each return to
    /// the window asks, so the moment is not missed.
    /// </summary>
    private static TimeSpan TimeSinceSetBack(DateTime now)
    {
        var since = Get(SaveVariables.ClockSetBack);
        if (since != DateTime.MinValue && Get(SaveVariables.TimeOfExit) <= now) return now - since;
        SaveManager.SetPersistentVariable(SaveVariables.ClockSetBack, now);
        SaveManager.SetPersistentVariable(SaveVariables.TimeOfExit, now);
        return TimeSpan.Zero;
    }

    private static DateTime Get(string variable) => SaveManager.GetPersistentVariable(variable, DateTime.MinValue);
}
