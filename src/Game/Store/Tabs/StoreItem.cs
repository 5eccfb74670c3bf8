using Encore.Engine;

namespace Encore.Game;

/// <summary>Something to wear on sale, or a piece of furniture.</summary>
public class StoreItem : StoreCard
{
    /// <summary>A card has one of them: for furniture, or for clothes.</summary>
    public DecorationItemDisplay? itemDisplay;
    public DressDisplay? dressDisplay;

    /// <summary>What a piece is for; its badge goes with it.</summary>
    public Image? typeIcon;

    public NStoreObject? storeSource;
    public bool isDressing;

    public void SetData(StoreTab storeTab, ProductObject product, NStoreObject store, bool purchased, bool dressing)
    {
        Object.Name = product.name;
        (storeSource, isDressing) = (store, dressing);
        typeIcon?.Object.Parent!.Active = false;
        Show(storeTab, product, store, purchased);
        if (dressing) Show(product, dressDisplay!);
        else Show(product, itemDisplay!);
    }

    public void SetTypeIcon(Picture newType)
    {
        typeIcon!.Picture = newType;
        typeIcon.Object.Parent!.Active = true;
    }

    public override void Purchase()
    {
        if (isSold || !TryBuy(storeSource!)) return;
        HandOver();
        var set = DecorationItemsDatabase.GetItemByInventoryID(product!.inventoryId)?.ParentSet?.Name ?? "Clothes";
        Report(isDressing ? "Clothes" : "Furniture", set);
    }

    internal static void Show(ProductObject product, DressDisplay display)
    {
        if (DressDatabase.GetDressByInventoryID(product.inventoryId) is { } dress) display.ApplyDressing(dress);
        else Log.Error($"<color=red>Item {product.inventoryId} was not found in dressing item database</color>");
        // As it would look on the player.
        if (ZTGameManager.UserIdolsManager.PlayerAvatar.OrNone()?.Object.GetInChildren<CharacterFigure>() is { } avatar) (display as ClothesPreview)?.Suit(avatar);
    }

    internal static void Show(ProductObject product, DecorationItemDisplay display)
    {
        var piece = DecorationItemsDatabase.GetItemByInventoryID(product.inventoryId);
        if (piece is null) Log.Error($"<color=red>Item {product.nameKey} was not found in decoration item database</color>");
        display.LoadItemIcon(piece);
    }
}
