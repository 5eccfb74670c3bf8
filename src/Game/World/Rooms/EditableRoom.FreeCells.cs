using Encore.Engine;

namespace Encore.Game;

// Around somebody who is carried over the floor, the free cells show where else there is space.
public sealed partial class EditableRoom
{
    private Cell? freeCellsAround;
    private Tile? freeTile;

    /// <summary>Shows the free cells around the highlight.</summary>
    public required Tilemap freeTilemap;

    public void ShowFreeCells(Cell around, PlaceableType type)
    {
        if (freeCellsAround == around) return;
        HideFreeCells();
        freeCellsAround = around;
        freeTile ??= new Tile("Tile_Free", SceneryArt.PictureOf("tile_available"));
        foreach (var cell in Around(around))
            if (cell != around && IsFree(cell, type)) freeTilemap[cell] = freeTile;
    }

    public void HideFreeCells()
    {
        if (freeCellsAround is not { } around) return;
        freeCellsAround = null;
        freeTilemap.Fill(Around(around), null);
    }

    private static CellBox Around(Cell cell) => new(cell.X - 1, cell.Y - 1, 3, 3);
}
