using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The price list of the whole game. Every entry has a number of its own, which stores and saved records know it by; it says
/// nothing about the entry's place in the list.
/// </summary>
public partial class TradingObject : DataAsset
{
    public int version = 1;
    public List<ProductObject> Products = [];

    /// <summary>The products' numbers. A product that has none is known by that of its item.</summary>
    public List<int> indexProducts = [];
    public List<ServiceObject> Services = [];
    public List<int> indexServices = [];

    /// <summary>What everything is paid in that names no currency.</summary>
    public NCurrency[] defualtCurrencies = [];
    public string defualtOldCurrency = "";

    public string defualtCurrency => defualtCurrencies.Length > 0 ? defualtCurrencies[0].guid : "";

    public int findCurrency(NCurrency wanted) => NCurrency.IndexOf(defualtCurrencies, wanted);

    public int findCurrency(InventoryItemData wanted) => NCurrency.IndexOf(defualtCurrencies, wanted);

    public int findCurrency(VariableBase wanted) => NCurrency.IndexOf(defualtCurrencies, wanted);

    public double[] GetPrice(NStoreObject store, GenericObject entry, DateTime date) => store.GetPrice(entry, date);

    public double[] GetPrice(GenericObject entry, DateTime date) => entry.GetPurchasePrices(date);

    public double[] GetProductPrice(int index, DateTime date) => GetProduct(index)?.GetPurchasePrices(date) ?? [];

    public double[] GetServicePrice(int index, DateTime date) => GetService(index)?.GetPurchasePrices(date) ?? [];

    /// <summary>The main currency of an entry.</summary>
    public Guid GetCurrency(int index, bool isProduct)
    {
        var own = Find(index, isProduct) is { defaultCurrency: false } entry ? entry.costCurrencies[0].GetGuid : Guid.Empty;
        return own == Guid.Empty && defualtCurrencies.Length > 0 ? defualtCurrencies[0].GetGuid : own;
    }

    public NCurrency[] GetCurrencies(GenericObject? entry) => entry?.Currencies ?? defualtCurrencies;

    public NCurrency[] GetCurrencies(int index, bool isProduct) => GetCurrencies(Find(index, isProduct));

    /// <summary>What is for sale as far as the entries themselves know.</summary>
    public List<ProductObject> GetAvailableProducts(DateTime date) => Products.FindAll(product => product.isAvailable(date));

    public List<ServiceObject> GetAvailableServices(DateTime date) => Services.FindAll(service => service.isAvailable(date));

    internal GenericObject? Find(int index, bool isProduct) => isProduct ? GetProduct(index) : GetService(index);

    /// <summary>Gives a number to the products that came without one.</summary>
    internal void Complete()
    {
        for (var i = indexProducts.Count; i < Products.Count; i++)
        {
            var product = Products[i];
            indexProducts.Add(product.inventoryId);
            if (product.inventoryId < 0) Log.Error($"data/{Path}.json: Products[{i}]: there is no item {(product.oldID > 0 ? Numbers.Plain(product.oldID) : product.itemGUID)}");
        }
    }
}
