/*
 * Sorts what the player owns into four lists, one for each tab, and picks from them what the open
 * tab shows. OnCreate calls FillItemsLists before it opens the first tab, because Listed only
 * reads these lists. Fill calls Listed anew each time, so amounts left are current although the
 * lists are not rebuilt.
 */
using Encore.Engine;

namespace Encore.Game;

// What the player owns.
public partial class DecorationPopup
{
    private List<PlaceableDecorationItemData> floorDecos = [], wallDecos = [];
    private List<MaterialDecorationItemData> floors = [], walls = [];

    private void FillItemsLists()
    {
        foreach (var material in DecorationItemsDatabase.GetAllItemsOfType<MaterialDecorationItemData>())
            if (material.InventoryItemData is null) Log.Error(material.Name + " has no inventoryItemData");
        var pieces = Owned<PlaceableDecorationItemData>();
        var materials = Owned<MaterialDecorationItemData>();
        floorDecos = [.. pieces.Where(static piece => piece.PlaceableType != PlaceableType.Wall)];
        wallDecos = [.. pieces.Where(static piece => piece.PlaceableType == PlaceableType.Wall)];
        floors = [.. materials.Where(static material => material.materialType == FloorWallType.Floor)];
        walls = [.. materials.Where(static material => material.materialType == FloorWallType.Wall)];
        if (ZTTutorialController.DecorateFinished) return;

        Log.Info("PRIORIZE SLEEP");
        // True sorts before false, so pieces for sleep come first; the sort is stable and leaves
        // the rest in catalogue order.
        floorDecos = [.. floorDecos.OrderByDescending(static piece => piece.FirstTag == ActivityTag.RiroSleep)];
    }

    /// <summary>The newest first; the lesson needs them in the order of the catalogue.</summary>
    private static List<T> Owned<T>() where T : DecorationItemData
    {
        // Without an inventory item the amount is null, and null > 0 is false: the item counts as
        // not owned.
        var owned = DecorationItemsDatabase.GetAllItemsOfType<T>().Where(static item => item.InventoryItemData?.GetAmount() > 0);
        return ZTTutorialController.DecorateFinished ? [.. owned.OrderByDescending(static item => item.FirstUnlockDate)] : [.. owned];
    }

    /// <summary>What the open tab offers.</summary>
    private List<DecorationItemData> Listed()
    {
        IEnumerable<DecorationItemData> items = currentMenu switch
        {
            MenuOption.FloorDeco => FurnitureFilter.Apply(floorDecos, filterFurniture),
            MenuOption.WallDeco => wallDecos,
            MenuOption.Floor => floors,
            _ => walls,
        };
        return [.. items.Where(item => showZero || DecorationItem.LeftOf(item) > 0)];
    }

    /// <summary>
    /// The wall case must stand before the general one, which would take wall pieces too. The
    /// result has to match the split in FillItemsLists, since OnItemRemoved compares it with the
    /// open tab.
    /// </summary>
    private static MenuOption TabOf(DecorationItemData item) => item switch
    {
        PlaceableDecorationItemData { PlaceableType: PlaceableType.Wall } => MenuOption.WallDeco,
        PlaceableDecorationItemData => MenuOption.FloorDeco,
        MaterialDecorationItemData { materialType: FloorWallType.Floor } => MenuOption.Floor,
        _ => MenuOption.Wall,
    };
}
