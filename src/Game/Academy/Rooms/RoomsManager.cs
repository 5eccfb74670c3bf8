using Encore.Engine;

namespace Encore.Game;

/// <summary>The state of every room: locked, in repair or open.</summary>
public class RoomsManager : Component
{
    public UserRoomsData userRoomsData = new();
    public bool dataLoaded;

    public delegate void RoomUnlock();

    public event RoomUnlock? OnRoomUnlock;

    public bool DataLoaded => dataLoaded;
    public UserRoomsData UserRooms => userRoomsData;

    public class UserRoomsData
    {
        public List<RoomData> rooms = [];

        public List<RoomData> Rooms => rooms;
        public int UnlockedRooms => rooms.Count(r => r.isCompleted);

        public RoomData? GetRoom(int id) => rooms.Find(r => r.roomInventoryId == id);
    }

    /// <summary>One room's saved state.</summary>
    public class RoomData
    {
        public int roomInventoryId;
        public bool isUnlocked;
        public bool isRepaired;
        public bool isCompleted;
        public string dateToUnlock = "";
        public string startDateUnlock = "";

        public int RoomInventoryID => roomInventoryId;
        public bool IsUnlocked => isUnlocked;
        public bool IsRepaired => isRepaired;
        public bool IsCompleted => isCompleted;
        public DateTime DateToUnlock => throw new NotImplementedException();
        public DateTime StartDateUnlock => throw new NotImplementedException();
        public RoomInventoryData? RoomInventory => InventoryDatabase.GetItemByID(roomInventoryId) as RoomInventoryData;

        public void SetUnlocked() => isUnlocked = true;

        public void SetRepaired() => isRepaired = true;

        public void SetCompleted() => isCompleted = true;

        public void SetDateToUnlock(DateTime start, DateTime finish) => throw new NotImplementedException();

        public void ResetData() => throw new NotImplementedException();
    }

    public void Initialize()
    {
        // Until locks open their rooms, the first one stands there by itself.
        if (ZTGameManager.DecorationManager.RoomsInHouse.Count == 0) ActivitiesLoader.GenerateRoom(ZTGameManager.VizevazManager.CurrentVizevazID * 1000 + 1, out _);
    }

    public void SaveProgress() { }

    public RoomData EnableRoom(UnlockRoomController controller, RoomInventoryData room) => throw new NotImplementedException();

    public void UnlockManualRoom(RoomInventoryData room) { }

    public bool RoomIsUnlocked(int roomID) => userRoomsData.GetRoom(roomID) is { isCompleted: true };

    public void CheckFameRequired() { }

    public void UnlockRoom() => OnRoomUnlock?.Invoke();

    public void RemoveRoom(UnlockRoomController controller) { }

    public void ClearRooms() { }

    public void ResetDataLoaded() => dataLoaded = false;
}
