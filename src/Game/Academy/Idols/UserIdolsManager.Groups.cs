using Encore.Engine;

namespace Encore.Game;

// Idols with nothing to do gather and look at each other.
public partial class UserIdolsManager
{
    /// <summary>So many sizes of the block are drawn to choose from.</summary>
    private const int Draws = 8;

    /// <summary>Puts the free idols side by side in one room, where all can be seen if there is such a place.</summary>
    public void SetIdolsInGroup()
    {
        if (userIdolsGameObjects.Count <= 1) return;
        var idols = Idols.Where(static i => !i.IsOnFurniture && !i.IsOnStation && i.RiroData is { isAtHome: true }).ToList();
        if (idols.Count < 2) return;
        // The player stands there already, though perhaps not for the room.
        playerAvatar.OrNone()?.KeepPlace();
        idols.Shuffle();
        // The rooms keep the new order.
        var rooms = ZTGameManager.DecorationManager.roomsInHouse;
        rooms.Shuffle();

        // Nobody is in the way of his own group.
        foreach (var idol in idols) idol.ClearRoomArea();

        // Best is a block in which the fewest stand right behind others.
        var blocks = Enumerable.Range(0, Draws).Select(_ => SizeFor(idols.Count)).Select(static size => new CellBox(0, 0, size.Width, size.Depth)).Distinct().ToList();
        bool IsSeen(EditableRoom room, CellBox place) => place.Take(idols.Count).All(cell => IsInSight(room, cell));
        foreach (var block in blocks.OrderBy(block => block.Take(idols.Count).Count(static cell => cell is { X: > 0, Y: > 0 })))
            if (Gather(idols, rooms, block, IsSeen)) return;
        // Trash can move out of their way, furniture cannot.
        foreach (var block in blocks)
            if (Gather(idols, rooms, block, (room, place) => !place.Take(idols.Count).Any(room.IsBehindFurniture))) return;
        if (Gather(idols, rooms, blocks[0], static (_, _) => true)) return;
        foreach (var idol in idols) idol.KeepPlace();
    }

    private static bool Gather(List<RiroInteractionController> idols, List<EditableRoom> rooms, CellBox block, Func<EditableRoom, CellBox, bool> isGood)
    {
        foreach (var room in rooms)
        {
            if (room.GetRandomPositionForPlaceable(block, PlaceableType.Floor, place => isGood(room, place)) is not { } place) continue;
            foreach (var (idol, cell) in idols.Zip(place)) idol.ForcePointPlace(cell, room);
            // Each makes way for the next, so it takes a few rounds until the outer ones have moved.
            for (var round = 0; round < idols.Count; round++)
                foreach (var idol in idols) idol.MakeRoom();
            FaceEachOther(idols);
            return true;
        }
        return false;
    }

    /// <summary>Nothing hides who stands there, and the player neither hides nor is hidden.</summary>
    private bool IsInSight(EditableRoom room, Cell cell) =>
        room.IsGoodToStandOn(cell) && playerAvatar.OrNone()?.StandsInLineWith(cell, room, aside: 1) != true;

    /// <summary>A block with a cell for everyone: its sides add up to one more than there are idols, unless chance made it larger.</summary>
    internal static (int Width, int Depth) SizeFor(int idols)
    {
        var least = idols % 2 == 1 ? 2 : 1;
        var width = Chance.Range(least, (idols + 1) / least);
        var depth = Chance.Range(least, (idols + 1) / least);
        while (width + depth <= idols)
        {
            if (Chance.Range(0, 2) == 1) depth++;
            else width++;
        }
        return (width, depth);
    }

    /// <summary>Each turns to the first other one, which turns back; so the last to come is looked at.</summary>
    private static void FaceEachOther(List<RiroInteractionController> idols)
    {
        foreach (var idol in idols) idol.FaceEachOther(idols[idol == idols[0] ? 1 : 0]);
    }
}
