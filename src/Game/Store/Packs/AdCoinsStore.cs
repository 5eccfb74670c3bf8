using Encore.Engine;

namespace Encore.Game;

/// <summary>Coins for a video, a few times in a row; then the offer rests for half a day.</summary>
public class AdCoinsStore : Component
{
    private const float TickSeconds = 0.5f, RestHours = 12;

    public int maxUses = 3;
    public string lastTimeVar = SaveVariables.AdCoinsRestEnd, usesVar = SaveVariables.AdCoinsUses;
    public required Button adButton;

    /// <summary>Takes the other button's place during the rest.</summary>
    public required Button countDownButton;

    /// <summary>The last one lies in a panel that comes and goes with it.</summary>
    public required Label adCoins, countDown, usesText;

    private int coins;

    /// <summary>The end of the rest.</summary>
    public DateTime LastTime
    {
        get => SavedDate.Read(lastTimeVar, TimeSpan.FromHours(RestHours));
        set => SaveManager.SetPersistentVariable(lastTimeVar, value);
    }

    /// <summary>Videos that are left before the next rest.</summary>
    public int Uses
    {
        get => SaveManager.GetPersistentVariable(usesVar, 0);
        set => SaveManager.SetPersistentVariable(usesVar, value);
    }

    public virtual bool TimeHasPassed(DateTime targetTime) => TimeUtils.TimeHasPassed(targetTime);

    public void CheckTime()
    {
        var isAvailable = TimeHasPassed(LastTime);
        if (isAvailable != adButton.Object.Active) Log.Info(isAvailable ? "Should turn on" : "Should turn off");
        if (isAvailable && Uses <= 0) Uses = maxUses;
        if (isAvailable) usesText.Text = Numbers.OutOf(maxUses - Uses, maxUses);
        else countDown.Text = StoreTab.TimeText(LastTime);
        SetAvailable(isAvailable);
    }

    public virtual void OnTimeTick()
    {
        if (!adButton.Object.Active && TimeHasPassed(LastTime)) Log.Info("Enable AD");
        CheckTime();
    }

    public void SetAvailable(bool flag)
    {
        countDownButton.Object.Active = !flag;
        adButton.Object.Active = usesText.Object.Parent!.Active = flag;
        adButton.Interactable = flag && VideoOffers.IsReady;
    }

    protected override void OnStart()
    {
        // As much as the best fan mail of this fame.
        coins = ZTGameManager.CurrencyController.AtFame(ZTGameManager.BalanceManager.FameStats).MaxMailboxCoins;
        adCoins.Text = StoreIAP.AmountText(CurrencyController.CurrencyType.Coins, coins);
        adButton.Clicked += () => Zevra.Ads?.ShowVideoAd((_, completed) => Reward(completed), "AD_CoinsStore");
        CheckTime();
    }

    protected override void OnEnable() => TimersManager.SetLoopableTimer(this, TickSeconds, OnTimeTick);

    protected override void OnDisable() => TimersManager.ClearTimer(OnTimeTick);

    private void Reward(bool completed)
    {
        if (!completed || Uses <= 0) return;
        ZTGameManager.CurrencyController.AddTo(CurrencyController.CurrencyType.Coins, coins, Object, "OverUI");
        if (--Uses == 0) LastTime = NTimeManager.CurrentTime.AddHours(RestHours);
        CheckTime();
    }
}
