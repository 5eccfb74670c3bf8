using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Clothes that belong together.</summary>
public class DressingSetData : DataAsset
{
    public enum DateModifierMode
    {
        /// <summary>The set has a calendar window of its own.</summary>
        Instance = 0,

        /// <summary>It shares one with others.</summary>
        Preset = 1,
    }

    public int id;
    public int localID;
    public string uniqueID = "";
    public string dataName = "";

    /// <summary>Counts how many of its clothes the player owns.</summary>
    public InventoryData? inventoryData;
    public List<DressData> dressDatas = [];
    public DressProfileData? parentProfileData;

    /// <summary>The set is locked while the player owns any of these.</summary>
    public List<InventoryItemData> excludedItems = [];
    public List<RequiredInventoryItem> requiredItems = [];
    public DateModifierMode dateModifierMode;
    public NDateModifierPreset? dateModifierPreset;
    public NDateModifier dateModifier = new();

    public int ID => id;
    public int LocalID => localID;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public InventoryData? InventoryData => inventoryData;
    public DressProfileData? ParentProfileData => parentProfileData;
    public List<DressData> DressDatas => dressDatas;
    public List<InventoryItemData> ExcludedItems => excludedItems;
    public List<RequiredInventoryItem> RequiredItems => requiredItems;
    public DateModifierMode DateModifierModeType => dateModifierMode;
    public NDateModifierPreset? DateModifierPreset => dateModifierPreset;
    public NDateModifier DateModifier => dateModifier;

    public DressData? GetDressDataByLocalID(int localID) => dressDatas.ByLocalID(localID);
    public DressData? GetDressDataByFullID(int fullID) => dressDatas.ByFullID(fullID);
    public DressData? GetDressDataByDataName(string dataName) => dressDatas.ByName(dataName);
    public List<DressData> GetDressDatasByTargetMask(int targetMask) => dressDatas.ByMask(targetMask);

    /// <summary>Whether today is in the set's window and the player owns what it asks for, and nothing that locks it.</summary>
    public bool IsUnlocked() => IsInSeason() && requiredItems.TrueForAll(static item => item.IsFulfilled()) && !excludedItems.Exists(static item => item.IsUnlocked());

    private bool IsInSeason()
    {
        if (dateModifierMode == DateModifierMode.Instance) return dateModifier.TimeInRange(NTimeManager.CurrentTime);
        if (dateModifierPreset is not null) return dateModifierPreset.TimeInRange(NTimeManager.CurrentTime);
        Log.Error($"The set {dataName} has no date preset. Assign one, or set its mode to {nameof(DateModifierMode.Instance)}.");
        return false;
    }
}
