using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The page of deals: three cards for gems, and one for a video.</summary>
public class IdleRiroStoreTab : StoreTab
{
    /// <summary>Show the free card.</summary>
    public required IdolPortrait giftPortrait;
    public required CardProgress giftProgress;

    private (RiroIdleData Card, bool IsNew)? given;

    public IdleRiroStoreTab()
    {
        (adItemKey, adReloadKey) = ("AD_FreeConsumable", "AD_ReloadStore");
        (storeItemsDataVar, reloadItemsDateVar, freeItemDateVar) = (SaveVariables.HallDeals, SaveVariables.HallDealsReload, SaveVariables.HallGift);
        (hoursToRefresh, timesToClaimAd, hoursCooldownFreeItem) = (4, 2, 8);
    }

    protected override NStoreObject Source => ZTGameManager.IdolsDatabase.IdolsStore;

    protected override bool KeepsTime => true;

    protected override bool HasMore => ZTGameManager.IdolsManager.CardsLeft > Cards.Count(static card => !card.isSold);

    private List<IdleRiroStoreItem> Deals => ContentItems.GetAllInChildren<IdleRiroStoreItem>(includeInactive: true);

    /// <summary>Puts an idol on the first card until the shop closes.</summary>
    public void SetFirstItem(ProductObject product) => Deals[0].SetData(this, product, purchased: false);

    public override void LoadSavedDeals()
    {
        if (itemsData.items.Count < Deals.Count) Refresh();
        else base.LoadSavedDeals();
    }

    public override void ProductPurchased(ProductObject product)
    {
        base.ProductPurchased(product);
        StorePopup.Get<IdleGachaStore>()!.CountDraws();
        StorePopup.contentPanel.GetInChildren<IdleStoreIAP>()!.ShowPrices();
    }

    protected override void ShowDeal(StoreCard card, ProductObject product, bool isSold) => ((IdleRiroStoreItem)card).SetData(this, product, isSold);

    /// <summary>A complete card would be sold out at once.</summary>
    protected override List<ProductObject> DrawDeals(int count, List<int> current) =>
        [.. base.DrawDeals(count, current).OrderBy(static product => product.GetInventoryItem() is { IsComplete: true })];

    protected override void ShowGiftProduct(ProductObject product)
    {
        giftPortrait.Show((RiroInventoryItemData)product.GetInventoryItem()!);
        giftProgress.Show(ZTGameManager.IdolsManager.GetUserRiroByID(product.inventoryId));
    }

    protected override void ShowGift()
    {
        base.ShowGift();
        // Who comes after the rest is not drawn yet.
        giftPortrait.Object.Active = giftProgress.Object.Active = !itemsData.isAdOnCooldown;
        ContentItems.Get<ShopShelf>()!.Fit();
    }

    protected override void Give(InventoryItemData item)
    {
        var isNew = !item.IsUnlocked();
        given = ZTGameManager.IdolsManager.UnlockRiroByList([(RiroInventoryItemData)item], Buy: false) is { } card ? (card, isNew) : null;
    }

    protected override void Reveal(InventoryItemData item)
    {
        if (given is not var (card, isNew) || !StorePopup.IsAlive()) return;
        BFD_Idle_Gacha.InPlaceOf(StorePopup)?.OpenBFD(card, isNew, static () => IdleStorePopup.Show(IdleStorePopup.DealsPage));
    }
}
