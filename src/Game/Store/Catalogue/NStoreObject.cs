using Encore.Engine;

namespace Encore.Game;

/// <summary>A store: a part of the catalogue, with prices of its own if it likes.</summary>
public partial class NStoreObject : DataAsset
{
    /// <summary>Numbers that saved records know the store by.</summary>
    public int idStore;
    public string storeName = "NewStore";
    public List<NEconomyModifier> storeModifier = [];

    /// <summary>How screens that restock by themselves choose what to show.</summary>
    public int minNumberOfCheapItems = 1, numberOfShowedItems = 3, restockTimeInSeconds = 5;

    /// <summary>The catalogue's numbers of what is sold here, in the order of the shelf.</summary>
    public List<int> itemIds = [], servicesIds = [];

    /// <summary>Modifiers for one entry each, in the same order. A store without any leaves them out.</summary>
    public ModifiersList modifiers = new(), servicesModifiers = new();
    public int lastProductIndex, lastServiceIndex;

    private List<ProductObject>? items;

    public NStoreObject()
    {
    }

    public NStoreObject(int idStore) => this.idStore = idStore;

    public sealed class ModifiersList
    {
        public List<ModifiersContainer> arrayModifiers = [];
    }

    public sealed class ModifiersContainer(List<NEconomyModifier>? modifiers)
    {
        public List<NEconomyModifier> modifiers = modifiers ?? [];

        public ModifiersContainer() : this(null)
        {
        }
    }

    public string StorePref => $"StoreReload_{idStore}";
    public int RestockTimeInSeconds => restockTimeInSeconds;

    private static TradingObject? Catalogue => TradingManager.tradingObject;

    public int GetPrefsKey() => idStore;

    /// <summary>What is sold here, in order. It is the store's own list: copy it before changing it.</summary>
    public List<ProductObject> GetAllProducts()
    {
        if (items?.Count != itemIds.Count) items = [.. itemIds.Select(GetProduct).OfType<ProductObject>()];
        return items;
    }

    internal void ComplainAboutUnpriced(TradingObject catalogue)
    {
        foreach (var number in itemIds.Where(number => catalogue.GetProduct(number) is null))
            Log.Error($"data/{Path}.json: itemIds: {Numbers.Plain(number)} has no price in data/{catalogue.Path}.json");
    }

    public List<ServiceObject> GetAllServices() => [.. servicesIds.Select(GetService).OfType<ServiceObject>()];

    public List<InventoryItemData> GetAllInventoryItems() => [.. itemIds.Select(GetInventoryItem).OfType<InventoryItemData>()];

    /// <summary>What the player has some of.</summary>
    public List<ProductObject> GetUnlockedProducts() => GetAllProducts().FindAll(static product => product.GetInventoryItem()?.IsUnlocked() == true);

    // The rest is answered by the catalogue, whether the entry is sold here or not.

    public ProductObject? GetProduct(int index) => Catalogue?.GetProduct(index);

    public ServiceObject? GetService(int index) => Catalogue?.GetService(index);

    public InventoryItemData? GetInventoryItem(int index) => GetProduct(index)?.GetInventoryItem();

    public InventoryItemData? GetInventoryItem(ProductObject product) => product.GetInventoryItem();

    public int GetInventoryType(ProductObject product) => product.inventoryType?.id ?? -1;

    public int GetInventoryType(int index) => GetProduct(index) is { } product ? GetInventoryType(product) : -1;

    public int GetIndexOfProduct(ProductObject product) => TradingManager.GetProductIndex(product);

    public int GetIndexOfService(ServiceObject service) => TradingManager.GetServiceIndex(service);

    public ProductObject? GetProductByName(string name) => Catalogue?.GetProductByName(name);

    public ServiceObject? GetServiceByName(string name) => Catalogue?.GetServiceByName(name);

    public ProductObject? GetProductByInventoryID(int inventory, int item, out int index)
    {
        index = -1;
        return Catalogue?.GetProductByInventoryID(inventory, item, out index);
    }

    public ProductObject? GetProductByInventoryItem(InventoryItemData item) => GetProductByGUID(item.uniqueID, out _);

    public ProductObject? GetProductBySMGUID(Guid variable) => Catalogue?.GetProductBySMGUID(variable);

    public ProductObject? GetProductByGUID(string item, out int index)
    {
        if (Guid.TryParse(item, out var id)) return GetProductByGUID(id, out index);
        Log.Error("The ItemId is not a valid Guid");
        index = -1;
        return null;
    }

    public ProductObject? GetProductByGUID(Guid item, out int index)
    {
        index = -1;
        return Catalogue?.GetProductByGUID(item, out index);
    }
}
