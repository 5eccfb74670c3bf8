namespace Encore.Game;

/// <summary>Asks the game's clock about dates.</summary>
public static class TimeUtils
{
    public static bool TimeHasPassed(DateTime target) => target <= NTimeManager.CurrentTime;

    /// <summary>Negative once the date has passed.</summary>
    public static TimeSpan TimeUntil(DateTime target) => target - NTimeManager.CurrentTime;

    /// <summary>As <see cref="TimeUntil"/>, but zero once the date has passed.</summary>
    internal static TimeSpan TimeLeft(DateTime target) => TimeUntil(target) is { Ticks: > 0 } left ? left : TimeSpan.Zero;
}
