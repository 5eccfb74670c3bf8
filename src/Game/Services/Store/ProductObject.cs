namespace Encore.Game;

/// <summary>Something a store sells: an item of the inventory, or nothing but a price.</summary>
public class ProductObject : GenericObject
{
    /// <summary>The inventory item it sells, or -1.</summary>
    public int inventoryId = -1;

    public InventoryItemData? GetInventoryItem() => inventoryId < 0 ? null : InventoryDatabase.GetItemByID(inventoryId);
}
