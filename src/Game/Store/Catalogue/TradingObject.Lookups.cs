/*
 * Finds products and services by number, item, variable or name, and tells their numbers. A place
 * is a position in Products or Services; a number is what indexProducts or indexServices holds at
 * that same position, and stores list their entries by number. Lookups by id end in
 * GetProductByInventoryID, with a dictionary built on first use, while lookups by name search the
 * list. When nothing is found the result is null and the number -1.
 */
namespace Encore.Game;

public partial class TradingObject
{
    /// <summary>Place in <see cref="Products"/>, by the numbers of an inventory and of an item in it.</summary>
    private readonly Dictionary<(int Inventory, int Item), int> idToIndex = [];
    private bool productsIndexed;

    /// <summary>
    /// With indexProducts 4, 7, 9 the number 7 is at place 1, so Products[1] is returned. An
    /// unknown number gives place -1 and so null.
    /// </summary>
    public ProductObject? GetProduct(int index) => Products.ElementAtOrDefault(indexProducts.IndexOf(index));

    public ServiceObject? GetService(int index) => Services.ElementAtOrDefault(indexServices.IndexOf(index));

    public int GetProductIndex(ProductObject product) => NumberAt(indexProducts, Products.IndexOf(product));

    public int GetServiceIndex(ServiceObject service) => NumberAt(indexServices, Services.IndexOf(service));

    /// <summary>Products that are added later are not found by their item.</summary>
    public void IndexAllProducts()
    {
        if (productsIndexed) return;
        productsIndexed = true;
        // Places are stored, so removing or reordering products afterwards would leave them
        // pointing at other entries. If two products sell the same item, TryAdd keeps the first.
        for (var i = 0; i < Products.Count; i++)
            if (Products[i].GetInventoryItem() is { parentInventory: { } inventory } item) idToIndex.TryAdd((inventory.id, item.id), i);
    }

    public ProductObject? GetProductByInventoryID(int inventory, int item) => GetProductByInventoryID(inventory, item, out _);

    public ProductObject? GetProductByInventoryID(int inventory, int item, out int index)
    {
        IndexAllProducts();
        // The default has to be -1, since 0 is a real place.
        var place = idToIndex.GetValueOrDefault((inventory, item), -1);
        index = NumberAt(indexProducts, place);
        return place < 0 ? null : Products[place];
    }

    public ProductObject? GetProductByGUID(Guid item) => GetProductByGUID(item, out _);

    public ProductObject? GetProductByGUID(Guid item, out int index) => SellerOf(InventoryDatabase.GetItemByUniqueID(item), out index);

    /// <summary>What sells the item that keeps its state in a saved variable.</summary>
    public ProductObject? GetProductBySMGUID(Guid variable) => GetProductBySMGUID(variable, out _);

    public ProductObject? GetProductBySMGUID(Guid variable, out int index) =>
        SellerOf(InventoryDatabase.GetItemBySMVariableID(variable.ToString()), out index);

    public ProductObject? GetProductByName(string name) => GetProductByName(name, out _);

    public ProductObject? GetProductByName(string name, out int index)
    {
        // Goes by the item's dataName, so a name replaced through currname isn't found.
        var place = Products.FindIndex(product => product.GetInventoryItem()?.dataName == name);
        index = NumberAt(indexProducts, place);
        return place < 0 ? null : Products[place];
    }

    public ServiceObject? GetServiceByName(string name) => GetServiceByName(name, out _);

    public ServiceObject? GetServiceByName(string name, out int index)
    {
        var place = Services.FindIndex(service => service.name == name);
        index = NumberAt(indexServices, place);
        return place < 0 ? null : Services[place];
    }

    private ProductObject? SellerOf(InventoryItemData? item, out int index)
    {
        // Remains -1 when the item or its inventory is missing and the lookup below is skipped.
        index = -1;
        return item?.parentInventory is { } inventory ? GetProductByInventoryID(inventory.id, item.id, out index) : null;
    }

    private static int NumberAt(List<int> numbers, int place) => place < 0 ? -1 : numbers[place];
}
