using Encore.Engine;

namespace Encore.Game;

/// <summary>A store of the catalogue. A product is paid from the purse and put into the inventory.</summary>
public partial class NStoreObject : DataAsset
{
    public int idStore;
    public List<ProductObject> items = [];

    /// <summary>The store's own list: copy it before changing it.</summary>
    public List<ProductObject> GetAllProducts() => items;

    public ProductObject? GetProductByInventoryID(int inventory, int item, out int index)
    {
        index = items.FindIndex(p => p.inventoryId == item && p.GetInventoryItem()?.parentInventory?.id == inventory);
        return index < 0 ? null : items[index];
    }

    /// <summary>Takes the price and hands the item over, or does neither.</summary>
    public bool buyProduct(ProductObject product, int quantity)
    {
        var purse = ZTGameManager.CurrencyController;
        var price = (long)product.costAmmount * quantity;
        if (quantity < 1 || !items.Contains(product) || product.GetInventoryItem() is not { } item || price > purse.BalanceOf(product.currency))
        {
            Log.Error($"{product.name} was not bought.");
            return false;
        }
        if (price > 0) purse.SubtractFrom(product.currency, (int)-price);
        item.SetAmount(item.GetAmount() + quantity);
        return true;
    }
}
