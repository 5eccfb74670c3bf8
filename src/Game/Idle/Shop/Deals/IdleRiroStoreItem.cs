using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>An idol's card on sale. It can be bought again and again, until it is complete.</summary>
public class IdleRiroStoreItem : StoreCard
{
    /// <summary>It costs nothing, once.</summary>
    public bool forceFree;

    public required IdolPortrait portrait;
    public required CardProgress progress;

    public ProductObject? Product => product;

    /// <param name="page">Where it lies.</param>
    /// <param name="product">What it sells.</param>
    /// <param name="purchased">Makes no difference here.</param>
    public void SetData(StoreTab page, ProductObject product, bool purchased)
    {
        var card = ZTGameManager.IdolsManager.GetUserRiroByID(product.inventoryId);
        Object.Name = product.name;
        Show(page, product, ZTGameManager.IdolsDatabase.IdolsStore, card is { IsComplete: true });
        if (forceFree) ShowPrice(0);
        portrait.Show((RiroInventoryItemData)product.GetInventoryItem()!);
        progress.Show(card);
    }

    public void SetFree()
    {
        forceFree = true;
        ShowPrice(0);
        SetSold(false);
    }

    public override void Purchase()
    {
        if (isSold || product is null || !IsMeant || storeTab is not { StorePopup: IdleStorePopup shop } page) return;
        var wasFree = forceFree;
        if (wasFree)
        {
            forceFree = false;
            ZTGameManager.IdolsManager.Receive(product.GetInventoryItem()!, evolves: true);
        }
        else if (!ZTGameManager.IdolsManager.UnlockRiro(product, force: false, LevelUp: true))
        {
            buyButton.Refuse(RefusalSound);
            shop.LeadToPacks(CurrencyController.CurrencyType.Cash);
            return;
        }
        page.ProductPurchased(product);
        shop.CurrencySpending(CurrencyController.CurrencyType.Cash, buyButton.Object.WorldPosition.AsVector2());
        portrait.Object.PunchScale(0.15f, 0.6f);
        SetData(page, product, purchased: true);
        if (wasFree) SetSold(true);
    }

    protected override void SetSold(bool sold)
    {
        isSold = soldTag.Active = sold;
        buyButton.Interactable = !sold;
    }
}
