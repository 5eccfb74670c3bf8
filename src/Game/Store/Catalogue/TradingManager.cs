/*
 * Gives access to the catalogue and the stores, which Load fetches when either property is first
 * read. The other methods go through these properties, so callers needn't load anything. Without a
 * catalogue the stores can still be listed, while indexes are -1 and there are no default
 * currencies.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue and all stores, read once on first use.</summary>
public static class TradingManager
{
    private const string Folder = "Stores", CataloguePath = Folder + "/Trading";

    private static TradingObject? TradingObject;
    private static List<NStoreObject>? stores;

    public static TradingObject? tradingObject
    {
        get
        {
            Load();
            return TradingObject;
        }
    }

    public static List<NStoreObject> Stores
    {
        get
        {
            Load();
            return stores!;
        }
    }

    public static List<string> storeNames => Stores.ConvertAll(static store => store.storeName);

    public static NCurrency[] GetDefaultCurrencies() => tradingObject?.defualtCurrencies ?? [];

    public static int GetProductIndex(ProductObject product) => tradingObject?.GetProductIndex(product) ?? -1;

    public static int GetServiceIndex(ServiceObject service) => tradingObject?.GetServiceIndex(service) ?? -1;

    public static NStoreObject? GetStore(string name) => Stores.Find(store => store.storeName == name);

    public static int GetStoreIndex(string name) => Stores.FindIndex(store => store.storeName == name);

    /// <summary>
    /// Goes by the place in Stores, not by idStore; outside the list the result is null.
    /// </summary>
    public static NStoreObject? GetStore(int position) => Stores.ElementAtOrDefault(position);

    private static void Load()
    {
        if (stores is not null) return;
        // Assigned first because it marks loading as done: a call that comes back here during
        // Complete returns at once instead of loading again. A missing catalogue isn't looked for
        // again either.
        stores = [.. Assets.All<NStoreObject>(Folder)];
        TradingObject = Assets.Find<TradingObject>(CataloguePath);
        if (TradingObject is null)
        {
            Log.Error("The trading file don't exist!");
            return;
        }
        TradingObject.Complete();
        foreach (var store in stores) store.ComplainAboutUnpriced(TradingObject);
    }
}
