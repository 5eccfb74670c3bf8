using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>Pieces that belong together and are sold or won together.</summary>
public class DecorationSetData : DataAsset
{
    public int id;
    public string uniqueID = "";
    public string dataName = "";
    public List<DecorationItemData> items = [];
    public InventoryData? inventoryData;

    public int ID => id;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public IReadOnlyList<DecorationItemData> Items => items;
    public InventoryData? InventoryData => inventoryData;
}
