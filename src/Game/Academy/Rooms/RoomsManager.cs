using Encore.Engine;

namespace Encore.Game;

/// <summary>The state of every room: locked, in repair or open.</summary>
public partial class RoomsManager : Component
{
    public string userRoomsVar = SaveVariables.Rooms;
    public UserRoomsData userRoomsData = new();

    /// <summary>The record has been read; locks wait for it.</summary>
    public bool dataLoaded;
    public List<UnlockRoomController> roomsControllers = [];

    public delegate void RoomUnlock();

    /// <summary>Raised when the player has opened a room.</summary>
    public event RoomUnlock? OnRoomUnlock;

    public bool DataLoaded => dataLoaded;
    public UserRoomsData UserRooms => userRoomsData;

    public string UserData
    {
        get => SaveManager.GetPersistentVariable(userRoomsVar, "")!;
        set => SaveManager.SetPersistentVariable(userRoomsVar, value);
    }

    /// <summary>Runs at each load of an academy.</summary>
    public void Initialize()
    {
        if (UserData.Length == 0)
        {
            userRoomsData = new();
            SaveProgress();
        }
        else
        {
            userRoomsData = LoadProgress();
            CheckPreviuosRewards();
        }
        // An academy comes with its first room.
        if (ZTGameManager.VizevazManager.CurrentVizevazData.myRooms is [var first, ..] && !RoomIsUnlocked(first.id)) UnlockManualRoom(first);
        dataLoaded = true;
    }

    public void SaveProgress()
    {
        var json = PlainRecord.Write(userRoomsData);
        Log.Info("json: " + json);
        UserData = json;
    }

    public UserRoomsData LoadProgress() => KeptRecord.Read<UserRoomsData>(userRoomsVar);

    /// <summary>Enters a lock, and answers the state of its room.</summary>
    public RoomData EnableRoom(UnlockRoomController controller, RoomInventoryData room)
    {
        if (!roomsControllers.Contains(controller)) roomsControllers.Add(controller);
        if (userRoomsData.GetRoom(room.id) is { } known) return known;
        var data = new RoomData { roomInventoryId = room.id };
        userRoomsData.rooms.Add(data);
        SaveProgress();
        return data;
    }

    /// <summary>Opens a room at once. Its lock goes when it is next looked at.</summary>
    public void UnlockManualRoom(RoomInventoryData room)
    {
        Log.Info("Unlock Manual room");
        var index = userRoomsData.rooms.FindIndex(r => r.roomInventoryId == room.id);
        Log.Info(index < 0 ? "Index New room" : $"Index {index}");
        if (index < 0)
        {
            index = userRoomsData.rooms.Count;
            userRoomsData.rooms.Add(new RoomData { roomInventoryId = room.id });
        }
        room.SetAmount(1);
        Log.Info($"{room.dataName} {room.id}");
        var data = userRoomsData.rooms[index];
        data.SetUnlocked();
        data.SetRepaired();
        data.SetCompleted();
        data.SetDateToUnlock(NTimeManager.CurrentTime, NTimeManager.CurrentTime);
        SaveProgress();
    }

    public bool RoomIsUnlocked(int roomID) => userRoomsData.GetRoom(roomID) is { isCompleted: true };

    /// <summary>The player's fame has changed.</summary>
    public void CheckFameRequired()
    {
        // A copy: locks that open leave the list.
        foreach (var controller in roomsControllers.ToArray()) controller.CheckStatusOfRoom();
    }

    /// <summary>Tells idols and others that there is one room more.</summary>
    public void UnlockRoom()
    {
        ZTGameManager.UserIdolsManager.RaiseIdolsHomeChanged();
        OnRoomUnlock?.Invoke();
        // Another one may be finished, too.
        ShowRoom(isFull: false);
    }

    public void RemoveRoom(UnlockRoomController controller) => roomsControllers.Remove(controller);

    /// <summary>Forgets all locks; those of the next scene enter themselves.</summary>
    public void ClearRooms() => roomsControllers.Clear();

    public void ResetDataLoaded() => dataLoaded = false;

    /// <summary>Grants what open rooms bring, also what was added to them later.</summary>
    private void CheckPreviuosRewards()
    {
        foreach (var room in userRoomsData.rooms)
        {
            if (room is not { isCompleted: true, isRepaired: true, isUnlocked: true, RoomInventory: { } entry }) continue;
            foreach (var item in entry.unloackeablesInv)
                if (item.GetAmount() < item.topAmount) item.ChangeAmount(1);
        }
    }
}
