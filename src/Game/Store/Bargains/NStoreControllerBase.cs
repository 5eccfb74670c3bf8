using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A shelf with a few things of one store, some of them cheap, that stay until it is restocked. What lies where, and what is
/// sold, is kept among the preferences.
/// </summary>
public abstract class NStoreControllerBase : Component
{
    /// <summary>Each cheap place is drawn from so many of the cheapest things.</summary>
    private const int CheapChoices = 3;

    public required NStoreObject store { get; init; }
    public SceneObject? itemsHolder { get; init; }

    /// <summary>Place by place; null where there was too little to offer.</summary>
    public List<NStoreItemBase?> ItemsOnStore { get; private set; } = [];

    public virtual string StorePref => string.Create(SaveCulture.Instance, $"StoreReload_{GetPrefsKey()}");

    /// <summary>Long past if it is missing or cannot be read.</summary>
    public DateTime ReloadTime
    {
        get
        {
            var date = DateEvents.StringToDate(Preferences.GetText(StorePref));
            if (SavedDate.Correct(ref date, TimeSpan.FromSeconds(store.RestockTimeInSeconds))) SaveReloadTime(DateEvents.DateToString(date));
            return date;
        }
    }

    /// <summary>The records of the places that have one.</summary>
    private IEnumerable<NStoreItemSerializable> Records =>
        Enumerable.Range(0, store.itemIds.Count).Select(KeyOf).Where(Preferences.Has).Select(static key => PlainRecord.Read<NStoreItemSerializable>(Preferences.GetText(key)));

    public virtual int GetPrefsKey() => store.GetPrefsKey();

    public List<ProductObject> GetInventory() => store.GetAllProducts();

    /// <summary>Shows the things of the last time, or new ones if those have lain here long enough.</summary>
    public virtual void SetUp()
    {
        var isDue = CanReload();
        Log.Info(isDue ? "Reloading" : "Persistent");
        if (isDue) SetUpNewItems();
        else SetUpItemsFromPersistentData();
    }

    public virtual void SetUpItemsFromPersistentData()
    {
        ItemsOnStore = [];
        foreach (var record in Records)
        {
            if (store.GetProduct(record.itemId) is not { } product)
            {
                ComplainAbout(record);
                continue;
            }
            var item = new NStoreItemBase(store, product);
            item.SetSerializableData(record);
            ItemsOnStore.Add(item);
        }
    }

    public virtual void SetUpNewItems()
    {
        StartReloadTimer();
        if (GetNewItemsToShow() is not { } candidates)
        {
            Log.Warning("Store items are null, probably the ammount is greater than the items configured or the collection not exists");
            return;
        }
        var cheap = Math.Clamp(store.minNumberOfCheapItems, 0, candidates.Count);
        candidates = [.. candidates.OrderBy(static item => item.Cost)];
        for (var i = 0; i < cheap; i++)
        {
            var drawn = Math.Min(Chance.Range(0, CheapChoices * store.minNumberOfCheapItems), candidates.Count - 1);
            (candidates[i], candidates[drawn]) = (candidates[drawn], candidates[i]);
        }
        var others = candidates[cheap..];
        others.Shuffle();
        ItemsOnStore = ConfigureEconomyModifiers([.. candidates[..cheap], .. others], refresh: true);
    }

    /// <summary>Lays the first candidates on the shelf.</summary>
    /// <param name="candidates">In their order.</param>
    /// <param name="refresh">The places' records begin anew.</param>
    public virtual List<NStoreItemBase?> ConfigureEconomyModifiers(List<NStoreItemBase> candidates, bool refresh)
    {
        List<NStoreItemBase?> shown = [.. Enumerable.Range(0, store.numberOfShowedItems).Select(place => candidates.ElementAtOrDefault(place))];
        for (var place = 0; refresh && place < shown.Count; place++)
        {
            if (shown[place] is { } item) Keep(item, new() { itemId = item.Index, prefId = place });
            else Preferences.Delete(KeyOf(place));
        }
        return shown;
    }

    public virtual void SaveReloadTime(string date) => Preferences.SetText(StorePref, date);

    public virtual bool CanReload() => TimeUtils.TimeHasPassed(ReloadTime);

    public virtual void StartReloadTimer() => SaveReloadTime(DateEvents.DateToString(NTimeManager.CurrentTime.AddSeconds(store.RestockTimeInSeconds)));

    public virtual void OnTimeUp()
    {
        Preferences.Delete(StorePref);
        SetUp();
    }

    public virtual List<NStoreItemBase>? GetNewItemsToShow() => GetRandomUniqueItems(store.GetAllInventoryItems());

    /// <summary>What is on sale and of use to the player.</summary>
    public virtual List<NStoreItemBase> GetRandomUniqueItems(List<InventoryItemData> items) =>
    [
        .. from item in items
           let product = store.GetProductByInventoryItem(item)
           where product is not null && item.GetAmount() < item.topAmount && store.IsAvailable(product, NTimeManager.CurrentTime)
               && (item.GetAmount() == 0 || product.isRenewable)
           select new NStoreItemBase(store, product),
    ];

    /// <summary>Marks what was bought as sold; it was paid and handed over before.</summary>
    public virtual NStoreItemBase OnBuyItem(NStoreItemBase item)
    {
        FirebaseManager.SendEvents("ItemPurchase", [
            new("Store", store.storeName), new("ItemID", item.Index), new("AmountOnInventory", item.InventoryItem?.GetAmount() ?? 0),
            new("Cost", item.Cost), new("Currency", "No premium"), new("Status", "Purchased")]);
        Keep(item, new() { itemId = item.Index, tierUnlocked = true, prefId = item.SerializedData!.prefId });
        return item;
    }

    /// <summary>An empty shelf is sold out too.</summary>
    public bool IsStoreSoldOut()
    {
        var isSoldOut = true;
        foreach (var record in Records)
        {
            if (store.itemIds.Contains(record.itemId)) isSoldOut &= record.tierUnlocked;
            else ComplainAbout(record);
        }
        return isSoldOut;
    }

    protected override void OnEnable()
    {
        if (itemsHolder is null) return;
        itemsHolder.Children.RemoveAll();
        SetUp();
    }

    private string KeyOf(int place) => string.Create(SaveCulture.Instance, $"{GetPrefsKey()}_Item_{place}");

    private void Keep(NStoreItemBase item, NStoreItemSerializable record)
    {
        Preferences.SetText(KeyOf(record.prefId), PlainRecord.Write(record));
        item.SetSerializableData(record);
    }

    private void ComplainAbout(NStoreItemSerializable record) => Log.Error($"The item {record.itemId} doesn't exist int the store \"{store.storeName}\"");
}
