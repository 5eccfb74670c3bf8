using Encore.Engine;

namespace Encore.Game;

// The products on the page and what becomes of them.
public abstract partial class StoreTab
{
    public ItemListData itemsData = new();

    private double lastSale = double.NegativeInfinity;

    /// <summary>Run after the next purchase, and only after that; the second one hears what was bought.</summary>
    public OnBuyEvent? onBuy;
    public OnBuyID? onBuyId;

    public delegate void OnBuyEvent();

    public delegate void OnBuyID(int ID);

    /// <summary>One product on the page, by the number of its item.</summary>
    public sealed class ItemData
    {
        public int productId;
        public bool isSold;

        public ItemData()
        {
        }

        public ItemData(int id) => productId = id;

        public int ProductId => productId;
        public bool IsSold => isSold;

        public void ProductPurchased() => isSold = true;
    }

    /// <summary>What is saved of a page, in this order.</summary>
    public sealed class ItemListData
    {
        public List<ItemData> items = [];
        public ItemData? adOffer;
        public int timesClaimedAd;
        [NonSerialized] public DateTime firstClaimedDate;
        public bool isAdOnCooldown;

        public List<ItemData> Items => items;
        public ItemData? AdOffer => adOffer;
        public int TimesClaimedAd => timesClaimedAd;
        public DateTime FirstClaimedDate => firstClaimedDate;
        public bool IsAdOnCooldown => isAdOnCooldown;

        public void SetAdOffer(int inventoryId) => adOffer = new ItemData(inventoryId);

        public void SetTimesAd(int times) => timesClaimedAd = times;

        public void SetFirstClaimedDate(DateTime time) => firstClaimedDate = time;

        public void SetAdCooldown(bool state) => isAdOnCooldown = state;
    }

    public string StoreItemsData
    {
        get => SaveManager.GetPersistentVariable(storeItemsDataVar, "")!;
        set => SaveManager.SetPersistentVariable(storeItemsDataVar, value);
    }

    protected List<StoreCard> Cards => field ??= ContentItems.GetAllInChildren<StoreCard>(includeInactive: true);

    public virtual void LoadConsumablesData()
    {
        itemsData = PlainRecord.Read<ItemListData>(StoreItemsData);
        itemsData.SetFirstClaimedDate(FirstClaims.GetValueOrDefault(storeItemsDataVar));
    }

    /// <summary>Draws new products, others than now as far as there are any.</summary>
    public virtual void SetupDeals()
    {
        var cards = Cards;
        var drawn = DrawDeals(cards.Count, itemsData.items.ConvertAll(static deal => deal.productId)).FindAll(IsOffered);
        Log.Info(string.Create(SaveCulture.Instance, $"Contet items are {cards.Count} products are {drawn.Count}"));
        itemsData.items = drawn.Take(cards.Count).Select(static product => new ItemData(product.inventoryId)).ToList();
        for (var i = 0; i < cards.Count; i++) Show(cards[i], drawn.ElementAtOrDefault(i), isSold: false);
        SaveProgress();
    }

    /// <summary>Shows the products of the last time. If one of them is sold no more, new ones come.</summary>
    public virtual void LoadSavedDeals()
    {
        var deals = itemsData.items;
        var products = deals.ConvertAll(deal => Find(deal.productId));
        if (products.Contains(null))
        {
            Refresh();
            return;
        }
        var cards = Cards;
        for (var i = 0; i < cards.Count; i++) Show(cards[i], products.ElementAtOrDefault(i), deals.ElementAtOrDefault(i)?.isSold ?? false);
        RestockIfEmpty();
    }

    /// <summary>A wish or a task may lead here also when the player has just bought all of it. The countdown goes on.</summary>
    private void RestockIfEmpty()
    {
        if (!Cards.TrueForAll(static card => card.isSold || !card.Object.Active) || !HasMore) return;
        SetupDeals();
        SetUpFreeItem();
    }

    /// <summary>Cards call it after each purchase.</summary>
    public virtual void ProductPurchased(ProductObject product)
    {
        lastSale = Time.Now;
        var deal = itemsData.items.Find(deal => deal.productId == product.inventoryId);
        RaiseBought(product);
        if (ZTTutorialController.RequestFinished) deal?.ProductPurchased();
        SaveProgress();
        // What was bought may be the gift as well.
        if (adProduct is not null) LoadSavedAd();
    }

    /// <summary>Sells everything that can ever lie here.</summary>
    protected abstract NStoreObject Source { get; }

    /// <summary>Anything of the source, in any order; what lies here now only if there is too little else.</summary>
    /// <param name="count">How many cards there are.</param>
    /// <param name="current">Numbers of what lies here now.</param>
    protected virtual List<ProductObject> DrawDeals(int count, List<int> current)
    {
        var pool = Source.GetAllProducts().ToList();
        foreach (var id in current)
            if (pool.Count > count) pool.RemoveAll(product => product.inventoryId == id);
        pool.Shuffle();
        return pool;
    }

    protected abstract void ShowDeal(StoreCard card, ProductObject product, bool isSold);

    private void Show(StoreCard card, ProductObject? product, bool isSold)
    {
        card.Object.Active = product is not null;
        if (product is not null) ShowDeal(card, product, isSold);
    }

    protected bool IsOffered(ProductObject product) => Source.IsAvailable(product, NTimeManager.CurrentTime);

    /// <summary>The player has none of it.</summary>
    protected static bool IsLacking(ProductObject? product) => product?.GetInventoryItem()?.IsUnlocked() == false;

    private ProductObject? Find(int item) => Source.GetAllProducts().Find(product => product.inventoryId == item);

    private void RaiseBought(ProductObject product)
    {
        var (bought, boughtId) = (onBuy, onBuyId);
        (onBuy, onBuyId) = (null, null);
        bought?.Invoke();
        boughtId?.Invoke(product.inventoryId);
    }

    protected void SaveProgress() => StoreItemsData = PlainRecord.Write(itemsData);
}
