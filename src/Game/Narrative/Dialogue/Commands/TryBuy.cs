using Encore.Engine;

namespace Encore.Game;

/// <summary>Buys one unit in a store; the commands under it run when that worked.</summary>
public class TryBuy : Condition
{
    public NStoreObject? Store;

    /// <summary>The number of a product, which is that of its item, or of a service; -1: nothing.</summary>
    public int itemIds = -1;

    /// <summary>A product, else a service.</summary>
    public bool product;

    public override bool HasNeededProperties => Store is not null && itemIds != -1;

    public override Color GetButtonColor() => new(0.99215686f, 0.99215686f, 0.5882353f);

    public override string GetSummary()
    {
        if (Store is null) return "Error: No store selected";
        if (itemIds == -1) return "Error: No product/service selected";
        var kind = product ? "Product" : "Service";
        var isSold = (product ? Store.itemIds : Store.servicesIds).Contains(itemIds);
        var name = !isSold ? null : product ? Store.GetProduct(itemIds)?.name : Store.GetService(itemIds)?.name;
        return name is null ? $"{Store.storeName}(Invalid {kind} ID)" : $"Store: \"{Store.storeName}\" {kind}: \"{name}\"";
    }

    protected override bool EvaluateCondition() => product ? Store!.buyProduct(itemIds, 1) : Store!.buyService(itemIds, 1);
}
