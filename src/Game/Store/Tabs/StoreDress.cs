using Encore.Engine;

namespace Encore.Game;

/// <summary>Sells clothes for the avatar.</summary>
public class StoreDress : StoreTab
{
    /// <summary>How many are drawn, whatever the number of cards.</summary>
    private const int PoolSize = 8;

    /// <summary>Shows the gift.</summary>
    public required DressDisplay dressingDisplay;

    public StoreDress()
    {
        (adItemKey, adReloadKey) = ("AD_FreeDressing", "AD_ReloadDressingStore");
        (storeItemsDataVar, reloadItemsDateVar, freeItemDateVar) = (SaveVariables.ClothesDeals, SaveVariables.ClothesReload, SaveVariables.ClothesGift);
    }

    private static DressingDatabaseManager Clothes => ZTGameManager.DressingDatabaseManager;

    protected override NStoreObject Source => Clothes.AllDressingStore;

    protected override bool HasMore
    {
        get
        {
            var products = Source.GetAllProducts();
            // No second copy takes the place of something new.
            if (Cards.TrueForAll(static card => IsLacking(card.product))) return products.Count(IsLacking) > Cards.Count;
            return products.Count(static product => !IsOwned(product)) > Cards.Count(static card => !card.isSold);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        onBuy += AlertDress;
    }

    /// <summary>Points to the dressing room, where the new things are.</summary>
    public void AlertDress() => Alert(ZTGameManager.MainHud.BottomLayoutController.Dress);

    /// <summary>
    /// One of each kind is drawn first. Whatever the player has already of that makes room for something new, and second copies hang here only
    /// once there is nothing else.
    /// </summary>
    protected override List<ProductObject> DrawDeals(int count, List<int> current)
    {
        var all = Source.GetAllProducts();
        var drawn = Clothes.GetPoolDressing(PoolSize, [.. all.Where(IsOwned).Select(static product => product.inventoryId), .. current]);
        var others = all.FindAll(product => !drawn.Contains(product) && !Clothes.DefaultProducts.Contains(product.inventoryId));
        others.Shuffle();
        return [.. drawn.Concat(others.OrderBy(product => current.Contains(product.inventoryId))).OrderByDescending(IsLacking).ThenBy(IsOwned)];
    }

    protected override void ShowDeal(StoreCard card, ProductObject product, bool isSold) =>
        ((StoreItem)card).SetData(this, product, Source, isSold || IsOwned(product), dressing: true);

    private static bool IsOwned(ProductObject product) => product.GetInventoryItem() is { IsComplete: true };

    /// <summary>Nothing that the player has, for one is enough.</summary>
    protected override List<ProductObject> Gifts()
    {
        List<ProductObject> left = [];
        foreach (var product in Source.GetAllProducts())
        {
            if (product.GetInventoryItem()?.GetAmount() <= 0 && !Clothes.DefaultProducts.Contains(product.inventoryId)) left.Add(product);
            else Log.Info("REMOVING " + Numbers.Plain(product.inventoryId));
        }
        Log.Info("Items left " + Numbers.Plain(left.Count));
        return left;
    }

    protected override void ShowGiftProduct(ProductObject product) => StoreItem.Show(product, dressingDisplay);
}
