using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Idols gather in one room when the academy opens. Later they spread over the house.
public partial class RiroActivityController
{
    /// <summary>A room with more idols is crowded.</summary>
    private const int GoodCompany = 4;

    /// <summary>One look around in so many leads out of a crowd.</summary>
    private const int LooksPerVisit = 6;

    /// <summary>Nobody leaves whom the player may be about to tap.</summary>
    private const float PointerReach = 2;

    /// <summary>Whoever has a wish stays: it can be tapped at any time, and in the air it cannot be granted.</summary>
    private bool TryLeaveCrowd()
    {
        if (HasWish || !ShouldAuotInteract || !ZTTutorialController.Finished || riroInteraction is not { } self || !CanGoOn(self) || FindRoomToVisit(self) is not { } room
            || Chance.Range(0, LooksPerVisit) != 0 || !ZTGameManager.MainHud.IsFree || ZTGameManager.CameraController.IsVisiting || IsNearPointer()) return false;
        self.VisitRoom(room, ShowState);
        return true;
    }

    /// <summary>Whoever is alone somewhere gets company first. Only a crowd sends somebody ahead into an empty room.</summary>
    private static EditableRoom? FindRoomToVisit(RiroInteractionController self)
    {
        var here = CountIn(self.currentRoom);
        if (here <= 2) return null;
        EditableRoom? empty = null;
        foreach (var room in ZTGameManager.DecorationManager.RoomsInHouse)
        {
            var there = CountIn(room);
            if (there == 1) return room;
            if (there == 0) empty ??= room;
        }
        return here > GoodCompany ? empty : null;
    }

    private static int CountIn(EditableRoom? room)
    {
        var count = 0;
        foreach (var idol in ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Values)
            if (idol.Get<RiroInteractionController>() is { } somebody && somebody.currentRoom == room) count++;
        return count;
    }

    private bool IsNearPointer() =>
        Camera.Main is { } view && Vector2.Distance(view.ScreenToWorld(Input.PointerPosition).AsVector2(), Object.WorldPosition.AsVector2()) < PointerReach;
}
