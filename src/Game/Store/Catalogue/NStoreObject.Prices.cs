namespace Encore.Game;

// Of all modifiers that hold at a date only one decides: the store's own for the entry, else the store's for everything, else
// one of the entry itself.
public partial class NStoreObject
{
    /// <summary>Place of an entry on the shelf, or -1.</summary>
    public int GetInternalIndex(GenericObject entry) => entry switch
    {
        ProductObject product => itemIds.IndexOf(GetIndexOfProduct(product)),
        ServiceObject service => servicesIds.IndexOf(GetIndexOfService(service)),
        _ => -1,
    };

    public ModifiersList? GetVaultOfModifiers(GenericObject entry) => entry switch
    {
        ProductObject => modifiers,
        ServiceObject => servicesModifiers,
        _ => null,
    };

    /// <summary>Place of the modifier that holds among the store's own for an entry, or -1.</summary>
    public int EvaluateModifiers(GenericObject entry, DateTime date) => NEconomyModifier.LastOf(ModifiersOf(entry), date);

    public int Evaluate(int index, DateTime date, bool isProduct) => Find(index, isProduct) is { } entry ? EvaluateModifiers(entry, date) : -1;

    public int EvaluateStoreModifier(DateTime date) => NEconomyModifier.LastOf(storeModifier, date);

    public NEconomyModifier? GetModifier(GenericObject entry, DateTime date) => StoresModifier(entry, date) ?? entry.GetModifier(date);

    public NEconomyModifier? GetModifier(int index, DateTime date, bool isProduct) => Find(index, isProduct) is { } entry ? GetModifier(entry, date) : null;

    /// <summary>One amount for each currency. What is withdrawn has its base price.</summary>
    public double[] GetPrice(GenericObject entry, DateTime date) => StoresModifier(entry, date) switch
    {
        { available: true } modifier => modifier.GetPrices(entry.costAmmounts),
        null when entry.isAvailable(date) => [.. entry.GetPurchasePrices(date)],
        _ => [.. entry.costAmmounts],
    };

    public double[] getPrice(int index, DateTime date, bool isProduct) => Find(index, isProduct) is { } entry ? GetPrice(entry, date) : [];

    public bool IsAvailable(GenericObject entry, DateTime date) => entry.available && (StoresModifier(entry, date)?.available ?? entry.isAvailable(date));

    public bool IsAvailable(int index, DateTime date, bool isProduct) => Find(index, isProduct) is { } entry && IsAvailable(entry, date);

    /// <summary>What the player does not have yet and could buy. A modifier of the store offers even what the entry itself withholds.</summary>
    public List<ProductObject> GetAvailableProducts(DateTime date) =>
        GetAllProducts().FindAll(product => product.GetInventoryItem()?.GetAmount() <= 0 && IsOffered(product, date));

    public List<ServiceObject> GetAvailableServices(DateTime date) => GetAllServices().FindAll(service => IsOffered(service, date));

    private bool IsOffered(GenericObject entry, DateTime date) => StoresModifier(entry, date)?.available ?? entry.isAvailable(date);

    private NEconomyModifier? StoresModifier(GenericObject entry, DateTime date)
    {
        var own = ModifiersOf(entry);
        return NEconomyModifier.LastOf(own, date) is >= 0 and var index ? own[index]
            : EvaluateStoreModifier(date) is >= 0 and var general ? storeModifier[general]
            : null;
    }

    private List<NEconomyModifier> ModifiersOf(GenericObject entry) =>
        GetVaultOfModifiers(entry)?.arrayModifiers.ElementAtOrDefault(GetInternalIndex(entry))?.modifiers ?? [];

    private static GenericObject? Find(int index, bool isProduct) => Catalogue?.Find(index, isProduct);
}
