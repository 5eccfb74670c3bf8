using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Walking from cell to cell.
public partial class CharacterDragingController
{
    internal bool IsFreeAhead(Cell way) =>
        held is { } at && at.Room.IsAlive() && at.Room.CanTakeArea(Ahead(at.Area, way), placeableType) && !IsCrowded(Ahead(at.Area, way).Position, at.Room);

    /// <summary>Whether somebody stands so near, before or behind the cell, that one of the two would be hidden.</summary>
    private bool IsCrowded(Cell cell, EditableRoom room)
    {
        var roster = ZTGameManager.UserIdolsManager;
        if (roster.playerAvatar is { } player && player != this && player.StandsInLineWith(cell, room)) return true;
        foreach (var idol in roster.Idols)
            if (idol != this && idol.StandsInLineWith(cell, room)) return true;
        return false;
    }

    internal bool StandsInLineWith(Cell cell, EditableRoom room)
    {
        if (held is not { } place || place.Room != room) return false;
        var apart = place.Area.Position - cell;
        return Math.Abs(apart.X - apart.Y) <= 1 && Math.Abs(apart.X + apart.Y) <= 4;
    }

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
        sorting?.SortingOrder = Math.Max(behind, sorting.SortingOrder);
        return currentPos;
    }

    private static CellBox Ahead(CellBox area, Cell way) => area with { Position = area.Position + way };
}
