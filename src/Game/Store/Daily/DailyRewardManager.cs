using Encore.Engine;

namespace Encore.Game;

/// <summary>The older count of gifts, which shows nothing and lets a day pass between two. The academy has <see cref="DailyRewardsManager"/>.</summary>
public class DailyRewardManager() : GiftDays(SaveVariables.OlderDaysRewarded, SaveVariables.OlderRewardedToday, SaveVariables.OlderNextRewardDay)
{
    public override bool WasRewardedToday
    {
        get
        {
            CheckDay();
            return base.WasRewardedToday;
        }
    }

    protected override void OnEnable()
    {
        Log.Info("Load daily rewards");
        CheckDay();
    }

    private void CheckDay()
    {
        if (NextDayReward.Date == DateTime.MinValue) NextDayReward = Tomorrow;
        if (DaysClaimed == 0 || NTimeManager.Today > NextDayReward.Date) base.WasRewardedToday = false;
    }
}
