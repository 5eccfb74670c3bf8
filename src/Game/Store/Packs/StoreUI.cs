using Encore.Engine;

namespace Encore.Game;

/// <summary>One of three special deals; another one comes each Sunday.</summary>
public class StoreUI : Component
{
    public const string FirstLogin = "FirstLogin";

    private const string DealKey = "SpecialDeal", DealTimeName = "NextSpecialDeal", NewsKey = "ShowSpecialDealNotificationBadge", FirstPurchaseKey = "FirstPurchase";
    private const float TickSeconds = 0.5f;

    /// <summary>The hour at which deals change.</summary>
    private const int Hour = 10;

    public SceneObject[] specialDeals = [];

    /// <summary>A dot for each deal, and the mark that lies on one of them.</summary>
    public SceneObject[] PageCircles = [];
    public SceneObject? PageSelector;
    public required Label TimeLeftLabel;

    /// <summary>When the next deal comes.</summary>
    public static DateTime NextDealTime
    {
        get
        {
            if (DateEvents.GetDate(DealTimeName) == DateTime.MinValue)
            {
                SetDealIndex(0);
                NextDealTime = ComingSunday;
            }
            return DateEvents.GetDate(DealTimeName);
        }
        set => DateEvents.UpdateDatePair(DealTimeName, value);
    }

    /// <summary>The time until the next deal. Whoever asks after it has come gets the new deal.</summary>
    public string TimeLeft
    {
        get
        {
            // One that is further away was set while the clock was ahead.
            if (NextDealTime < NTimeManager.CurrentTime || NextDealTime > ComingSunday)
            {
                // One of the two others, however many weeks have passed.
                SetDealIndex((Preferences.GetInt(DealKey) + Chance.Range(4, 6)) % 3);
                NextDealTime = ComingSunday;
                SetDeal();
            }
            return LocalizedTimers.GetRemainingTimeForSpan(TimeUtils.TimeUntil(NextDealTime));
        }
    }

    /// <summary>On a Sunday, the one a week later.</summary>
    private static DateTime ComingSunday => NTimeManager.Today.AddDays(7 - (int)NTimeManager.Today.DayOfWeek).AddHours(Hour);

    protected override void OnEnable()
    {
        SetDeal();
        TimersManager.SetLoopableTimer(this, TickSeconds, ShowTime);
        ShowTime();
    }

    protected override void OnDisable() => TimersManager.ClearTimer(ShowTime);

    public void SetDeal()
    {
        var deal = Preferences.GetInt(DealKey);
        specialDeals.ShowOnly(deal);
        UpdatePage(deal);
    }

    public void UpdatePage(int page)
    {
        if (PageCircles.ElementAtOrDefault(page) is { } circle) PageSelector?.Parent = circle;
    }

    /// <summary>Counts the first pack that a player takes.</summary>
    public void PurchaseCompleted(ZTRewardData pack)
    {
        if (!IsActiveAndEnabled || Preferences.GetInt(FirstPurchaseKey) != 0) return;
        Preferences.SetInt(FirstPurchaseKey, 1);
        QXAnalyticsAdapter.SendEvent("FirstPurchase", new()
        {
            ["DaysAfterFirstLogin"] = (NTimeManager.CurrentTime - DateEvents.GetDate(FirstLogin)).Days,
            ["Type"] = "Normal",
            ["Index"] = 1,
        });
    }

    private static void SetDealIndex(int deal)
    {
        Preferences.SetInt(DealKey, deal);
        Preferences.SetInt(NewsKey, 1);
    }

    private void ShowTime() => TimeLeftLabel.Text = TimeLeft;
}
