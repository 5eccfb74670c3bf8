/*
 * Holds the items of a single inventory, with the ids and the name by which InventoryDatabase
 * indexes it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>One inventory: items of one kind, in authored order.</summary>
public class InventoryData : DataAsset
{
    public int id;
    public string uniqueID = "";
    public string dataName = "";
    public InventoryType inventoryType = InventoryType.None;
    public List<InventoryItemData> items = [];

    private Guid uniqueGUID;

    public int ID => id;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public IReadOnlyList<InventoryItemData> Items => items;

    public Guid UniqueGUID
    {
        get
        {
            // Parsed on first use, since InventoryDatabase may fill uniqueID in after loading.
            // Text that is no GUID leaves it empty, and the next read tries again.
            if (uniqueGUID == Guid.Empty) Guid.TryParse(uniqueID, out uniqueGUID);
            return uniqueGUID;
        }
    }
}
