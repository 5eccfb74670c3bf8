namespace Encore.Game;

internal static class FullHour
{
    /// <summary>From a date to the next full hour of the clock.</summary>
    public static TimeSpan TimeAfter(DateTime date) => TimeSpan.FromTicks(TimeSpan.TicksPerHour - date.Ticks % TimeSpan.TicksPerHour);
}
