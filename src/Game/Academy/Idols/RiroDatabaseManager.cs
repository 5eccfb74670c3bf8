using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of idols, and the fair draw among them.</summary>
public class RiroDatabaseManager : Component
{
    public NStoreObject idolsStore = Assets.Load<NStoreObject>("Stores/Idols");
    public InventoryData idolsInventory = Assets.Load<InventoryData>("Inventory/Idols");

    /// <summary>One product for each idol. It is the store's own list.</summary>
    private List<ProductObject> productIdols = [];

    public NStoreObject IdolsStore => idolsStore;
    public InventoryData IdolsInventory => idolsInventory;

    protected override void OnCreate() => productIdols = idolsStore.GetAllProducts();

    public RiroInventoryItemData? GetRiroInventoryItemDataByID(int inventoryId) => InventoryDatabase.GetItemByID(inventoryId) as RiroInventoryItemData;

    public ProductObject? UnlockIdolbyData(RiroInventoryItemData entry) => productIdols.Find(p => p.inventoryId == entry.id);

    /// <summary>Draws one of the listed idols; one that is listed twice has two chances. Owned idols take part.</summary>
    public ProductObject? UnlockInListRiro(List<RiroInventoryItemData> list) => Draw([.. list.Select(UnlockIdolbyData).OfType<ProductObject>()]);

    public ProductObject? UnlockRandomRiro() => Draw(productIdols);

    /// <summary>A reward of the progress pass: somebody new as long as there is anybody, celebrities from the second level on.</summary>
    public ProductObject? GetRandomRiroUnlocked()
    {
        var owned = ZTGameManager.UserIdolsManager.MyIdols;
        var level = ZTGameManager.ProgressPassManager.PassLevel + 1;
        var ownsAll = owned.Count >= productIdols.Count;
        var candidates = productIdols.Where(p => MayCome(p, level) && (ownsAll || !owned.Exists(i => i.id == p.inventoryId))).ToList();
        // Nobody may be left at a low level: then anybody will do.
        return Draw(candidates) ?? Draw(productIdols);
    }

    private static bool MayCome(ProductObject product, int level) => RarityOf(product) switch
    {
        Rarity.Rare => level >= 1,
        Rarity.Celeb => level >= 2,
        _ => true,
    };

    public int[] SetWeights(List<ProductObject> products) => [.. products.Select(static p => RarityOf(p) switch
    {
        Rarity.Common => 7,
        Rarity.Rare => 6,
        Rarity.Celeb => 4,
        Rarity.Star => 1,
        _ => 0,
    })];

    public int GetRandomWeightedIndex(int[]? weights) => WeightedDraw.Index(weights);

    private static Rarity? RarityOf(ProductObject product) => (product.GetInventoryItem() as RiroInventoryItemData)?.Rarity;

    private ProductObject? Draw(List<ProductObject> products) => products.ElementAtOrDefault(GetRandomWeightedIndex(SetWeights(products)));
}
