using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps count of daily gifts, and of the day on which the next one is due.</summary>
public abstract class GiftDays(string days, string today, string nextDay) : Component
{
    /// <summary>More than anybody can live to see. Only a damaged save speaks of more.</summary>
    private const int MostDays = 100_000;

    public string daysRewardedKey = days, wasRewardedTodayKey = today, NextDayRewardKey = nextDay;

    /// <summary>Gifts so far.</summary>
    public int DaysClaimed
    {
        get => Math.Clamp(SaveManager.GetPersistentVariable(daysRewardedKey, 0), 0, MostDays);
        set => SaveManager.SetPersistentVariable(daysRewardedKey, value);
    }

    public virtual bool WasRewardedToday
    {
        get => SaveManager.GetPersistentVariable(wasRewardedTodayKey, false);
        set => SaveManager.SetPersistentVariable(wasRewardedTodayKey, value);
    }

    /// <summary>The first day of the next gift.</summary>
    public DateTime NextDayReward
    {
        get => SavedDate.Read(NextDayRewardKey, TimeSpan.FromDays(1));
        set => SaveManager.SetPersistentVariable(NextDayRewardKey, value);
    }

    protected static DateTime Tomorrow => NTimeManager.Today.AddDays(1);

    /// <summary>Today's gift was taken.</summary>
    public void Rewarded() => Rewarded(NTimeManager.Today);

    /// <summary>The gift of a day was taken.</summary>
    internal virtual void Rewarded(DateTime day)
    {
        Log.Info("Rewarded");
        // A gift that lay on the screen over midnight is not today's.
        WasRewardedToday = day >= NTimeManager.Today;
        DaysClaimed++;
        NextDayReward = day.AddDays(1);
    }
}
