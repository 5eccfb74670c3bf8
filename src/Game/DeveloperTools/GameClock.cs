namespace Encore.Game;

/// <summary>How the developer tools move the game's clock.</summary>
public static class GameClock
{
    /// <summary>Years at both ends of the calendar that are kept free for the deadlines which the game adds to its clock.</summary>
    private const int SpareYears = 100;

    /// <summary>Replaces the clock's offset. False, and nothing changes, for one with which the clock would leave the calendar.</summary>
    public static bool TryShift(long hours)
    {
        var from = NTimeManager.SnapShotTime == DateTime.MinValue ? RirazoDevi.Now : NTimeManager.SnapShotTime;
        var (earliest, latest) = (DateTime.MinValue.AddYears(SpareYears), DateTime.MaxValue.AddYears(-SpareYears));
        if (hours != 0 && (hours < (earliest - from).TotalHours || hours > (latest - from).TotalHours)) return false;
        NTimeManager.OverwriteCurrentTime(TimeSpan.FromTicks(hours * TimeSpan.TicksPerHour));
        return true;
    }
}
