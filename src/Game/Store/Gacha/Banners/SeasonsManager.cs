using Encore.Engine;

namespace Encore.Game;

/// <summary>Knows the month and the banners that come with it.</summary>
public class SeasonsManager : Component
{
    public string seasonCountVar = SaveVariables.SeasonPulls;

    /// <summary>January is the first.</summary>
    public List<MonthlyIAP> decoPackCalendar = Assets.Find<SeasonCalendar>("Gachas/Seasons")?.months ?? [];

    /// <summary>0 for January.</summary>
    public int currentMonth;
    private bool isSeason;
    private int lastSeenMonth;

    /// <summary>One month.</summary>
    public sealed class MonthlyIAP
    {
        public string name = "";
        public List<GachaData> decoPacks = [];

        public IReadOnlyList<GachaData> DecoPacks => decoPacks;
    }

    public IReadOnlyList<MonthlyIAP> DecoPackCalendar => decoPackCalendar;

    /// <summary>Stays set once a month with banners has been seen.</summary>
    public bool IsSeason => isSeason;

    /// <summary>Pulls from banners of the season.</summary>
    public int SeasonCount
    {
        get => SaveManager.GetPersistentVariable(seasonCountVar, 0);
        set => SaveManager.SetPersistentVariable(seasonCountVar, value);
    }

    protected override void OnStart() => FollowCalendar();

    /// <summary>The game may stay open over the end of a month.</summary>
    public void FollowCalendar()
    {
        var month = NTimeManager.Today.Month;
        if (month == lastSeenMonth) return;
        lastSeenMonth = month;
        SetCurrentMonth(month - 1);
    }

    /// <summary>A number that is no month changes nothing.</summary>
    public void SetCurrentMonth(int value)
    {
        if (value is >= 0 and < 12) currentMonth = value;
        isSeason |= decoPackCalendar.ElementAtOrDefault(currentMonth) is { decoPacks.Count: > 0 };
        Log.Info($"Is season {isSeason} current season {currentMonth}");
    }
}

/// <summary>The banners of each month.</summary>
public sealed class SeasonCalendar : DataAsset
{
    public List<SeasonsManager.MonthlyIAP> months = [];
}
