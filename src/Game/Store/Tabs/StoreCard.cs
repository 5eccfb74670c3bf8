using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A product with its price, and the button that buys it.</summary>
public abstract class StoreCard : Component
{
    protected const string RefusalSound = "SFX_Error";

    public Label title = null!, price = null!;

    /// <summary>The one that shows what the price is in.</summary>
    public SceneObject CurrencyCoins = null!, CurrencyShards = null!;

    /// <summary>Takes the button's place when the product is sold.</summary>
    public SceneObject soldTag = null!;
    public Button buyButton = null!;
    public StoreTab? storeTab;
    public ProductObject? product;
    public bool isSold;

    protected override void OnCreate() => buyButton.Clicked += Purchase;

    /// <summary>The button's press.</summary>
    public abstract void Purchase();

    protected void Show(StoreTab tab, ProductObject product, NStoreObject store, bool purchased)
    {
        (storeTab, this.product) = (tab, product);
        title.Text = "@" + product.nameKey;
        ShowPrice(store);
        SetSold(purchased);
    }

    /// <summary>What the store will ask for at this moment.</summary>
    protected void ShowPrice(NStoreObject store) => ShowPrice(ValueText.Cut(store.GetPrice(product!, NTimeManager.CurrentTime)[0]));

    protected void ShowPrice(int cost)
    {
        price.Text = Prices.Text(cost);
        CurrencyCoins.Active = cost > 0 && product!.defaultCurrency;
        CurrencyShards.Active = cost > 0 && !product!.defaultCurrency;
    }

    /// <summary>Buys one, unless the player has all of them. Whoever is short of money is led to where it comes from.</summary>
    protected bool TryBuy(NStoreObject store)
    {
        var isComplete = product!.GetInventoryItem() is { IsComplete: true };
        if (!isComplete && store.buyProduct(product, 1)) return true;
        buyButton.Refuse(RefusalSound);
        if (isComplete)
        {
            ZTGameManager.MainHud.PopUpInfo.Tell(storeTab!.TopAmountKey, PopUpInfoController.TypeInfo.Shop);
            return false;
        }
        storeTab!.StorePopup.SwitchToIAPs();
        return false;
    }

    protected void HandOver()
    {
        SetSold(true);
        storeTab!.ProductPurchased(product!);
    }

    /// <summary>What follows a purchase that was paid.</summary>
    protected void Report(Quest quest, string type, string set)
    {
        var place = buyButton.Object.WorldPosition;
        storeTab!.StorePopup.ShowSpending(inCoins: true, place.AsVector2());
        ZTGameManager.QuestManager.UpdateQuestProgress(quest, 1);
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PurchaseItems, 1);
        ZTAnalytics.Send("Item_Purchased", new() { ["Name"] = product!.name, ["Type"] = type, ["Cost"] = product.costAmmount, ["Set"] = set });
    }

    protected virtual void SetSold(bool sold)
    {
        isSold = sold;
        soldTag.Active = sold;
        buyButton.Object.Active = !sold;
    }
}
