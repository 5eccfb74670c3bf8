using Encore.Engine;

namespace Encore.Game;

/// <summary>A food on sale.</summary>
public class StoreConsumablesItem : StoreCard
{
    public required Image image;

    /// <summary>The first food of all is a present.</summary>
    public bool forceFree;

    private static NStoreObject Store => ZTGameManager.ConsumablesDatabaseManager.ConsumablesStore;

    protected override void OnEnable()
    {
        if (!forceFree || !ZTTutorialController.Finished) return;
        Log.Info("Disable Force Free");
        forceFree = false;
        ShowPrice(Store);
    }

    public void SetData(StoreConsumables store, ProductObject product, bool purchased)
    {
        Show(store, product, Store, purchased);
        image.Picture = product.sprite;
        if (forceFree) SetFree();
    }

    public void SetFree()
    {
        forceFree = true;
        ShowPrice(0);
    }

    public override void Purchase()
    {
        Log.Info("Purchased");
        if (isSold) return;
        if (forceFree)
        {
            var item = product!.GetInventoryItem()!;
            item.ChangeAmount(1);
            Log.Info("Purchased free");
            HandOver();
        }
        else if (TryBuy(Store))
        {
            HandOver();
            Report("Food", "Food");
        }
    }
}
