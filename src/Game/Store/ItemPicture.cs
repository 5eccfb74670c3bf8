using Encore.Engine;

namespace Encore.Game;

/// <summary>Anything that can be owned, in a square: furniture and clothes show themselves, everything else its icon.</summary>
internal static class ItemPicture
{
    /// <summary>The size of a preview of clothes that is not scaled.</summary>
    private const float Clothes = 123;

    public static SceneObject Declare(InventoryItemData item, float size)
    {
        if (DecorationItemsDatabase.GetItemByInventoryID(item.id) is { } piece)
        {
            var thing = DecorationItemDisplay.Declare(size).Part(out DecorationItemDisplay display);
            display.LoadItemIcon(piece);
            return thing;
        }
        if (DressDatabase.GetDressByInventoryID(item.id) is not { } dress) return Kit.Image(item.icon, size, size);
        var worn = ClothesPreview.Declare().Part(out ClothesPreview preview);
        worn.Scale = new(size / Clothes);
        preview.ApplyDressing(dress);
        return worn;
    }
}
