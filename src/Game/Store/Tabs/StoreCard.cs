using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A product with its price, and the button that buys it.</summary>
public abstract class StoreCard : Component
{
    protected const string RefusalSound = "SFX_Error";

    /// <summary>How long the picture hops.</summary>
    internal const float HopSeconds = 1.2f;

    private const float HopHeight = 50;

    public Label title = null!, price = null!;

    /// <summary>The one that shows what the price is in.</summary>
    public SceneObject CurrencyCoins = null!, CurrencyShards = null!;

    /// <summary>Takes the button's place when the product is sold.</summary>
    public SceneObject soldTag = null!;
    public Button buyButton = null!;

    /// <summary>The product's picture. It hops when somebody buys it.</summary>
    public SceneObject thing = null!;

    /// <summary>Says by how much the price is cut, while it is.</summary>
    public SceneObject? saleBadge;
    public StoreTab? storeTab;
    public ProductObject? product;
    public bool isSold;

    /// <summary>Whose price is shown; none while the card has one of its own.</summary>
    private NStoreObject? seller;
    private (int Cost, bool IsOffered) shown = (0, true);
    private double shownSince;

    /// <summary>A tap of now was meant for this product.</summary>
    protected bool IsMeant => StrayTaps.IsMeantFor(shownSince);

    /// <summary>The academy's store; the hall's cards count and celebrate for themselves.</summary>
    protected virtual StorePopup Popup => (StorePopup)storeTab!.StorePopup;

    protected override void OnCreate() => buyButton.Clicked += Purchase;

    /// <summary>The button's press.</summary>
    public abstract void Purchase();

    /// <summary>Follows a price that changes while the card is seen. Answers whether it did.</summary>
    public bool UpdatePrice()
    {
        if (seller is null || OfferOf(seller) == shown) return false;
        ShowPrice(seller);
        return true;
    }

    protected void Show(StoreTab? tab, ProductObject product, NStoreObject store, bool purchased)
    {
        if (this.product != product) shownSince = Time.Now;
        (storeTab, this.product) = (tab, product);
        title.Text = "@" + product.nameKey;
        ShowPrice(store);
        SetSold(purchased);
    }

    /// <summary>What the store will ask for at this moment.</summary>
    protected void ShowPrice(NStoreObject store)
    {
        seller = store;
        ShowOffer(OfferOf(store));
    }

    protected void ShowPrice(int cost)
    {
        seller = null;
        ShowOffer((cost, true));
    }

    protected bool TryBuy(NStoreObject store) => TryBuy(() => store.buyProduct(product!, 1));

    /// <summary>Buys one of what the player saw, at the price that is shown, unless the player has all of them. Whoever is short of money is led to where it comes from.</summary>
    protected bool TryBuy(Func<bool> buy)
    {
        if (UpdatePrice() || !shown.IsOffered || !IsMeant)
        {
            buyButton.Refuse(RefusalSound);
            return false;
        }
        var isComplete = product!.GetInventoryItem() is { IsComplete: true };
        if (!isComplete && buy()) return true;
        buyButton.Refuse(RefusalSound);
        if (isComplete)
        {
            Log.Info("Limited dress");
            ZTGameManager.MainHud.PopUpInfo.Tell(storeTab?.TopAmountKey ?? "Store_AllYours",
                storeTab is StoreFurniture ? PopUpInfoController.TypeInfo.Furniture : PopUpInfoController.TypeInfo.Shop);
        }
        else
        {
            StorePopup.LeadToPacks(product.defaultCurrency ? CurrencyController.CurrencyType.Coins : CurrencyController.CurrencyType.Cash);
        }
        return false;
    }

    protected void HandOver()
    {
        SetSold(true);
        storeTab!.ProductPurchased(product!);
    }

    /// <summary>What follows a purchase that was paid.</summary>
    protected void Report(string type, string set)
    {
        Celebrate();
        ZTAnalytics.Send("Item_Purchased", new() { ["Name"] = product!.name, ["Type"] = type, ["Cost"] = shown.Cost, ["Set"] = set });
    }

    protected void Celebrate()
    {
        Popup.CurrencySpending(CurrencyController.CurrencyType.Coins, buyButton.Object.WorldPosition.AsVector2());
        thing.PunchPosition(new Vector2(0, HopHeight), HopSeconds);
        thing.PunchScale(thing.Scale * new Vector2(-0.1f, 0.2f), HopSeconds);
    }

    private (int Cost, bool IsOffered) OfferOf(NStoreObject store) =>
        (ValueText.Cut(store.GetPrice(product!, NTimeManager.CurrentTime)[0]), store.IsAvailable(product!, NTimeManager.CurrentTime));

    private void ShowOffer((int Cost, bool IsOffered) offer)
    {
        if (offer.IsOffered != shown.IsOffered) buyButton.Interactable = offer.IsOffered;
        shown = offer;
        var hasPrice = offer is { Cost: > 0, IsOffered: true };
        price.Text = offer.IsOffered ? Prices.Text(offer.Cost) : "@Store_Sold";
        CurrencyCoins.Active = hasPrice && product!.defaultCurrency;
        CurrencyShards.Active = hasPrice && !product!.defaultCurrency;
        if (saleBadge is null) return;
        saleBadge.Active = hasPrice && offer.Cost < product!.costAmmount;
        // In steps of five, and never more than is true: whole prices make odd shares.
        if (saleBadge.Active)
            saleBadge.GetInChildren<Label>(includeInactive: true)!.Text = "-" + Numbers.Percent(20 * (product!.costAmmount - offer.Cost) / product.costAmmount * 5);
    }

    protected virtual void SetSold(bool sold)
    {
        isSold = sold;
        soldTag.Active = sold;
        buyButton.Object.Active = !sold;
    }
}
