using Encore.Engine;

namespace Encore.Game;

/// <summary>Sells food.</summary>
public class StoreConsumables : StoreTab
{
    /// <summary>Shows the gift.</summary>
    public required Image adProductIcon;

    public StoreConsumables()
    {
        (adItemKey, adReloadKey) = ("AD_FreeConsumable", "AD_ReloadConsumablesStore");
        (storeItemsDataVar, reloadItemsDateVar, freeItemDateVar) = (SaveVariables.FoodDeals, SaveVariables.FoodReload, SaveVariables.FoodGift);
    }

    protected override NStoreObject Source => ZTGameManager.ConsumablesDatabaseManager.ConsumablesStore;

    /// <summary>Puts a food on the first card until the store closes, for somebody who needs just that.</summary>
    public void SetFirstItem(ProductObject firstProduct)
    {
        var cards = ContentItems.GetAllInChildren<StoreConsumablesItem>(includeInactive: true);
        if (cards is not [var card, ..]) return;
        // So that it does not lie there twice, at two prices.
        if (card.product is { } before && card.product != firstProduct) cards.Find(other => other.product == firstProduct)?.SetData(this, before, card.isSold);
        card.SetData(this, firstProduct, purchased: false);
        Log.Info(card.Name);
    }

    public override void SetupDeals()
    {
        Log.Info($"Opened store {ZTTutorialController.RequestFinished}");
        base.SetupDeals();
    }

    public override void LoadSavedDeals()
    {
        Log.Info("Load data food data");
        base.LoadSavedDeals();
    }

    protected override void ShowDeal(StoreCard card, ProductObject product, bool isSold) => ((StoreConsumablesItem)card).SetData(this, product, isSold);

    protected override void ShowGiftProduct(ProductObject product) => adProductIcon.Picture = product.sprite;
}
