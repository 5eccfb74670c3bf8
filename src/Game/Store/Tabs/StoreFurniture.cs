using Encore.Engine;

namespace Encore.Game;

/// <summary>Sells furniture, floors and wallpapers.</summary>
public class StoreFurniture : StoreTab
{
    /// <summary>A new room brings so many pieces to the shelf at once.</summary>
    private const int PlacesForNews = 2;

    /// <summary>Shows the gift.</summary>
    public required DecorationItemDisplay adProductDisplay;

    public StoreFurniture()
    {
        (adItemKey, adReloadKey) = ("AD_FreeFurniture", "AD_ReloadFurnitureStore");
        (storeItemsDataVar, reloadItemsDateVar, freeItemDateVar) = (SaveVariables.FurnitureDeals, SaveVariables.FurnitureReload, SaveVariables.FurnitureGift);
    }

    private static FurnitureDatabaseManager Pieces => ZTGameManager.FurnitureDatabaseManager;

    protected override NStoreObject Source => Pieces.FurnitureStore;

    protected override void OnStart()
    {
        base.OnStart();
        onBuy += AlertFurniture;
    }

    /// <summary>Points to the decoration menu, where the new things are.</summary>
    public void AlertFurniture() => Alert(ZTGameManager.MainHud.BottomLayoutController.Furniture);

    /// <summary>Marks what idols can do with a piece. Work needs no mark: such pieces speak for themselves.</summary>
    public void SetTypeIcon(int ID, StoreItem p)
    {
        var piece = DecorationItemsDatabase.GetItemByInventoryID(ID);
        if (piece is PlaceableDecorationItemData { InteracctionType: StationType.Training, UseInteraction: true }) Log.Info("Training... " + piece.Name);
        if (piece is not PlaceableDecorationItemData { InteracctionType: StationType.Work } && DecorationItem.MarkOf(piece) is { } mark) p.SetTypeIcon(mark);
    }

    /// <summary>A shelf on which nothing is left is filled anew; on any other the pieces stay for as long as the countdown promises.</summary>
    public override void LoadSavedDeals()
    {
        if (itemsData.items.Exists(static deal => !deal.isSold))
        {
            OfferStations();
            BringNews();
            SaveProgress();
        }
        base.LoadSavedDeals();
    }

    /// <summary>Whoever has no place left for an idol is sent here: what she works or trains at is there at each visit, however many were bought.</summary>
    private void OfferStations()
    {
        var deals = itemsData.items;
        if (!deals.Exists(static deal => IsStation(deal, StationType.Work)) && DrawWorkplaces() is [var station, ..]) deals.Insert(0, new(station.inventoryId));
        foreach (var deal in deals)
            if (IsStation(deal, StationType.Work) || IsStation(deal, StationType.Training)) deal.isSold = false;
    }

    /// <summary>News take the places of what is sold, else the last ones.</summary>
    private void BringNews()
    {
        var deals = itemsData.items;
        var news = Pieces.GetNews(PlacesForNews, deals.ConvertAll(static deal => deal.productId));
        foreach (var (deal, product) in Enumerable.Reverse(deals).OrderByDescending(static deal => deal.isSold).Zip(news).ToList())
            (deal.productId, deal.isSold) = (product.inventoryId, false);
    }

    /// <summary>
    /// Somewhere to work comes first, where no news take its place. Whoever lacks only a few pieces finds one of them at the end: by chance it
    /// would take weeks to come.
    /// </summary>
    protected override List<ProductObject> DrawDeals(int count, List<int> current)
    {
        var stations = DrawWorkplaces();
        List<ProductObject> drawn = [.. stations, .. Pieces.GetPoolFurniture(count - stations.Count, current)];
        if (drawn.Count == stations.Count || drawn.Exists(IsLacking)) return drawn;
        if (Pieces.GetPoolFurniture().FindAll(IsLacking) is { Count: > 0 } left) drawn[^1] = Chance.Pick(left);
        return drawn;
    }

    /// <summary>One, and before it another for coins if it costs shards: a lack of places leads here.</summary>
    private static List<ProductObject> DrawWorkplaces()
    {
        var pool = Pieces.GetPoolFurniture();
        if (Pieces.GetStationProduct(pool, StationType.Work) is not { } station) return [];
        pool.RemoveAll(static piece => !piece.defaultCurrency);
        return !station.defaultCurrency && Pieces.GetStationProduct(pool, StationType.Work) is { } forCoins ? [forCoins, station] : [station];
    }

    private static bool IsStation(ItemData deal, StationType type) =>
        FurnitureDatabaseManager.IsStation(DecorationItemsDatabase.GetItemByInventoryID(deal.productId), type);

    protected override void ShowDeal(StoreCard card, ProductObject product, bool isSold)
    {
        var item = (StoreItem)card;
        item.SetData(this, product, Source, isSold, dressing: false);
        SetTypeIcon(product.inventoryId, item);
    }

    protected override List<ProductObject> Gifts() => Pieces.GetPoolFurniture();

    protected override void ShowGiftProduct(ProductObject product) => StoreItem.Show(product, adProductDisplay);
}
