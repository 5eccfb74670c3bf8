using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A page of the store: a few products, drawn anew every few hours, and one that is free for whoever watches a video.</summary>
public abstract partial class StoreTab : Component
{
    private const float TickSeconds = 0.5f;

    /// <summary>Shows a countdown a moment ahead, so that it begins with its full time.</summary>
    private static readonly TimeSpan Ahead = TimeSpan.FromSeconds(0.05);

    public required PagedStore storePopup;

    /// <summary>How long products stay.</summary>
    public float hoursToRefresh = 4;

    /// <summary>Holds the cards.</summary>
    public SceneObject contentItems = null!;
    public Label timerRefreshText = null!;

    /// <summary>Brings new products at once, for a video.</summary>
    public Button refreshButton = null!;

    /// <summary>Key of the note that the player has all there is of a thing.</summary>
    public string topAmountKey = "Store_AllYours";

    /// <summary>Where the page keeps its dates and its products.</summary>
    public string reloadItemsDateVar = "", freeItemDateVar = "", storeItemsDataVar = "";

    /// <summary>Names of the videos, for the free product and for new ones.</summary>
    public string adItemKey = "", adReloadKey = "";

    public PagedStore StorePopup => storePopup;
    public SceneObject ContentItems => contentItems;
    public string TopAmountKey => topAmountKey;

    public DateTime ReloadTime
    {
        get => SavedDate.Read(reloadItemsDateVar, TimeSpan.FromHours(hoursToRefresh));
        set => SaveManager.SetPersistentVariable(reloadItemsDateVar, value);
    }

    /// <summary>Its countdowns run. They stand while a lesson shows something else in its place.</summary>
    protected virtual bool KeepsTime => ZTTutorialController.GachaFinished;

    /// <summary>New deals could bring something that does not lie here.</summary>
    protected virtual bool HasMore => true;

    protected override void OnCreate() => LoadConsumablesData();

    protected override void OnStart()
    {
        adButton.Clicked += TapAdButton;
        refreshButton.Clicked += TapRefreshStore;
        StartUp();
    }

    protected override void OnEnable()
    {
        if (!KeepsTime) return;
        TimersManager.SetLoopableTimer(this, TickSeconds, OnTimeTick);
        isInAd = false;
    }

    protected override void OnDisable()
    {
        TimersManager.ClearTimer(OnTimeTick);
        onBuy = null;
    }

    protected static void Alert(ZTButton door)
    {
        Log.Info("Alert");
        door.AlertUntilPressed();
    }

    /// <summary>Fills the page anew, unless a lesson stands in its place.</summary>
    public virtual void InitTab()
    {
        if (KeepsTime) StartUp();
    }

    /// <summary>Shows the products of the last time, or new ones if those have lain here long enough.</summary>
    private void StartUp()
    {
        if (TimeHasPassed(ReloadTime))
        {
            Refresh();
            SetUpFreeItem();
        }
        else
        {
            LoadSavedDeals();
            LoadSavedAd();
        }
        ShowTimes();
    }

    public virtual void Refresh()
    {
        SetupDeals();
        ReloadTime = NTimeManager.CurrentTime.AddHours(hoursToRefresh);
    }

    public virtual void OnTimeTick()
    {
        // What was bought last first hops and is sold: another thing at once in its place would seem to be the one that was paid.
        if (Time.Now - lastSale >= StoreCard.HopSeconds) RestockIfEmpty();
        if (TimeHasPassed(ReloadTime))
        {
            Refresh();
            SetUpFreeItem();
        }
        if (itemsData.isAdOnCooldown)
        {
            if (TimeHasPassed(FreeItemTime)) RefreshAd();
        }
        else if (itemsData.timesClaimedAd > 0 && TimeHasPassed(itemsData.firstClaimedDate.AddHours(timeToResetClaimAd)))
        {
            itemsData.SetTimesAd(0);
        }
        foreach (var card in Cards) card.UpdatePrice();
        ShowTimes();
    }

    public virtual bool TimeHasPassed(DateTime targetTime) => TimeUtils.TimeHasPassed(targetTime);

    public virtual void TapRefreshStore() => VideoOffers.End(ReloadTime, adReloadKey, (_, completed) =>
    {
        if (!completed || !this.IsAlive()) return;
        Refresh();
        SetUpFreeItem();
    });

    private void ShowTimes()
    {
        var hasMore = HasMore;
        timerRefreshText.Text = TimeText(ReloadTime);
        timerRefreshText.Object.Parent!.Active = hasMore;
        refreshButton.Object.Active = VideoOffers.Exist && hasMore;
        refreshButton.Interactable = VideoOffers.CanEnd(ReloadTime);
        ShowGift();
    }

    /// <summary>"05:03", or "3:05:03" from an hour on.</summary>
    internal static string TimeText(DateTime end)
    {
        var left = TimeUtils.TimeUntil(end) + Ahead;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        return left.TotalHours < 1
            ? left.ToString(@"mm\:ss", CultureInfo.InvariantCulture)
            : string.Create(CultureInfo.InvariantCulture, $"{(int)left.TotalHours}:{left:mm\\:ss}");
    }
}
