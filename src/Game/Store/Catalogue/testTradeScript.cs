using Encore.Engine;

namespace Encore.Game.Glenwisp;

/// <summary>Tells the log of a purchase, for services that are being tried out.</summary>
public sealed class testTradeScript : OnTrade
{
    public static void OnBuyService(ServiceObject service, NStoreObject store, double[] costs, NCurrency[] currencies) => Log.Info("Buy");

    public static void OnBuyProduct(ProductObject product, NStoreObject store, double[] costs, NCurrency[] currencies) => Log.Info("Buy");
}
