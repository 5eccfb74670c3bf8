using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Walking from cell to cell.
public partial class CharacterDragingController
{
    internal bool IsFreeAhead(Cell way) =>
        held is { } at && at.Room.IsAlive() && at.Room.CanTakeArea(Ahead(at.Area, way), placeableType);

    /// <summary>Books the next cell in place of the present one and answers where the feet go; null if it is taken.</summary>
    internal Vector3? StepTo(Cell way)
    {
        if (!IsFreeAhead(way) || held is not { } at) return null;
        var behind = sorting?.SortingOrder ?? 0;
        FreeArea();
        itemArea = Ahead(at.Area, way);
        at.Room.TakeArea(itemArea, placeableType);
        held = (at.Room, itemArea);
        previousPos = at.Room.Grid.CornerOf(itemArea.Position) with { Z = StandingDepth };
        currentPos = Standing(previousPos);
        SetSorting();
        // Until the next step the feet are still on the old cell as well.
        if (sorting is not null) sorting.SortingOrder = Math.Max(behind, sorting.SortingOrder);
        return currentPos;
    }

    private static CellBox Ahead(CellBox area, Cell way) => area with { Position = area.Position + way };
}
