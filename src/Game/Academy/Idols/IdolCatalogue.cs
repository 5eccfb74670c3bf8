using Encore.Engine;

namespace Encore.Game;

/// <summary>Idols with the store that sells them, and the fair draw among them. The academy has one, and so has the concert hall.</summary>
public abstract class IdolCatalogue(string name) : Component
{
    public NStoreObject idolsStore = Assets.Load<NStoreObject>("Stores/" + name);
    public InventoryData idolsInventory = Assets.Load<InventoryData>("Inventory/" + name);

    /// <summary>One product for each idol. It is the store's own list.</summary>
    protected List<ProductObject> productIdols = [];

    public NStoreObject IdolsStore => idolsStore;
    public InventoryData IdolsInventory => idolsInventory;

    protected override void OnCreate() => productIdols = idolsStore.GetAllProducts();

    /// <summary>Null also for an idol of the other catalogue.</summary>
    public RiroInventoryItemData? GetRiroInventoryItemDataByID(int inventoryId) =>
        InventoryDatabase.GetItemByID(inventoryId) is RiroInventoryItemData entry && entry.parentInventory?.id == idolsInventory.id ? entry : null;

    public ProductObject? UnlockIdolbyData(RiroInventoryItemData entry) => productIdols.Find(p => p.inventoryId == entry.id);

    /// <summary>Draws one of the listed idols: one of whom the player can use a copy, unless there is none. One that is listed twice has two chances.</summary>
    public ProductObject? UnlockInListRiro(List<RiroInventoryItemData> list)
    {
        var useful = list.FindAll(static idol => !idol.IsComplete);
        var drawn = Draw([.. (useful.Count > 0 ? useful : list).Select(UnlockIdolbyData).OfType<ProductObject>()]);
        Log.Info("RETURNED RIRO IS " + drawn?.name);
        return drawn;
    }

    public ProductObject? UnlockRandomRiro() => Draw(productIdols);

    public int[] SetWeights(List<ProductObject> products) => [.. products.Select(static p => RarityOf(p) switch
    {
        Rarity.Common => 7,
        Rarity.Rare => 6,
        Rarity.Celeb => 4,
        Rarity.Star => 1,
        _ => 0,
    })];

    public int GetRandomWeightedIndex(int[]? weights) => WeightedDraw.Index(weights);

    protected static Rarity? RarityOf(ProductObject product) => (product.GetInventoryItem() as RiroInventoryItemData)?.Rarity;

    protected ProductObject? Draw(List<ProductObject> products)
    {
        var index = GetRandomWeightedIndex(SetWeights(products));
        Log.Info($"Drawn index {index}");
        return products.ElementAtOrDefault(index);
    }
}
