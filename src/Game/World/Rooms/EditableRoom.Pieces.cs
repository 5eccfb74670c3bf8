using Encore.Engine;

namespace Encore.Game;

// How pieces come into the room.
public sealed partial class EditableRoom
{
    /// <summary>Puts a new piece on the first place where it fits; there must be one.</summary>
    public PlaceableDecorationItemController SpawnPlaceable(Template template)
    {
        var place = GetAvailablePositionForPlaceable(template.Get<PlaceableDecorationItemController>()!, out var turned)
            ?? throw new InvalidOperationException($"{template.Name} does not fit into {Name}.");
        var piece = Make(template, place.Position);
        currentPlaceable = piece;
        if (turned && piece.PlaceableType == PlaceableType.Wall) piece.FlipWallDeco(true);
        else if (turned) piece.Face(PlaceableDecorationItemController.Orientation.Left);
        piece.Place(place);
        DecorationManager.Instance?.selectedPlaceable = piece;
        FollowPlaceable(piece.itemArea, piece.CurrentPos, piece.PlaceableType);
        return piece;
    }

    /// <summary>Rebuilds the saved pieces. What the catalogue does not know, or what no longer fits, stays away.</summary>
    public void LoadPlaceables(IReadOnlyList<PlaceableData> placeables)
    {
        foreach (var saved in placeables)
            if (DecorationItemsDatabase.GetItemByID(saved.id) is PlaceableDecorationItemData { ItemController: { } template } item) Load(saved, item, template);
        FurnitureLoaded = true;
    }

    private void Load(PlaceableData saved, PlaceableDecorationItemData item, Template template)
    {
        var cell = Grid.CellAt(saved.position);
        if (item.PlaceableType == PlaceableType.Wall) cell = OnRail(cell, isLeft: saved.orientation != 0);
        var piece = Make(template, cell);
        piece.dataToSave = saved;
        if (item.PlaceableType == PlaceableType.Wall) piece.FlipWallDeco(saved.orientation != 0);
        else piece.Face((PlaceableDecorationItemController.Orientation)(saved.orientation & 3));

        var place = piece.itemArea with { Position = cell };
        // Wall pieces may share cells, as long as they hang on a wall.
        if (item.PlaceableType == PlaceableType.Wall ? WallTilemap[cell] is null : !CanTakeArea(place, item.PlaceableType))
        {
            Log.Error($"<color=yellow>Placeable {item.Name} couldn't be spawned on area {place}</color> {Object.Parent?.Name}");
            piece.StorePlaceable();
            return;
        }
        piece.Place(place);
    }

    /// <summary>Earlier versions had the rails one cell nearer. No cell of theirs is on a rail now, so a piece moves only once.</summary>
    private Cell OnRail(Cell saved, bool isLeft)
    {
        var moved = saved + (isLeft ? new Cell(0, 1) : new Cell(1, 0));
        return WallTilemap[saved] is null && WallTilemap[moved] is not null ? moved : saved;
    }

    private PlaceableDecorationItemController Make(Template template, Cell cell)
    {
        var type = template.Get<PlaceableDecorationItemController>()!.PlaceableType;
        var parent = type == PlaceableType.Wall ? wallPlaceables : floorPlaceables;
        return template.Instantiate<PlaceableDecorationItemController>(parent, new(Grid.LocalCornerOf(cell), 0), piece => piece.currentRoom = this);
    }
}
