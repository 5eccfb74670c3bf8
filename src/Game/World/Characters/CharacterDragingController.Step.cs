using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Walking from cell to cell.
public partial class CharacterDragingController
{
    internal static readonly Cell[] Ways = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>Nobody strolls to where furniture or somebody else would hide the face.</summary>
    internal bool IsFreeAhead(Cell way) =>
        held is { } at && at.Room.IsAlive() && CanPass(at.Room, at.Area.Position + way) && at.Room.IsGoodToStandOn(at.Area.Position + way);

    /// <summary>The steps to the nearest cell in sight whose place is a goal; none if no free way leads to one.</summary>
    internal List<Cell> RouteTo(Predicate<Vector3> isGoal)
    {
        if (held is not var (room, area) || !room.IsAlive()) return [];
        var routes = new Dictionary<Cell, List<Cell>> { [area.Position] = [] };
        var open = new Queue<Cell>([area.Position]);
        while (open.TryDequeue(out var cell))
        {
            if (isGoal(FeetOn(cell, room)) && room.IsGoodToStandOn(cell)) return routes[cell];
            foreach (var way in Ways)
                if (!routes.ContainsKey(cell + way) && CanPass(room, cell + way) && routes.TryAdd(cell + way, [.. routes[cell], way])) open.Enqueue(cell + way);
        }
        return [];
    }

    private bool CanPass(EditableRoom room, Cell cell) => room.CanTakeArea(itemArea with { Position = cell }, placeableType) && !IsCrowded(cell, room);

    /// <summary>Books the next cell in place of the present one and answers where the feet go; null if it is taken.</summary>
    internal Vector3? StepTo(Cell way)
    {
        if (held is not { } at || !at.Room.IsAlive() || !CanPass(at.Room, at.Area.Position + way)) return null;
        FreeArea();
        itemArea = Ahead(at.Area, way);
        at.Room.TakeArea(itemArea, placeableType);
        held = (at.Room, itemArea);
        previousPos = at.Room.Grid.CornerOf(itemArea.Position) with { Z = StandingDepth };
        currentPos = FeetOn(itemArea.Position, at.Room);
        SetSorting();
        // On the way the feet are still on the old cell as well; who arrives is sorted anew.
        sorting?.SortingOrder = Math.Max(at.Room.SortingOrderOf(at.Area.Position), sorting.SortingOrder);
        return currentPos;
    }

    private static CellBox Ahead(CellBox area, Cell way) => area with { Position = area.Position + way };
}
