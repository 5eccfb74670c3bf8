using Encore.Engine;

namespace Encore.Game;

// Rooms that could be opened lie out of sight of whoever never looks around.
public partial class RoomsManager
{
    /// <summary>The player has touched nothing for so long.</summary>
    private const float Quiet = 3;

    /// <summary>Each is shown once in a run, finished or not: somebody may want to save up. Only a finished one that an idol could move into comes again.</summary>
    private readonly HashSet<(int Room, bool IsFinished)> shown = [], shownFromAfar = [];

    private Routine? leading;

    /// <summary>Leads the player to a finished room, as soon as nothing else is going on.</summary>
    /// <param name="isFull">An idol finds no home: a room that can be repaired will do, too.</param>
    internal void ShowRoom(bool isFull)
    {
        leading?.Stop();
        leading = StartRoutine(Lead(isFull));
    }

    private IEnumerator<Wait> Lead(bool isFull)
    {
        var hud = ZTGameManager.MainHud;
        // That the academy is full has just been said, and may still be read.
        for (var quiet = 0f; quiet < Quiet || !(isFull || hud.IsMomentForNews); quiet = hud.IsAtRest ? quiet + Time.Delta : 0) yield return Wait.NextFrame;
        var locks = Scenes.FindAll<UnlockRoomController>();
        var finished = locks.FindAll(static room => room.done.Active);
        var isFinished = finished.Count > 0 || !isFull;
        var rooms = isFinished ? finished : locks.FindAll(static room => room.CanBeRepaired);
        if (rooms.Find(room => shown.Add((room.room.id, isFinished)) || (isFull && isFinished)) is { } next)
        {
            if (!isFinished) hud.PopUpInfo.Tell(ZTGameManager.UserIdolsManager.riroLimitInHomeWarning);
            RoomHint.PointAt(next);
        }
        else if (FindElsewhere(isFull) is { } far && (shownFromAfar.Add((far.roomInventoryId, far.IsFinished)) || (isFull && far.IsFinished)))
        {
            if (far.IsFinished) hud.PopUpInfo.TellInstead("Room_Finished");
            else hud.PopUpInfo.Tell(ZTGameManager.UserIdolsManager.riroLimitInHomeWarning);
            PlaceHint.PointAt(hud.TopLayoutController.Location.Object);
            hud.TopLayoutController.Location.AlertUntilPressed();
        }
    }

    /// <summary>A room to which the player has to travel: a finished one, else one that can be repaired if that will do.</summary>
    private RoomData? FindElsewhere(bool isFull)
    {
        var here = ZTGameManager.VizevazManager.CurrentVizevazData.myRooms;
        var rooms = userRoomsData.rooms.FindAll(room => !here.Exists(own => own.id == room.roomInventoryId));
        return rooms.Find(static room => room.IsFinished) ?? (isFull ? rooms.Find(static room => room.CanBeRepaired) : null);
    }
}
