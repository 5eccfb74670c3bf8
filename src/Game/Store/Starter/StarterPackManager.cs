using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers new players a bundle for a few days, until they take it.</summary>
public class StarterPackManager : Component
{
    private const float Pause = 0.5f;

    /// <summary>Days.</summary>
    public int maxTimeStarter = 7;
    public string firstDayStarted = SaveVariables.StarterPackFirstDay;
    public string starterPackClaimed = SaveVariables.StarterPackClaimed;
    public GachaData gachaData = Assets.Load<GachaData>("StarterPack");

    public int MaxTimeStarter => maxTimeStarter;

    public DateTime FirstDayStarted
    {
        get => SavedDate.Read(firstDayStarted, TimeSpan.Zero);
        set => SaveManager.SetPersistentVariable(firstDayStarted, value);
    }

    public bool StarterPackClaimed
    {
        get => SaveManager.GetPersistentVariable(starterPackClaimed, false);
        set => SaveManager.SetPersistentVariable(starterPackClaimed, value);
    }

    /// <summary>Whole days since the first one.</summary>
    private int DaysPassed => (NTimeManager.CurrentTime - FirstDayStarted).Days;

    internal string TimeLeft => maxTimeStarter - Math.Max(DaysPassed, 0) is > 1 and var days
        ? Localization.GetFormat("Days_Left", days)
        : Localization.Get("Days_Left_One");

    private static DailyRewardsManager Gifts => ZTGameManager.DailyRewardManager;

    public bool IsAvailable() => !StarterPackClaimed && DaysPassed < maxTimeStarter;

    protected override void OnStart()
    {
        if (FirstDayStarted <= DateTime.MinValue)
        {
            FirstDayStarted = Device.LocalNow;
            DateEvents.UpdateDatePair(StoreUI.FirstLogin, Device.LocalNow);
        }
        if (!IsAvailable()) return;
        if (Gifts.WasRewardedToday) LaunchPopup();
        else Gifts.DailyRewarded += LaunchPopup;
    }

    /// <summary>Shows the offer as soon as the player has nothing else to do, once.</summary>
    public void LaunchPopup()
    {
        Gifts.DailyRewarded -= LaunchPopup;
        StartRoutine(Launch());
    }

    /// <summary>Takes the pack's price. Whoever has too few shards keeps the offer.</summary>
    internal bool TryPay(Button pressed) => !StarterPackClaimed && Prices.TryPay(pressed, CurrencyController.CurrencyType.Cash, gachaData.costFullSet);

    /// <summary>Gives the pack to the player.</summary>
    public virtual void TryFullBuy()
    {
        ZTAnalytics.Send("GachaPurchased", new() { ["Name"] = gachaData.Name, ["Count"] = 1, ["FullSet"] = 1 });
        StarterPackClaimed = true;
        Zevra.PopUp?.PopNavigationItemWithOutWaitingForAnimation();
        var pack = new GachaPull();
        foreach (var piece in gachaData.furnitureUnlockeables) pack.Give(piece);
        pack.CountPurchases();
        PackMoney.Pay(gachaData);
        var banners = ZTGameManager.GachalDatabaseManager;
        banners.gachaCount++;
        ZTGameManager.BFDManager.BFD_Items?.OpenBFD(pack.Items, OnEndPurchase, null);
        banners.SaveGacha();
    }

    public void OnEndPurchase() => PackMoney.Show(gachaData);

    private IEnumerator<Wait> Launch()
    {
        do yield return Wait.Seconds(Pause);
        while (!ZTGameManager.MainHud.IsFree);
        if (IsAvailable()) ZTGameManager.MainHud.CallModalPopupWithName<StarterPackPopup>(StarterPackPopup.PopupName);
    }
}
