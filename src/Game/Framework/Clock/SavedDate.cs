namespace Encore.Game;

/// <summary>
/// The rule for saved dates that something waits for: none lies further ahead than its own period. One that does was saved while
/// the clock was ahead, and everything would stand still until the clock gets there again. It moves to the end of a period that
/// began when the clock went back.
/// </summary>
public static class SavedDate
{
    /// <summary>Reads a variable, and corrects it where it is saved.</summary>
    public static DateTime Read(string variable, TimeSpan period)
    {
        var date = SaveManager.GetPersistentVariable(variable, DateTime.MinValue);
        if (Correct(ref date, period)) SaveManager.SetPersistentVariable(variable, date);
        return date;
    }

    /// <summary>Whether the date had to move. The caller saves it then.</summary>
    public static bool Correct(ref DateTime date, TimeSpan period) => Correct(ref date, period, NTimeManager.CurrentTime);

    /// <param name="date">A date that was saved by any clock.</param>
    /// <param name="period">How far ahead it can lie.</param>
    /// <param name="now">What the same clock shows.</param>
    public static bool Correct(ref DateTime date, TimeSpan period, DateTime now)
    {
        var excess = date - now - period;
        if (excess <= TimeSpan.Zero) return false;
        date -= excess + ClockWatch.SinceSetBack;
        return true;
    }

    /// <summary>A stay whose start is saved too cannot start only later. It begins anew then, as long as before.</summary>
    public static bool CorrectStay(ref DateTime start, ref DateTime end, DateTime now)
    {
        var begun = start;
        if (!Correct(ref begun, TimeSpan.Zero, now)) return false;
        // One that was broken off ended long ago.
        if (end > start) end += begun - start;
        start = begun;
        return true;
    }
}
