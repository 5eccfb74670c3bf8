/*
 * Finds idols by inventory id in the shared InventoryDatabase and offers the unlocks and draws,
 * whose products may be null.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of idols, and the fair draw among them.</summary>
public class RiroDatabaseManager : Component
{
    public NStoreObject IdolsStore => throw new NotImplementedException();
    public InventoryData IdolsInventory => throw new NotImplementedException();

    /// <summary>
    /// The cast yields null for an item of another kind, so an id that belongs to food or furniture
    /// gives no idol.
    /// </summary>
    public RiroInventoryItemData? GetRiroInventoryItemDataByID(int inventoryId) => InventoryDatabase.GetItemByID(inventoryId) as RiroInventoryItemData;

    public ProductObject? UnlockIdolbyData(RiroInventoryItemData entry) => null;

    public ProductObject? UnlockInListRiro(List<RiroInventoryItemData> list) => null;

    public ProductObject? UnlockRandomRiro() => null;

    public ProductObject? GetRandomRiroUnlocked() => null;

    public int[] SetWeights(List<ProductObject> products) => [];

    /// <summary>
    /// A result of -1 is no valid index; test for it before indexing a list.
    /// </summary>
    public int GetRandomWeightedIndex(int[]? weights) => -1;
}
