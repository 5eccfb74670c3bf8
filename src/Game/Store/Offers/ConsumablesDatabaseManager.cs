using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of foods.</summary>
public class ConsumablesDatabaseManager : Component
{
    public NStoreObject consumablesStore = Assets.Load<NStoreObject>("Stores/Foods");
    public InventoryData consumablesInventory = Assets.Load<InventoryData>("Inventory/Foods");

    public NStoreObject ConsumablesStore => consumablesStore;
    public InventoryData ConsumablesInventory => consumablesInventory;

    /// <summary>The player has something to feed idols with.</summary>
    internal bool HasFood => consumablesInventory.Items.Any(static food => food.GetAmount() > 0);

    public ProductObject? GetItemById(int id)
    {
        Log.Info($"Id {id}");
        var product = consumablesStore.GetAllProducts().Find(p => p.inventoryId == id);
        Log.Info("find " + product?.name);
        return product;
    }
}
