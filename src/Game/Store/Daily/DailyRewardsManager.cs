using Encore.Engine;

namespace Encore.Game;

/// <summary>Brings one gift a day. Days that the player misses cost nothing: the calendar goes on where it stopped.</summary>
public class DailyRewardsManager() : GiftDays(SaveVariables.DaysRewarded, SaveVariables.RewardedToday, SaveVariables.NextRewardDay)
{
    private const float FirstGlance = 2, Poll = 0.8f, DayPoll = 10;

    public string PreRegisterRewardsClaimedKey = SaveVariables.PreRegisterRewardsClaimed;

    /// <summary>Waits for the moment to show today's gift.</summary>
    public Routine? DelayToLaunch;

    private Routine? thanks;

    public event Action? DailyRewarded;

    /// <summary>Those who signed up early have had their present.</summary>
    public bool PreRegisterRewardsClaimed
    {
        get => SaveManager.GetPersistentVariable(PreRegisterRewardsClaimedKey, false);
        set => SaveManager.SetPersistentVariable(PreRegisterRewardsClaimedKey, value);
    }

    private bool HasNewDayCome => NTimeManager.Today >= NextDayReward.Date;

    private bool IsDue => HasNewDayCome || DaysClaimed == 0;

    protected override void OnEnable() => StartRoutine(Begin());

    protected override void OnDisable()
    {
        TimersManager.ClearTimer(LookForNewDay);
        DelayToLaunch = thanks = null;
    }

    /// <summary>Has today's gift shown as soon as the player has nothing else to do.</summary>
    public void CheckDayReward()
    {
        if (!IsDue)
        {
            CheckPreOrderRewards();
            return;
        }
        WasRewardedToday = false;
        DelayToLaunch?.Stop();
        DelayToLaunch = StartRoutine(Launch());
    }

    public void ShowDailyReward()
    {
        DelayToLaunch?.Stop();
        DelayToLaunch = null;
        Log.Info("Launch daily");
        ZTGameManager.MainHud.CallModalPopupWithName<DailyRewardPopup>(DailyRewardPopup.PopupName);
    }

    internal override void Rewarded(DateTime day)
    {
        base.Rewarded(day);
        DailyRewarded?.Invoke();
        CheckPreOrderRewards();
    }

    /// <summary>In the month after the game came out, thanks those who had signed up before.</summary>
    public void CheckPreOrderRewards()
    {
        if (!PreRegisterRewardsClaimed && NTimeManager.Today is { Year: 2024, Month: 8 } && thanks is not { IsRunning: true }) thanks = StartRoutine(Thank());
    }

    private IEnumerator<Wait> Begin()
    {
        // Even a wait that is over would let the other managers start first, and take yesterday's gift for today's.
        if (!ZTTutorialController.Finished) yield return Wait.Until(static () => ZTTutorialController.Finished);
        if (NextDayReward.Date == DateTime.MinValue)
        {
            Log.Info("First day daily");
            NextDayReward = Tomorrow;
        }
        CheckDayReward();
        // The game may stay open over midnight.
        TimersManager.SetLoopableTimer(this, DayPoll, LookForNewDay);
    }

    private void LookForNewDay()
    {
        if (DelayToLaunch is { IsRunning: true }) return;
        // The clock may be set back as well.
        if (HasNewDayCome) CheckDayReward();
        else CheckPreOrderRewards();
    }

    private IEnumerator<Wait> Launch()
    {
        yield return Wait.Seconds(FirstGlance);
        // Between two popups there is no peace yet.
        do yield return Wait.Seconds(Poll);
        while (!ZTGameManager.MainHud.IsFree);
        // Another gift of this day may have been on the screen.
        if (IsDue) ShowDailyReward();
    }

    private static IEnumerator<Wait> Thank()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(static () => ZTGameManager.MainHud.IsFree);
        ZTGameManager.MainHud.CallModalPopupWithName<PreRegisterRewardsPopup>("PreRegisterRewardPopup");
    }
}
