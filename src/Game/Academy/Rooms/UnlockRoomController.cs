using Encore.Engine;

namespace Encore.Game;

/// <summary>The lock in front of a room that is not open yet.</summary>
public class UnlockRoomController : Component
{
    public RoomInventoryData? room;
    public RoomsManager.RoomData? roomData;
    public NStoreObject? store;

    public int CurrentFame => 0;
    public RoomInventoryData? Room => room;
    public NStoreObject? Store => store;
    public RoomsManager.RoomData? RoomData => roomData;
    public SceneObject? LockedGameObject => null;
    public SceneObject? RepairGameObject => null;
    public Button? RepairButton => null;
    public SceneObject? TimerGameObject => null;
    public SceneObject? DoneGameObject => null;
    public SceneObject? Ad => null;

    public void CheckStatusOfRoom() { }

    public void ChangeStatusFromTutorial() { }

    public void StartUnlock() { }

    public void StartRepair() { }

    public void RepairRoom() { }

    public void UnlockRoom() { }

    public void SetTimer(DateTime start, int seconds) { }

    public bool Purchase() => false;

    public void SetActiveObjects(bool locked, bool repair, bool timer, bool done) { }

    public void SetLabels(bool locked, bool repair) { }

    public ProductObject? GetProduct() => null;

    public void OnClickRepair() { }

    public void OnClickDone() { }

    public void OnClickWatchAd() { }
}
