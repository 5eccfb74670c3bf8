namespace Encore.Game;

/// <summary>
/// Notices that the game's clock has gone back: at the end of summer time, after a flight, when a wrong one was put right, or with a
/// save from another computer. The latest moment that it has shown is kept here, and goes into the save with each write.
/// </summary>
internal static class ClockWatch
{
    private static DateTime? latest;

    /// <summary>How long ago the clock last went back; zero if it never did.</summary>
    public static TimeSpan SinceSetBack
    {
        get
        {
            Look();
            var setBack = Get(SaveVariables.ClockSetBack);
            return setBack == DateTime.MinValue ? TimeSpan.Zero : latest!.Value - setBack;
        }
    }

    /// <summary>Runs in each frame, so that no moment is missed after which the clock may go back.</summary>
    public static void Look()
    {
        var now = NTimeManager.CurrentTime;
        if (now < (latest ??= Kept())) SaveManager.SetPersistentVariable(SaveVariables.ClockSetBack, now);
        latest = now;
    }

    /// <summary>Before the save is written.</summary>
    public static void Keep()
    {
        if (latest is { } moment) SaveManager.SetPersistentVariable(SaveVariables.LatestTime, moment);
    }

    /// <summary>Before another save is read: its dates were set by its own clock.</summary>
    public static void Forget() => latest = null;

    /// <summary>The player may have left after the last frame, and earlier versions kept only the two other moments.</summary>
    private static DateTime Kept() =>
        new[] { SaveVariables.LatestTime, SaveVariables.TimeOfExit, SaveVariables.ClockSetBack }.Max(Get);

    private static DateTime Get(string variable) => SaveManager.GetPersistentVariable(variable, DateTime.MinValue);
}
