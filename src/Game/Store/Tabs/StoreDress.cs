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

    protected override bool HasMore => Source.GetAllProducts().Count(static product => !IsOwned(product)) > Cards.Count(static card => !card.isSold);

    protected override void OnStart()
    {
        base.OnStart();
        onBuy += AlertDress;
    }

    /// <summary>Points to the dressing room, where the new things are.</summary>
    public void AlertDress() => Alert(ZTGameManager.MainHud.BottomLayoutController.Dress);

    /// <summary>What the player has already is avoided as far as possible.</summary>
    protected override List<ProductObject> DrawDeals(int count, List<int> current) =>
        [.. Clothes.GetPoolDressing(PoolSize, [.. Source.GetAllProducts().Where(IsOwned).Select(static product => product.inventoryId), .. current]).OrderBy(IsOwned)];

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
