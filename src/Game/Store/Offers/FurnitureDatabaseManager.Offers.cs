using Encore.Engine;

namespace Encore.Game;

// What the store puts on its shelves.
public partial class FurnitureDatabaseManager
{
    /// <summary>From so many places on, four of them are kept for a training station, a bath, a bed and a seat.</summary>
    private const int PlacesForVariety = 5;

    private const int LastRoomWeight = 5;

    /// <summary>All furniture that the player can have now. What two rooms bring is listed twice.</summary>
    public List<ProductObject> GetPoolFurniture()
    {
        GetLastRoomUnlocked();
        return CollectPool([]);
    }

    /// <summary>Draws an offer.</summary>
    /// <param name="itemsNeeded">How many products the shelf holds; fewer come if there are no more.</param>
    /// <param name="currentItems">Inventory numbers of what lies there now; as far as possible, something else comes.</param>
    public List<ProductObject> GetPoolFurniture(int itemsNeeded, List<int>? currentItems)
    {
        // A piece that two sets bring lies on one card only.
        var pool = CollectPool(extraSetsUnlocked.items.Select(static id => TradingManager.Stores.Find(store => store.idStore == id)).OfType<NStoreObject>()).Distinct().ToList();
        Log.Info($"Possible products: {pool.Count}");
        var offer = new List<ProductObject>();
        if (itemsNeeded >= PlacesForVariety && Take(GetStationProduct(pool, StationType.Training)))
        {
            Take(GetBathProduct(pool));
            Take(GetBedProduct(pool));
            Take(GetSeatProduct(pool));
        }

        pool = RemoveStations(pool);
        foreach (var current in currentItems ?? [])
        {
            if (pool.Count <= itemsNeeded) break;
            if (pool.Find(p => p.inventoryId == current) is { } known) pool.Remove(known);
        }
        Log.Info($"Possible products: {pool.Count}");
        TakeNewest();

        var weights = SetWeights(pool);
        while (offer.Count < itemsNeeded && GetRandomWeightedIndex(weights) is >= 0 and var index)
        {
            offer.Add(pool[index]);
            pool.RemoveAt(index);
            weights.RemoveAt(index);
        }
        Log.Info($"Offered products: {offer.Count}");
        return offer;

        bool Take(ProductObject? product)
        {
            if (product is null) return false;
            offer.Add(product);
            return pool.Remove(product);
        }

        void TakeNewest()
        {
            foreach (var news in TakeNews(pool, itemsNeeded - offer.Count)) Take(news);
        }
    }

    /// <summary>Draws news for a shelf that keeps its other pieces.</summary>
    /// <param name="places">How many it has room for.</param>
    /// <param name="currentItems">Inventory numbers of what lies there now.</param>
    public List<ProductObject> GetNews(int places, List<int> currentItems) =>
        TakeNews(CollectPool([]).FindAll(product => !currentItems.Contains(product.inventoryId)), places);

    /// <summary>News are news once, whether there was a place for them or not.</summary>
    private List<ProductObject> TakeNews(List<ProductObject> pool, int places)
    {
        if (furnituresNew.Products.Count == 0) return [];
        var news = furnituresNew.Products.Select(id => pool.Find(product => product.inventoryId == id)).OfType<ProductObject>().Distinct().Take(places).ToList();
        furnituresNew.Products.Clear();
        SaveNewest();
        return news;
    }

    private List<ProductObject> CollectPool(IEnumerable<NStoreObject> extraSets)
    {
        var sets = defaultFurnitureSet
            .Concat(Unlocked(roomsData.items.OfType<RoomInventoryData>(), static room => room.furnitureSetToUnlock))
            .Concat(extraSets)
            .Concat(Unlocked(decoPacksData.items.OfType<DecoPackInventoryData>(), static pack => pack.furnitureSetToUnlock));
        return [.. sets.SelectMany(static set => set.GetAllProducts())];

        IEnumerable<NStoreObject> Unlocked<T>(IEnumerable<T> owners, Func<T, List<NStoreObject>> setsOf) where T : InventoryItemData =>
            owners.Where(static owner => owner.GetAmount() >= 1).SelectMany(setsOf).Where(set => !defaultFurnitureSet.Contains(set));
    }

    public ProductObject? GetStationProduct(List<ProductObject> products, StationType type) => PickOne(products, piece => IsStation(piece, type), logs: true);

    public ProductObject? GetBathProduct(List<ProductObject> products) => PickOne(products, static piece => IsFor(piece, ActivityTag.RiroSpa, ActivityTag.RiroToilet));

    public ProductObject? GetBedProduct(List<ProductObject> products) => PickOne(products, static piece => IsFor(piece, ActivityTag.RiroSleep));

    public ProductObject? GetSeatProduct(List<ProductObject> products) => PickOne(products, static piece => IsFor(piece, ActivityTag.RiroSit));

    public ProductObject? GetMaterialType(List<ProductObject> products, FloorWallType type) => PickOne(products, piece => IsMaterial(piece, type), logs: true);

    public List<ProductObject> RemoveStations(List<ProductObject> products) =>
        Without(products, static piece => IsStation(piece, StationType.Training) || IsStation(piece, StationType.Work));

    public List<ProductObject> RemoveMat(List<ProductObject> products, FloorWallType type) => Without(products, piece => IsMaterial(piece, type));

    public bool CheckHasTraining(List<ProductObject> products, StationType type)
    {
        if (products.Select(PieceOf).FirstOrDefault(piece => IsStation(piece, type)) is not { } station) return false;
        Log.Info("HAS " + station.Name);
        return true;
    }

    public List<int> SetWeights(List<ProductObject> products) =>
        products.ConvertAll(product => lastRoom is not null && GetRoomByProduct(product) == lastRoom ? LastRoomWeight : 1);

    public int GetRandomWeightedIndex(List<int>? weights) => WeightedDraw.Index(weights);

    /// <summary>One product of a class, a new one if there is any.</summary>
    private ProductObject? PickOne(List<ProductObject> products, Func<DecorationItemData?, bool> isWanted, bool logs = false)
    {
        var found = new List<ProductObject>();
        foreach (var product in products)
        {
            var piece = PieceOf(product);
            if (!isWanted(piece)) continue;
            if (logs) Log.Info("ADDING " + piece!.Name);
            if (furnituresNew.Products.Contains(product.inventoryId)) return product;
            found.Add(product);
        }
        return GetRandomWeightedIndex(SetWeights(found)) is >= 0 and var index ? found[index] : null;
    }

    private static List<ProductObject> Without(List<ProductObject> products, Func<DecorationItemData?, bool> isUnwanted) => products.FindAll(product =>
    {
        var piece = PieceOf(product);
        if (!isUnwanted(piece)) return true;
        Log.Info("ADDING " + piece!.Name);
        return false;
    });

    private static DecorationItemData? PieceOf(ProductObject product) => DecorationItemsDatabase.GetItemByInventoryID(product.inventoryId);

    internal static bool IsStation(DecorationItemData? piece, StationType type) =>
        piece is PlaceableDecorationItemData { UseInteraction: true } station && station.interaccionType == type;

    /// <summary>Furniture for care, by what its first seat is for.</summary>
    private static bool IsFor(DecorationItemData? piece, params ReadOnlySpan<ActivityTag> tags) =>
        piece is PlaceableDecorationItemData { UseInteraction: true, interaccionType: StationType.None, ActivityPivots: [{ spawnableTags: [var tag, ..] }, ..] } && tags.Contains(tag);

    private static bool IsMaterial(DecorationItemData? piece, FloorWallType type) => piece is MaterialDecorationItemData material && material.materialType == type;
}
