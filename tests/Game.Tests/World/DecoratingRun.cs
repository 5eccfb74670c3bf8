using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>An academy's rooms, empty unless the test furnishes them, with the player decorating.</summary>
public abstract class DecoratingRun : WorldRun
{
    protected DecoratingRun()
    {
        Input.targetLayerMaskOrder = [Layers.Mask(WorldLayers.Furniture), Layers.Mask(WorldLayers.Bodies)];
        House.EnterDecorationMode();
    }

    protected DecorationManager House => Game.decorationManager!;

    protected static PlaceableDecorationItemData Item(string name) => (PlaceableDecorationItemData)DecorationItemsDatabase.GetItemByName(name)!;

    protected static MaterialDecorationItemData Material(string name) => (MaterialDecorationItemData)DecorationItemsDatabase.GetItemByName(name)!;

    /// <summary>Puts up a room with what its save holds; without a text, an empty room.</summary>
    protected EditableRoom Room(int id, string? saved = "{\"floorID\":2010}")
    {
        var plan = AcademyPlan.FindRoom(id)!;
        if (saved is not null) SaveManager.SetPersistentVariable(plan.LayoutVariable, saved);
        var room = AddCleanRoom(id);
        Host.Step();
        return room;
    }

    protected static PlaceableDecorationItemController Put(EditableRoom room, string name, int x, int y, PlaceableDecorationItemController.Orientation facing = default)
    {
        var corner = room.Grid.CornerOf(new Cell(x, y));
        room.LoadPlaceables([new PlaceableData { id = Item(name).id, position = new(corner.X, corner.Y), orientation = (int)facing }]);
        return room.Object.GetAllInChildren<PlaceableDecorationItemController>()[^1];
    }

    /// <summary>What the room's record would hold if the player stopped decorating now.</summary>
    protected static IEnumerable<(string Name, Cell Cell, int Facing)> Saved(EditableRoom room) =>
        room.LayoutConfig.placeablesInRoom.Select(piece =>
            (DecorationItemsDatabase.GetItemByID(piece.id)!.Name, room.Grid.CellAt(piece.position), piece.orientation));

    protected static RoomData Record(EditableRoom room) => PlainRecord.Read<RoomData>(room.LayoutConfig.RoomDataJson);

    protected static Vector2 PixelOf(EditableRoom room, float x, float y)
    {
        var origin = room.Object.WorldPosition;
        return Pixel(origin.X + (x - y) * 0.5f, origin.Y + (x + y) * 0.25f);
    }

    /// <summary>Holds a piece until it comes along, and carries it to a cell.</summary>
    protected void Carry(PlaceableDecorationItemController piece, EditableRoom room, float x, float y)
    {
        var place = piece.Object.WorldPosition;
        Press(Pixel(place.X, place.Y + 0.1f));
        Host.Run(0.8f);
        Move(PixelOf(room, x, y));
        Host.Run(0.5f);
        Release();
        Host.Run(0.5f);
    }
}
