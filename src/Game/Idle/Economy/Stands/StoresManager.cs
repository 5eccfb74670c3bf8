using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Owns the stands of the venue: sets them up from its record and hands each request to one of them.</summary>
public partial class StoresManager : Component
{
    /// <summary>A card that has been read goes by itself: it lies over drops and gifts, and taps on them leave it open.</summary>
    private const float CardSeconds = 5;

    private readonly List<StoreController> candidates = [];
    private readonly List<DrawHit> hits = [];
    private List<BaseStoreController> stores = [];
    private CurrencyController? purse;
    private double cardEnd;
    private BaseStoreController? dismissed;

    public delegate void StageComplete();

    public delegate void OpenStorePanel(BaseStoreController store);

    /// <summary>Only the lesson ends with a full bar; concerts end with their time.</summary>
    public event StageComplete? OnStageComplete;
    public event OpenStorePanel? OnOpenStorePanel;

    /// <summary>Stands and props, the cheapest first.</summary>
    public List<BaseStoreController> Stores => stores;

    /// <summary>The stands that serve.</summary>
    public IEnumerable<StoreController> OpenStands => stores.OfType<StoreController>().Where(static stand => stand.IsUnlocked);

    /// <summary>Whose card is open.</summary>
    public BaseStoreController? CurrentStorePanel { get; private set; }

    /// <summary>The press that has closed its card is about to end as a tap on the stand itself.</summary>
    internal bool HasDismissed(BaseStoreController store) => dismissed == store;

    private static ConcertStageController Stage => ZTGameManager.ConcertManager.StageController;

    public void Initialize()
    {
        SetStores();
        purse = ZTGameManager.CurrencyController;
        purse.AddListener(UpdateUpgradeButton);
        mainButton?.Button.Clicked += UpgradeButton;
    }

    public void CompleteStage() => OnStageComplete?.Invoke();

    /// <summary>Queues a place at one of the open stands.</summary>
    public StoreController? GetAvailableStore(FanSlotController place)
    {
        candidates.Clear();
        foreach (var store in stores)
        {
            if (store is not StoreController { IsUnlocked: true } stand) continue;
            stand.Fans.Remove(place);
            candidates.Add(stand);
        }
        if (candidates.Count == 0) return null;
        var chosen = Chance.Pick(candidates);
        chosen.Fans.Add(place);
        return chosen;
    }

    public void StopStores()
    {
        foreach (var stand in stores.OfType<StoreController>()) stand.ClearRequest();
    }

    public void SetAsCurrentStorePanel(BaseStoreController store)
    {
        CloseStores();
        CurrentStorePanel = store;
        cardEnd = Time.Now + CardSeconds;
        OnOpenStorePanel?.Invoke(store);
    }

    public void CloseStores()
    {
        var open = CurrentStorePanel;
        CurrentStorePanel = null;
        open.OrNone()?.ClosePanel();
    }

    public void ForceCheckAlertStores()
    {
        foreach (var store in stores) store.CheckCurrency();
    }

    public void UpgradeUnlockStore(BaseStoreController store)
    {
        store.Unlock();
        var effects = ZTGameManager.ParticlesManager;
        effects.PlayParticleInPos("VFX_Alert", store.Object.WorldPosition);
        Delay(() => effects.StopParticle("VFX_Alert"), 1);
    }

    public void UnlockNextStore(BaseStoreController store)
    {
        if (stores.IndexOf(store) is >= 0 and var index && stores.ElementAtOrDefault(index + 1) is { IsUnlocked: false } next) UpgradeUnlockStore(next);
    }

    public double GetStoreEarings() => stores.Find(static store => store is not PropController) is StoreController stand ? stand.EarningsMultipliers : 0;

    /// <summary>What the open stands would earn in that time if they never paused, at their first speed.</summary>
    public double EarningsIn(double seconds) => OpenStands.Sum(stand => stand.EarningsMultipliers * (seconds / stand.WaitTime));

    public void ResetStores()
    {
        var record = ZTGameManager.UserData.UserStoresData;
        record.storesData.Clear();
        record.upgrades.Clear();
        SetStores();
    }

    public bool IsPointerOverUIObject()
    {
        ScreenPoints.HitsAt(Input.PointerPosition, hits);
        return hits.Exists(static hit => hit.Canvas is not null);
    }

    protected override void OnDisable() => purse?.RemoveListener(UpdateUpgradeButton);

    protected override void OnUpdate()
    {
        ExpireMultipliers();
        if (Input.PointerPressed)
        {
            dismissed = CurrentStorePanel is null || IsPointerOverUIObject() ? null : CurrentStorePanel;
            // The second click of a double click leaves what the first one has opened.
            if (dismissed is not null && Input.PointerClicks == 1) CloseStores();
        }
        if (CurrentStorePanel is not null && Time.Now > cardEnd) CloseStores();
    }

    private void SetStores()
    {
        var found = Scenes.FindAll<BaseStoreController>();
        foreach (var store in found)
        {
            store.SetStore(RecordOf(store));
            if (store.IsUnlocked) store.EnableStore();
            else store.Object.Active = false;
            (store as StoreController)?.SetTimer();
        }
        stores = [.. found.OrderBy(static store => store.GetInitialPrice())];
        stores.FirstOrDefault()?.SetFree();
        AlignCheckList();
        UpdateUpgradeButton();
        UpdateSlideProgress();
    }

    private static ConcertSaveData.StoreData RecordOf(BaseStoreController store)
    {
        var venue = Stage.ConcertData;
        var records = venue.ConcertSave.StoresData;
        if (records.Find(record => record.NameID == store.Name) is { } known) return known;
        records.Add(new(store.Name));
        venue.SaveConcertProgression();
        return records[^1];
    }
}
