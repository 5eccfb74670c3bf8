namespace Encore.Game;

// Conversations name products and services by their place in the store. Nothing is ever out of stock yet.
public partial class NStoreObject
{
    public string storeName = "";
    public List<ServiceObject> services = [];

    /// <summary>A list of the caller's own.</summary>
    public List<ServiceObject> GetAllServices() => [.. services];

    public ProductObject? GetProduct(int index) => items.ElementAtOrDefault(index);

    public ServiceObject? GetService(int index) => services.ElementAtOrDefault(index);

    public InventoryItemData? GetInventoryItem(int index) => GetProduct(index)?.GetInventoryItem();

    public bool IsAvailable(int index, DateTime date, bool isItem) => Find(index, isItem) is not null;

    /// <summary>One amount for each currency that it costs.</summary>
    public List<double> getPrice(int index, DateTime date, bool isItem) => Find(index, isItem) is { } found ? [found.price] : [];

    public bool buyProduct(int index, int quantity) => GetProduct(index) is { } product && buyProduct(product, quantity);

    public bool buyService(int index, int quantity)
    {
        var purse = ZTGameManager.CurrencyController;
        if (GetService(index) is not { } service || quantity < 1 || (long)service.price * quantity > purse.BalanceOf(service.currency)) return false;
        purse.SubtractFrom(service.currency, -service.price * quantity);
        return true;
    }

    private GenericObject? Find(int index, bool isItem) => isItem ? GetProduct(index) : GetService(index);
}
