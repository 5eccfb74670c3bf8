using Encore.Engine;

namespace Encore.Game;

/// <summary>The saved list of capped placements whose videos were watched to the end, on one day of the game's clock.</summary>
public sealed class VideosOfToday
{
    public int day;
    public List<string> watched = [];

    public static int Count(string placement) => Read().watched.Count(name => name == placement);

    public static void Add(string placement)
    {
        var today = Read();
        today.watched.Add(placement);
        Keep(today);
    }

    /// <summary>For one that brought nothing.</summary>
    public static void TakeBack(string placement)
    {
        var today = Read();
        if (today.watched.Remove(placement)) Keep(today);
    }

    private static void Keep(VideosOfToday today) => SaveManager.SetPersistentVariable(SaveVariables.VideosOfToday, PlainRecord.Write(today));

    private static VideosOfToday Read()
    {
        var today = DateOnly.FromDateTime(NTimeManager.CurrentTime).DayNumber;
        var kept = KeptRecord.Read<VideosOfToday>(SaveVariables.VideosOfToday);
        return kept.day == today ? kept : new VideosOfToday { day = today };
    }
}
