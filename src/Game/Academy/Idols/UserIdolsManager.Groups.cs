using Encore.Engine;

namespace Encore.Game;

// Idols with nothing to do gather and look at each other.
public partial class UserIdolsManager
{
    /// <summary>Cells from one idol to the next, and free ones around them all: as many as some room has space for.</summary>
    private static readonly (int Step, int Margin)[] Distances = [(2, 1), (2, 0), (1, 0)];

    /// <summary>So often a place is looked for where nobody hides the player, nor the other way round.</summary>
    private const int Attempts = 12;

    /// <summary>Puts the free idols near each other in one room.</summary>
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

        var (width, depth) = SizeFor(idols.Count);
        foreach (var (step, margin) in Distances)
        {
            var space = new CellBox(0, 0, (width - 1) * step + 1 + 2 * margin, (depth - 1) * step + 1 + 2 * margin);
            foreach (var room in rooms)
            {
                for (var attempt = 1; attempt <= Attempts; attempt++)
                {
                    if (room.GetRandomPositionForPlaceable(space, PlaceableType.Floor) is not { Position: var corner }) break;
                    var cells = new CellBox(0, 0, width, depth).Take(idols.Count).Select(cell => corner + new Cell(margin + cell.X * step, margin + cell.Y * step)).ToList();
                    if (attempt < Attempts && cells.Exists(cell => playerAvatar.OrNone()?.StandsInLineWith(cell, room) == true)) continue;
                    foreach (var (idol, cell) in idols.Zip(cells)) idol.ForcePointPlace(cell, room);
                    FaceEachOther(idols);
                    return;
                }
            }
        }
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
