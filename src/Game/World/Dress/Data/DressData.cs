using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Something to wear: it changes the parts of one or more zones.</summary>
public class DressData : DataAsset
{
    /// <summary>1000 or above; saved looks name it.</summary>
    public int fullID;
    public string uniqueID = "";

    /// <summary>Below 1000, unique in its profile.</summary>
    public int localID;
    public string dataName = "";
    public DressProfileData? parentProfile;
    public DressingSetData? parentDressSetData;

    /// <summary>Counts the copies that the player owns; null for what is nobody's but its wearer's.</summary>
    public InventoryItemData? inventoryItemData;

    /// <summary>One bit for each zone that the item dresses.</summary>
    public int targetMask;
    public List<DressRuleReference> RuleReferences = [];

    public int FullID => fullID;
    public string UniqueID => uniqueID;
    public int LocalID => localID;
    public string DataName => dataName;
    public DressProfileData? ParentProfile => parentProfile;
    public DressingSetData? ParentDressSetData => parentDressSetData;
    public InventoryItemData? InventoryItemData => inventoryItemData;
    public string FullDataName => $"({fullID}) {dataName}";

    /// <summary>When the player first owned one; the earliest date if never.</summary>
    public DateTime FirstUnlockDate => DateText.Read(inventoryItemData?.GetFirstUnlockDate());

    public int TargetMask
    {
        get => targetMask;
        set => targetMask = value;
    }

    /// <summary>All rules of exactly this kind.</summary>
    public List<T> GetRuleByType<T>() where T : DressRule =>
        [.. RuleReferences.Present().SelectMany(static zone => zone.rules).Where(static rule => rule?.GetType() == typeof(T)).Cast<T>()];
}

/// <summary>What an item does to one zone.</summary>
public sealed class DressRuleReference
{
    public List<DressRule> rules = [];
    public int targetID;

    public DressRuleReference() { }

    public DressRuleReference(List<DressRule> newRule, int ID)
    {
        rules = newRule;
        targetID = ID;
    }

    public List<DressRule> Rules => rules;
    public int TargetID => targetID;
}
