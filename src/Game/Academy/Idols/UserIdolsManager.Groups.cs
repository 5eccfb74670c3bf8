using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Idols with nothing to do gather and look at each other.
public partial class UserIdolsManager
{
    /// <summary>So many sizes of the block are drawn to choose from.</summary>
    private const int Draws = 8;

    private IEnumerable<RiroInteractionController> FreeIdols =>
        Idols.Where(static i => !i.IsOnFurniture && !i.IsOnStation && i.RiroData is { isAtHome: true });

    /// <summary>Puts the free idols side by side in one room, where all can be seen if there is such a place.</summary>
    public void SetIdolsInGroup()
    {
        if (userIdolsGameObjects.Count <= 1) return;
        var idols = FreeIdols.ToList();
        if (idols.Count < 2) return;
        // The player stands there already, though perhaps not for the room.
        playerAvatar.OrNone()?.KeepPlace();
        idols.Shuffle();
        // The rooms keep the new order.
        var rooms = ZTGameManager.DecorationManager.roomsInHouse;
        rooms.Shuffle();

        // Nobody is in the way of his own group.
        foreach (var idol in idols) idol.ClearRoomArea();

        // The view opens on the first idol of all. If that one is at work, the others gather as near as they can.
        var first = userIdolsGameObjects.Values.First();
        if (!idols.Exists(idol => idol.Object == first)) rooms = [.. rooms.OrderBy(room => Vector3.Distance(room.RoomCenterWorldspace, first.WorldPosition))];

        // Best is a block in which the fewest stand right behind others.
        var blocks = Enumerable.Range(0, Draws).Select(_ => SizeFor(idols.Count)).Select(static size => new CellBox(0, 0, size.Width, size.Depth)).Distinct()
            .OrderBy(block => block.Take(idols.Count).Count(static cell => cell is { X: > 0, Y: > 0 })).ToList();
        if (Gather(idols, rooms, blocks, (room, place) => place.Take(idols.Count).All(cell => idols[0].IsSeenOn(cell, room)))
            || Gather(idols, rooms, blocks, static (_, _) => true)) return;
        foreach (var idol in idols) idol.KeepPlace();
    }

    private static bool Gather(List<RiroInteractionController> idols, List<EditableRoom> rooms, List<CellBox> blocks, Func<EditableRoom, CellBox, bool> isGood)
    {
        foreach (var room in rooms)
        {
            foreach (var block in blocks)
            {
                if (room.GetRandomPositionForPlaceable(block, PlaceableType.Floor, place => isGood(room, place)) is not { } place) continue;
                foreach (var (idol, cell) in idols.Zip(place)) idol.StandNear(cell, room);
                // Each makes way for the next, so it takes a few rounds until the outer ones have moved.
                for (var round = 0; round < idols.Count; round++)
                    foreach (var idol in idols) idol.MakeRoom();
                FaceEachOther(idols);
                return true;
            }
        }
        return false;
    }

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
