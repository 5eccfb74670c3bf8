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

    /// <summary>Coins or cash.</summary>
    public CurrencyController.CurrencyType type;
    public int cost;
    public int initialRiroLimit;

    /// <summary>The player owns it from the start.</summary>
    public bool unlocked;

    /// <summary>Owning this opens the way to the academy as well.</summary>
    public InventoryItemData? vizevazInventory;

    /// <summary>The first one comes with the academy.</summary>
    public List<RoomInventoryData> myRooms = [];

    /// <summary>How the rooms stand and are furnished.</summary>
    public AcademyPlan? plan;

    public string ID => id;

    /// <summary>The saved variables that hold the rooms' furnishing.</summary>
    public IEnumerable<string> roomsDatasJsons => plan?.rooms.Select(static room => room.LayoutVariable) ?? [];

    public bool IsPurchased => Academies.VizevazSave.VizevazUnlocked(id);
    public bool IsUnlocked => unlocked || vizevazInventory?.GetAmount() > 0;

    /// <summary>The academy that comes before this one.</summary>
    public VizevazData? PrevRoom => Array.IndexOf(Academies.AcademiesDatas, this) is > 0 and var index ? Academies.AcademiesDatas[index - 1] : null;

    /// <summary>The player may go on to this academy.</summary>
    public bool PreRoomFinished => Academies.AutoTransition || PrevRoom is not { } before || before.RomsUnlockeds >= before.myRooms.Count;

    public int RomsUnlockeds => myRooms.Count(static room => ZTGameManager.RoomsManager.RoomIsUnlocked(room.id));

    /// <summary>Every open room brings one idol more.</summary>
    public int CurrentLimitIdols => initialRiroLimit + RomsUnlockeds;

    /// <summary>How many more idols can live there.</summary>
    internal int PlacesLeft => Math.Max(0, CurrentLimitIdols - MyIdolsVizevaz.Count);

    /// <summary>Who lives there.</summary>
    public List<RiroData> MyIdolsVizevaz => [.. ZTGameManager.UserIdolsManager.MyIdols.Where(i => i.vizevazID == id)];

    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    /// <summary>Empties all rooms that have been furnished. Their last furnishing is kept beside them.</summary>
    public void ClearRoomsData()
    {
        foreach (var (plan, room) in FurnishedRooms)
        {
            if (room.placeables.Count > 0) KeptRecord.PutAside(plan.LayoutVariable);
            SaveManager.SetPersistentVariable(plan.LayoutVariable, PlainRecord.Write(RoomLayoutConfig.EmptyRoom()));
        }
    }

    /// <summary>How many of an item the saved rooms hold. Floors do not count.</summary>
    public int GetItemsInVizevaz(DecorationItemData item, bool isFurniture)
    {
        var count = 0;
        foreach (var (plan, room) in FurnishedRooms)
        {
            if (isFurniture) count += room.placeables.Count(piece => piece.id == item.id);
            // A wall that the player never papered has the paper that came with the room.
            foreach (var paper in (ReadOnlySpan<int>)[room.backLeftWallID, room.backRightWallID])
                if ((paper > 0 ? paper : plan.wallpaper?.id) == item.id) count++;
            if (room.frontLeftWallID == item.id) count++;
            if (room.frontRightWallID == item.id) count++;
        }
        return count;
    }

    /// <summary>The player has been there: a room is furnished when it is first seen.</summary>
    internal bool IsKnown => FurnishedRooms.Any();

    private IEnumerable<(RoomPlan Plan, RoomData Room)> FurnishedRooms =>
        from room in plan?.rooms ?? []
        let furnishing = room.Furnishing
        where furnishing is not null
        select (room, furnishing);
}
