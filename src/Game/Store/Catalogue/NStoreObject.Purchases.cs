/*
 * Sells this store's products and services to the player. Sells checks the shelf, CanPay reads
 * price and balances and compares them, analytics are sent, Pay writes the new balances, and then
 * the item is handed over or the service's action runs. The checks come before any payment, so a
 * refusal costs the player nothing. Pay subtracts from the balances that CanPay has read, so
 * nothing in between may change them.
 */
using Encore.Engine;

namespace Encore.Game;

// A purchase asks for the price and for nothing else: whoever must respect what is withdrawn asks that first.
public partial class NStoreObject
{
    public bool TryBuy(GenericObject entry, int quantity) => entry switch
    {
        ServiceObject service => buyService(service, quantity),
        ProductObject product => buyProduct(product, quantity),
        _ => false,
    };

    public bool buyProduct(int index, int quantity) => GetProduct(index) is { } product && buyProduct(product, quantity);

    public bool buyService(int index, int quantity) => GetService(index) is { } service && buyService(service, quantity);

    /// <summary>Takes the price and hands the item over, or does neither.</summary>
    public bool buyProduct(ProductObject product, int quantity)
    {
        if (!Sells(itemIds, GetIndexOfProduct(product), "product") || product.GetInventoryItem() is not { } item) return false;
        if (!CanPay(product, quantity, out var price, out var balances)) return false;
        // Sent before Pay and ChangeAmount: Money is the balance before the purchase, and
        // TotalItems below is counted before the item is handed over. Price is for one piece.
        FirebaseManager.SendEvents("ItemBrought", new("ItemBrought", product.name), new("Price", price[0]), new("Money", balances[0]));
        QXAnalyticsAdapter.SendEvent("ItemBrought", new()
        {
            ["Name"] = product.name,
            ["Price"] = price[0],
            ["TotalItems"] = GetUnlockedProducts().Count,
            ["IdStore"] = idStore,
            ["StoreName"] = storeName,
        });
        Pay(product, quantity, price, balances);
        item.ChangeAmount(quantity);
        ZTGameManager.Instance?.questManager?.CountPurchase(item, quantity);
        return true;
    }

    /// <summary>Takes the price and does what was bought, or does neither.</summary>
    public bool buyService(ServiceObject service, int quantity)
    {
        if (!Sells(servicesIds, GetIndexOfService(service), "service") || !CanPay(service, quantity, out var costs, out var balances)) return false;
        FirebaseManager.SendEvents("ServiceBrought", new("ServiceBrought", service.name), new("Price", costs[0]), new("Money", balances[0]));
        Pay(service, quantity, costs, balances);
        service.excecuteBuyClass(this, costs, service.Currencies);
        return true;
    }

    private bool Sells(List<int> numbers, int index, string kind)
    {
        if (numbers.Contains(index)) return true;
        Log.Error($"The {kind} {index} dont exist in this store ({storeName})");
        return false;
    }

    /// <summary>
    /// The price is for one piece, and both arrays are filled even when the answer is false. With a
    /// balance of 100 and a price of 30, quantity 3 passes (90) and 4 fails (120).
    /// </summary>
    private bool CanPay(GenericObject entry, int quantity, out double[] price, out double[] balances)
    {
        (price, balances) = (GetPrice(entry, NTimeManager.CurrentTime), entry.CurrencyValues);
        // A negative quantity would pass the comparison below and make Pay add money instead of
        // taking it.
        if (quantity < 1) return false;
        for (var i = 0; i < balances.Length; i++)
            if (balances[i] < price[i] * quantity) return false;
        return true;
    }

    /// <summary>
    /// The setter of CurrencyValues writes each currency in turn: 100 at a price of 30 for 3 pieces
    /// becomes 10.
    /// </summary>
    private static void Pay(GenericObject entry, int quantity, double[] price, double[] balances) =>
        entry.CurrencyValues = [.. balances.Zip(price, (balance, cost) => balance - cost * quantity)];
}
