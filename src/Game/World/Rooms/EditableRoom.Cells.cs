using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Who lies on which cells. Wall pieces have cells of their own; carpets and furniture share those of the floor.
public sealed partial class EditableRoom
{
    private readonly Dictionary<RoomTileType, Tile?> tileBases = new() { [RoomTileType.Empty] = null };
    private readonly Dictionary<(RoomTileType, int), Tile> wallHighlights = [];
    private CellBox prevArea;

    public IReadOnlyDictionary<RoomTileType, Tile?> TileBases => tileBases;

    private void MakeTiles()
    {
        foreach (var kind in (ReadOnlySpan<RoomTileType>)[RoomTileType.Available, RoomTileType.Furniture, RoomTileType.Carpet, RoomTileType.Combined])
            tileBases[kind] = new Tile(kind == RoomTileType.Carpet ? "Tile_Rug" : "Tile_" + kind);
        foreach (var (kind, name) in (ReadOnlySpan<(RoomTileType, string)>)[(RoomTileType.HighlightGood, "good"), (RoomTileType.HighlightBad, "bad")])
        {
            tileBases[kind] = new Tile("Tile_" + kind, SceneryArt.PictureOf("tile_" + name));
            wallHighlights[(kind, -1)] = new Tile("Tile_" + kind, SceneryArt.PictureOf($"tile_{name}_left"));
            wallHighlights[(kind, 1)] = new Tile("Tile_" + kind, SceneryArt.PictureOf($"tile_{name}_right"));
        }

        // The usable space was painted with tiles of the template.
        foreach (var map in (ReadOnlySpan<Tilemap>)[mainTilemap, wallTilemap])
            foreach (var cell in map.Cells)
                if (map[cell] is not null) map[cell] = tileBases[RoomTileType.Available];
    }

    public bool CanTakeArea(CellBox area, PlaceableType type)
    {
        foreach (var cell in area)
            if (!IsFree(cell, type)) return false;
        return true;
    }

    public void TakeArea(CellBox area, PlaceableType type)
    {
        ClearSelectionArea(area);
        Mark(area, type, isTaken: true);
    }

    public void ClearArea(CellBox area, PlaceableType type) => Mark(area, type, isTaken: false);

    /// <summary>Furniture and carpets share cells, and each leaves the other's mark when it goes.</summary>
    private void Mark(CellBox area, PlaceableType type, bool isTaken)
    {
        if (type == PlaceableType.Wall)
        {
            SetTilesBlock(area, WallTilemap, isTaken ? RoomTileType.Furniture : RoomTileType.Available);
            return;
        }
        var (own, other) = type == PlaceableType.Carpet ? (RoomTileType.Carpet, RoomTileType.Furniture) : (RoomTileType.Furniture, RoomTileType.Carpet);
        Swap(RoomTileType.Available, own);
        Swap(other, RoomTileType.Combined);

        void Swap(RoomTileType without, RoomTileType with) => SetTilesBlockByType(area, mainTilemap, isTaken ? without : with, isTaken ? with : without);
    }

    /// <summary>How many cells of the area the piece could lie on.</summary>
    public int GetAvailablePlaces(CellBox area, PlaceableType type)
    {
        var count = 0;
        foreach (var cell in area)
            if (IsFree(cell, type)) count++;
        return count;
    }

    /// <summary>Whether no cell of the FLOOR is left, for a wall piece too.</summary>
    public bool IsRoomFull(PlaceableType type)
    {
        foreach (var cell in mainTilemap.Cells)
            if (Accepts(KindOf(mainTilemap, cell), type)) return false;
        return true;
    }

    /// <summary>Shows under something that moves whether it fits there.</summary>
    /// <param name="area">Its size; the cell comes from the position.</param>
    public bool FollowPlaceable(CellBox area, Vector3 position, PlaceableType type, bool forceGood = false)
    {
        ClearPreviousArea();
        area = area with { Position = Grid.CellAt(position) };
        var fits = forceGood || CanTakeArea(area, type);
        var kind = fits ? RoomTileType.HighlightGood : RoomTileType.HighlightBad;
        // What is in the way must not hide that it is.
        selectionTilemap.SortingLayer = fits ? "Carpets" : "Furniture";
        foreach (var cell in area) selectionTilemap[cell] = type == PlaceableType.Wall ? StandingTile(kind, cell) : tileBases[kind];
        prevArea = area;
        return fits;
    }

    public void ClearSelectionArea(CellBox area) => SetTilesBlock(area, selectionTilemap, RoomTileType.Empty);

    public void ClearPreviousArea() => ClearSelectionArea(prevArea);

    private Tilemap MapOf(PlaceableType type) => type == PlaceableType.Wall ? WallTilemap : mainTilemap;

    private bool IsFree(Cell cell, PlaceableType type) => Accepts(KindOf(MapOf(type), cell), type);

    private static bool Accepts(RoomTileType kind, PlaceableType type) => kind == RoomTileType.Available || type switch
    {
        PlaceableType.Carpet => kind == RoomTileType.Furniture,
        PlaceableType.Floor => kind == RoomTileType.Carpet,
        _ => false,
    };

    private RoomTileType KindOf(Tilemap map, Cell cell)
    {
        if (map[cell] is { } tile)
            foreach (var (kind, known) in tileBases)
                if (known == tile) return kind;
        return RoomTileType.Empty;
    }

    private void SetTilesBlockByType(CellBox area, Tilemap map, RoomTileType from, RoomTileType to)
    {
        foreach (var cell in area)
            if (map[cell] == tileBases[from]) map[cell] = tileBases[to];
    }

    private void SetTilesBlock(CellBox area, Tilemap map, RoomTileType kind) => map.Fill(area, tileBases[kind]);

    /// <summary>Highlights on a wall are drawn standing.</summary>
    private Tile? StandingTile(RoomTileType kind, Cell cell)
    {
        var side = cell.X > MaxGridLimit.X ? 1 : cell.Y > MaxGridLimit.Y ? -1 : 0;
        return wallHighlights.TryGetValue((kind, side), out var standing) ? standing : tileBases[kind];
    }
}
