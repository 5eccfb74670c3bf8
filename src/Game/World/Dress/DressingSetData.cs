using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Clothes that belong together.</summary>
public class DressingSetData : DataAsset
{
    public int id;
    public int localID;
    public string uniqueID = "";
    public string dataName = "";
    public InventoryData? inventoryData;
    public List<DressData> dressDatas = [];
    public DressProfileData? parentProfileData;

    /// <summary>The set is locked while the player owns any of these.</summary>
    public List<InventoryItemData> excludedItems = [];
    public List<RequiredInventoryItem> requiredItems = [];

    public int ID => id;
    public int LocalID => localID;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public InventoryData? InventoryData => inventoryData;
    public DressProfileData? ParentProfileData => parentProfileData;
    public List<DressData> DressDatas => dressDatas;

    public bool IsUnlocked() => throw new NotImplementedException();
}
