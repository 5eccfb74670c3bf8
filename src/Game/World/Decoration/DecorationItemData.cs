using System.Globalization;
using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>Something that can be put into a room. How many the player owns lies in its inventory item.</summary>
public abstract class DecorationItemData : DataAsset
{
    /// <summary>The number that room layouts store.</summary>
    public int id;

    /// <summary>Number within its set.</summary>
    public int localID;
    public string uniqueID = "";
    public string dataName = "";
    public DecorationSetData? parentSet;
    public InventoryItemData? inventoryItemData;
    public List<DecorationItemTag> tags = [];

    public int ID => id;
    public int LocalID => localID;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public DecorationSetData? ParentSet => parentSet;
    public IReadOnlyList<DecorationItemTag> Tags => tags;

    public InventoryItemData? InventoryItemData
    {
        get => inventoryItemData;
        set => inventoryItemData = value;
    }

    /// <summary>When the player first owned one; the earliest date if never.</summary>
    public DateTime FirstUnlockDate =>
        DateTime.TryParse(inventoryItemData?.GetFirstUnlockDate(), CultureInfo.CurrentCulture, out var date) ? date : DateTime.MinValue;
}
