using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What the player can see of the floor.
public sealed partial class EditableRoom
{
    /// <summary>Whether a piece would cover more than the legs of somebody who stands on the cell.</summary>
    public bool IsBehindFurniture(Cell cell) => FurnitureCovers(cell, [new(0, 0.75f), new(-0.35f, 1), new(0.35f, 1)]);

    /// <summary>Whether somebody on the cell is seen, hides neither trash nor whoever works at a station, and does not sit down by standing there.</summary>
    internal bool IsGoodToStandOn(Cell cell) =>
        !IsBehindFurniture(cell) && !HidesSeat(cell) && !MailboxController.Covers(Grid.CornerOf(cell))
        && !IsStationAt(CharacterDragingController.Standing(Grid.CornerOf(cell)))
        && Get<RoomTrashController>()?.Pieces.Exists(piece => Hides(cell, piece.bounds.Position)) != true;

    /// <summary>Whether something small on the cell is hidden by nothing and nobody.</summary>
    internal bool IsFloorInSight(Cell cell) =>
        !FurnitureCovers(cell, [new(0, 0.3f), new(-0.2f, 0.45f), new(0.2f, 0.45f)]) && !MailboxController.Covers(Grid.CornerOf(cell))
        && !Object.GetAllInChildren<CharacterDragingController>().Exists(person => !person.isOnFurniture && Hides(person.ItemArea.Position, cell));

    /// <summary>
    /// Whether nothing and nobody stands on the cells around. Something small right before a piece would seem to stick to it, and
    /// beside somebody, to lie in a hand.
    /// </summary>
    internal bool IsFloorFreeAround(Cell cell)
    {
        foreach (var near in new CellBox(cell - new Cell(1, 1), new Cell(3, 3, 1)))
            if (near != cell && KindOf(MapOf(PlaceableType.Floor), near) is RoomTileType.Furniture or RoomTileType.Combined) return false;
        return true;
    }

    /// <summary>Whether somebody on the cell would stand before the face of whoever works or trains in the room.</summary>
    private bool HidesSeat(Cell cell)
    {
        var feet = Grid.CornerOf(cell);
        foreach (var piece in floorPlaceables.Children)
        {
            if (piece.Get<InteractionFurniture>() is not { Type: not StationType.None } station) continue;
            var apart = station.PlacePosition - feet;
            if (MathF.Abs(apart.X) < CharacterDragingController.FaceWidth && apart.Y is > 0 and < CharacterDragingController.HeadHeight) return true;
        }
        return false;
    }

    /// <summary>Whether the body of somebody on one cell covers the floor of another.</summary>
    private static bool Hides(Cell feet, Cell floor)
    {
        var apart = floor - feet;
        return Math.Abs(apart.X - apart.Y) <= 1 && apart.X + apart.Y is > 0 and <= 7;
    }

    /// <param name="cell">Only what stands before it counts.</param>
    /// <param name="spots">From its near corner.</param>
    private bool FurnitureCovers(Cell cell, ReadOnlySpan<Vector2> spots)
    {
        Span<Collider> found = new Collider[8];
        foreach (var spot in spots)
        {
            var count = Engine.Colliders.AllAt(Grid.CornerOf(cell).AsVector2() + spot, found, Layers.Mask(WorldLayers.Bodies));
            foreach (var body in found[..count])
            {
                if (body.Object.GetInParents<PlaceableDecorationItemController>() is { PlaceableType: PlaceableType.Floor, itemArea.Position: var near } piece
                    && piece.currentRoom == this && cell.X >= near.X && cell.Y >= near.Y) return true;
            }
        }
        return false;
    }
}
