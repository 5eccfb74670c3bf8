using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>Something that can be put into a room. How many the player owns lies in its inventory item.</summary>
public abstract class DecorationItemData : DataAsset
{
    /// <summary>The number that room layouts store: its set's number in the thousands, its own behind them.</summary>
    public int id;
    public List<DecorationItemTag> tags = [];

    /// <summary>How many the player can own.</summary>
    public int topAmount = 99;

    /// <summary>How many a new player has.</summary>
    public int startAmount;

    /// <summary>The player can use it as often as there is room.</summary>
    public bool isAlwaysOwned;

    private InventoryItemData? inventoryItem;
    private Template? iconPrefab;

    public int ID => id;
    public int LocalID => id % 1000;
    public string UniqueID => Path;
    public string DataName => Name;
    public DecorationSetData? ParentSet => DecorationItemsDatabase.GetSetByID(id / 1000);
    public IReadOnlyList<DecorationItemTag> Tags => tags;

    /// <summary>The picture that stands for it in lists of all kinds of things.</summary>
    public abstract Picture Icon { get; }

    /// <summary>What lies over the picture, if anything does.</summary>
    public virtual Picture? IconOver => null;

    /// <summary>The thing in a menu, in the middle of its object and one unit large.</summary>
    public Template IconPrefab
    {
        get => iconPrefab ??= new Template(Name, () => DecorationIcon.Declare(this));
        set => iconPrefab = value;
    }

    public InventoryItemData? InventoryItemData
    {
        get => inventoryItem ??= InventoryDatabase.GetItemByID(DecorationInventories.ItemIdOf(id));
        set => inventoryItem = value;
    }

    /// <summary>When the player first owned one; the earliest date if never.</summary>
    public DateTime FirstUnlockDate => DateText.Read(InventoryItemData?.GetFirstUnlockDate());
}
