using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the player which room opens next, or where there are more once all are open here.</summary>
internal static class RoomHint
{
    public static void Show()
    {
        var closed = Scenes.FindAll<UnlockRoomController>();
        if ((closed.Find(static room => room.done.Active) ?? closed.Find(static room => room.repair.Active)) is { } next) PointAt(next);
        // Nothing can be done there yet, but its sign says what is missing.
        else if ((closed.Find(static room => room.timer.Active) ?? closed.MinBy(static room => room.room.fameRequired)) is { } waiting)
            ZTGameManager.CameraController.Center(waiting.locked.WorldPosition);
        else ZTGameManager.MainHud.OpenLocation();
    }

    /// <summary>Points at the button that opens a finished room, or has another one repaired.</summary>
    public static void PointAt(UnlockRoomController room)
    {
        if (room.done.Active) ZTGameManager.MainHud.PopUpInfo.TellInstead("Room_Finished");
        PlaceHint.Show(room.done.Active ? room.done.GetInChildren<Button>()! : room.repairButton);
    }
}
