using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of clothes, and which of them the player owns.</summary>
public partial class DressingDatabaseManager : Component
{
    /// <summary>Sells everything to wear.</summary>
    public NStoreObject allDressingStore = Assets.Load<NStoreObject>("Stores/Clothes");

    /// <summary>One for each kind, so that an offer has something of everything.</summary>
    public List<NStoreObject> dressingStores =
    [
        Assets.Load<NStoreObject>("Stores/Clothes_Hair"), Assets.Load<NStoreObject>("Stores/Clothes_Tops"), Assets.Load<NStoreObject>("Stores/Clothes_Bottoms"),
        Assets.Load<NStoreObject>("Stores/Clothes_Shoes"), Assets.Load<NStoreObject>("Stores/Clothes_Accessories"),
    ];

    public List<NStoreObject> DressingStores => dressingStores;
    public NStoreObject AllDressingStore => allDressingStore;

    public List<ProductObject> GetPoolDressing() => [.. dressingStores.SelectMany(static store => store.GetAllProducts())];

    /// <summary>Draws an offer: one product of each store first, more than wanted if there are more stores.</summary>
    /// <param name="itemsNeeded">How many products the shelf holds; fewer come if there are no more.</param>
    /// <param name="currentItems">Inventory numbers of what lies there now; as far as possible, something else comes.</param>
    public List<ProductObject> GetPoolDressing(int itemsNeeded, List<int>? currentItems)
    {
        var (offer, pool) = (new List<ProductObject>(), new List<ProductObject>());
        foreach (var store in dressingStores)
        {
            var products = store.GetAllProducts();
            pool.AddRange(products);
            if (products.Count > 0 && Chance.Pick(products) is var pick && !defaultProducts.Contains(pick.inventoryId)) Take(pick);
        }
        pool.RemoveAll(product => defaultProducts.Contains(product.inventoryId));

        Log.Info(currentItems is null ? "No current items" : $"Current items: {currentItems.Count}");
        foreach (var current in currentItems ?? [])
        {
            if (pool.Count <= itemsNeeded - offer.Count) break;
            Log.Info($"Trying to remove {current}");
            if (pool.Find(product => product.inventoryId == current) is not { } known) continue;
            pool.Remove(known);
            Log.Info($"Removed {current}");
        }
        Log.Info($"Possible products: {pool.Count}");
        while (offer.Count < itemsNeeded && GetRandomWeightedIndex(SetWeights(pool)) is >= 0 and var index) Take(pool[index]);
        return offer;

        void Take(ProductObject product)
        {
            offer.Add(product);
            pool.Remove(product);
        }
    }

    public List<int> SetWeights(List<ProductObject> productsFurniture) => productsFurniture.ConvertAll(static _ => 1);

    public int GetRandomWeightedIndex(List<int>? weights) => WeightedDraw.Index(weights);

    /// <summary>What the player does not own yet.</summary>
    public List<ProductObject> GetLeftPoolDressing() => GetPoolDressing().FindAll(static product => product.GetInventoryItem() is not { } item || item.GetAmount() <= 0);

    /// <summary>What can be worn of some products; null where there is no such thing.</summary>
    public List<DressData?> GetDressData(List<ProductObject> possibleProducts) =>
        possibleProducts.ConvertAll(static product => DressDatabase.GetDressByInventoryID(product.inventoryId));
}
