using Encore.Engine;

namespace Encore.Game;

/// <summary>One academy: its place, its price and its rooms.</summary>
public class VizevazData : DataAsset
{
    /// <summary>The academy's name in saved records.</summary>
    public string id = "";

    /// <summary>The id of its story scene.</summary>
    public int VizevazID;
    public string TitleKey = "";
    public Picture? spriteCard;
    public CurrencyController.CurrencyType type;
    public int cost;
    public int initialRiroLimit;
    public bool unlocked;
    public InventoryItemData? vizevazInventory;
    public List<RoomInventoryData> myRooms = [];
    public string[] roomsDatasJsons = [];

    public string ID => id;
    public bool IsPurchased => false;
    public bool IsUnlocked => false;
    public VizevazData? PrevRoom => null;
    public bool PreRoomFinished => false;
    public int RomsUnlockeds => 0;
    public int CurrentLimitIdols => initialRiroLimit + RomsUnlockeds;
    public List<RiroData> MyIdolsVizevaz => [];

    public void ClearRoomsData() { }

    public int GetItemsInVizevaz(DecorationItemData item, bool isFurniture) => 0;
}
