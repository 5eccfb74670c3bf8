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
    public bool IsPurchased => ZTGameManager.VizevazManager.VizevazSave.VizevazUnlocked(id);
    public bool IsUnlocked => unlocked || vizevazInventory?.GetAmount() > 0;
    public VizevazData? PrevRoom => null;
    public bool PreRoomFinished => false;
    public int RomsUnlockeds => myRooms.Count(static r => ZTGameManager.RoomsManager.RoomIsUnlocked(r.id));
    public int CurrentLimitIdols => initialRiroLimit + RomsUnlockeds;
    public List<RiroData> MyIdolsVizevaz => [.. ZTGameManager.UserIdolsManager.MyIdols.Where(i => i.vizevazID == id)];

    public void ClearRoomsData() { }

    public int GetItemsInVizevaz(DecorationItemData item, bool isFurniture) => 0;
}
