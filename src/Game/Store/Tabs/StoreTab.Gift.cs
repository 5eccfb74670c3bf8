using Encore.Engine;

namespace Encore.Game;

// The free product: one for each video, some times in a row, then a rest.
public abstract partial class StoreTab
{
    /// <summary>When the first gift of a row was taken, by page. Opening the store anew must not begin a new row.</summary>
    private static readonly Dictionary<string, DateTime> FirstClaims = [];

    public float hoursCooldownFreeItem = 4;
    public int timesToClaimAd = 3;

    /// <summary>Hours after which a row that was not taken to its end begins anew.</summary>
    public float timeToResetClaimAd = 24;

    public SceneObject giftCard = null!;
    public Label timerFreeItemText = null!;
    public Button adButton = null!;

    /// <summary>The gift, and the parcel that takes its place during the rest, when the next one is not drawn yet.</summary>
    public SceneObject? giftShown, giftWrapped;

    /// <summary>The gift; null: nothing is left to give.</summary>
    public ProductObject? adProduct;

    /// <summary>Its video was asked for. It stays set when the player leaves the video early, since nobody is called back then.</summary>
    public bool isInAd;

    /// <summary>When the rest ends.</summary>
    public DateTime FreeItemTime
    {
        get => SavedDate.Read(freeItemDateVar, TimeSpan.FromHours(hoursCooldownFreeItem));
        set => SaveManager.SetPersistentVariable(freeItemDateVar, value);
    }

    /// <summary>Chooses another gift, which is not for sale here either unless there is nothing else.</summary>
    public virtual void SetUpFreeItem()
    {
        var last = itemsData.adOffer?.productId;
        var all = Gifts().FindAll(CanBeGiven);
        var others = all.FindAll(product => product.inventoryId != last && !itemsData.items.Exists(deal => deal.productId == product.inventoryId));
        var pool = others.Count > 0 ? others : all;
        Log.Info(string.Create(SaveCulture.Instance, $"Possible products: {pool.Count}"));
        SetGift(pool.Count > 0 ? Chance.Pick(pool) : null);
        itemsData.SetAdOffer(adProduct?.inventoryId ?? -1);
        SaveProgress();
    }

    public virtual void LoadSavedAd()
    {
        SetGift(Find(itemsData.adOffer?.productId ?? -1));
        // It may have come by another way since.
        if (adProduct is null || !CanBeGiven(adProduct)) SetUpFreeItem();
    }

    /// <summary>The rest is over.</summary>
    public virtual void RefreshAd()
    {
        itemsData.SetTimesAd(0);
        itemsData.SetAdCooldown(false);
        SetUpFreeItem();
    }

    public virtual void TapAdButton()
    {
        // New deals may bring another gift while the video runs.
        if ((isInAd && CommercialScreen.IsOnAir) || adProduct is not { } promised || itemsData.adOffer is { isSold: true } || !TimeHasPassed(FreeItemTime)) return;
        isInAd = true;
        Zevra.Ads?.ShowVideoAd((_, completed) => ClaimFreeItem(promised, completed), adItemKey);
    }

    public void NoNewItemsLeft() => giftCard.Active = false;

    protected virtual List<ProductObject> Gifts() => Source.GetAllProducts();

    protected abstract void ShowGiftProduct(ProductObject product);

    /// <summary>No video is watched for something that the player cannot hold more of.</summary>
    protected virtual bool CanBeGiven(ProductObject product) => IsOffered(product) && product.GetInventoryItem() is { IsComplete: false };

    private void SetGift(ProductObject? product)
    {
        adProduct = product;
        if (product is not null) ShowGiftProduct(product);
    }

    protected virtual void ShowGift()
    {
        var isResting = itemsData.isAdOnCooldown;
        if (adProduct is null) NoNewItemsLeft();
        else giftCard.Active = VideoOffers.Exist;
        giftShown?.Active = !isResting;
        giftWrapped?.Active = isResting;
        timerFreeItemText.Object.Active = isResting;
        if (isResting) timerFreeItemText.Text = TimeText(FreeItemTime);
        adButton.Object.Active = !isResting;
        adButton.Interactable = VideoOffers.IsReady;
    }

    private void ClaimFreeItem(ProductObject promised, bool completed)
    {
        isInAd = false;
        if (!completed || promised.GetInventoryItem() is not { } item) return;
        Log.Info(item.dataName);
        Give(item);
        RaiseBought(promised);
        CountClaim();
        Reveal(item);
        Log.Info("Ad showed " + itemsData.timesClaimedAd);
    }

    protected virtual void Give(InventoryItemData item) => item.ChangeAmount(1);

    private void CountClaim()
    {
        if (itemsData.timesClaimedAd == 0)
        {
            FirstClaims[storeItemsDataVar] = NTimeManager.CurrentTime;
            itemsData.SetFirstClaimedDate(NTimeManager.CurrentTime);
        }
        itemsData.SetTimesAd(itemsData.timesClaimedAd + 1);
        if (itemsData.timesClaimedAd < timesToClaimAd)
        {
            SetUpFreeItem();
            return;
        }
        FreeItemTime = NTimeManager.CurrentTime.AddHours(hoursCooldownFreeItem);
        itemsData.SetAdCooldown(true);
        SaveProgress();
    }

    /// <summary>Celebrates the gift in front of the academy, and comes back to where such things are sold.</summary>
    protected virtual void Reveal(InventoryItemData item)
    {
        if (ZTGameManager.BFDManager.BFD_Items is not { } reveal) return;
        if (StorePopup.IsAlive()) StorePopup.OnCloseButton();
        var hud = ZTGameManager.MainHud;
        reveal.OpenBFD([item], item switch
        {
            DecorationInventoryData => hud.OpenStoreFurniture,
            DressingInventoryData => hud.OpenStoreClothes,
            _ => hud.OpenStoreFood,
        }, null);
    }
}
