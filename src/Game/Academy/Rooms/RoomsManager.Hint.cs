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

    /// <summary>Another academy has a room that the player can open now.</summary>
    internal bool IsRoomElsewhere => FindElsewhere(isFull: true) is not null;

    /// <summary>Leads the player to a finished room, as soon as nothing else is going on.</summary>
    /// <param name="isFull">An idol finds no home: a room that can be repaired will do, too.</param>
    internal void ShowRoom(bool isFull)
    {
        leading?.Stop();
        leading = StartRoutine(Lead(isFull));
    }

    private IEnumerator<Wait> Lead(bool isFull)
    {
        var (hud, roster) = (ZTGameManager.MainHud, ZTGameManager.UserIdolsManager);
        // That the academy is full may have been said just now, and may still be read.
        var isTold = isFull && !roster.IsFullNews;
        for (var quiet = 0f; quiet < Quiet || !(isTold || hud.IsMomentForNews); quiet = hud.IsAtRest ? quiet + Time.Delta : 0) yield return Wait.NextFrame;
        var locks = Scenes.FindAll<UnlockRoomController>();
        var finished = locks.FindAll(static room => room.done.Active);
        var isFinished = finished.Count > 0 || !isFull;
        // While one is being repaired, the player need not open another.
        var rooms = isFinished ? finished : locks.Exists(static room => room.timer.Active) ? [] : [.. locks.Where(static room => room.CanBeRepaired).Take(1)];
        if (rooms.Find(room => shown.Add((room.room.id, isFinished)) || (isFull && isFinished)) is { } next)
        {
            if (!isFinished) roster.TellFull();
            RoomHint.PointAt(next);
        }
        else if (FindElsewhere(isFull) is { } far && (shownFromAfar.Add((far.roomInventoryId, far.IsFinished)) || (isFull && far.IsFinished)))
        {
            if (far.IsFinished) hud.PopUpInfo.TellInstead("Room_Finished");
            else roster.TellFull();
            PlaceHint.PointAt(hud.TopLayoutController.Location.Object);
            hud.TopLayoutController.Location.AlertUntilPressed();
        }
        else if (isFull && roster.IsFullNews)
        {
            roster.TellFull();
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
