using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps a room's furnishing in the save: floor and walls at once, pieces as soon as the player lets go of one.</summary>
public sealed class RoomLayoutConfig : Component
{
    private const int FirstFloor = 2010, FirstWallpaper = 2011;

    /// <summary>A piece that the room has from the start.</summary>
    public sealed class PlaceableReference
    {
        /// <summary>Stands on the corner of the piece's cell.</summary>
        public required SceneObject Position;
        public int ID;
        public int Orientation;
    }

    /// <summary>The saved variable that holds the room.</summary>
    public string roomDataJson = "";
    public List<PlaceableReference> starDatas = [];

    /// <summary>The pieces that stand in the room now.</summary>
    public List<PlaceableData> placeablesInRoom = [];

    private EditableRoom? room;
    private RoomData? known;
    private string knownText = "";

    public string RoomDataJson
    {
        get => SaveManager.GetPersistentVariable<string>(roomDataJson) ?? "";
        set => SaveManager.SetPersistentVariable(roomDataJson, value);
    }

    public DateTime TrashDate => Read().TrashDate;

    private EditableRoom Room => (room ??= Get<EditableRoom>())!;

    protected override void OnCreate() => ConfigureFirstTimeData();

    protected override void OnStart() => LoadRoom();

    internal static RoomData EmptyRoom() => new() { floorID = FirstFloor, wallID = FirstWallpaper };

    private void ConfigureFirstTimeData()
    {
        Log.Info("RoomData_ " + RoomDataJson);
        if (RoomDataJson.Length > 0) return;
        var data = EmptyRoom();
        foreach (var piece in starDatas)
        {
            var place = piece.Position.WorldPosition;
            data.placeables.Add(new PlaceableData { id = piece.ID, position = place.AsVector2(), orientation = piece.Orientation });
            Own(DecorationItemsDatabase.GetItemByID(piece.ID));
        }
        // The paper on the walls is in use from now on, and must not use up the player's own rolls.
        foreach (var wall in Room.EditableWalls)
            if (wall.currentWallpaper is { isAlwaysOwned: false } paper) paper.InventoryItemData?.ChangeAmount(1);
        Write(data);
    }

    /// <summary>What a room brings along belongs to the player, who keeps what was bought before, and what stands elsewhere.</summary>
    private static void Own(DecorationItemData? item)
    {
        if (item?.InventoryItemData is not { } owned) return;
        owned.SetAmount(1 + Math.Max(owned.GetAmount(), DecorationManager.Instance?.SpawnedItemsOnHouse(item) ?? 0));
    }

    /// <summary>Makes the live room what the save says.</summary>
    public void LoadRoom()
    {
        var data = Read();
        Room.SetFloor(MaterialOf(data.floorID) is { materialType: FloorWallType.Floor } floor ? floor : MaterialOf(FirstFloor));
        foreach (var wall in Room.EditableWalls)
            if (MaterialOf(WallpaperOf(data, wall.wallPosition)) is { } paper) wall.SetWallpaper(paper);
        if (Room.EditableWalls.Count == 0) Room.SetWallpaper(MaterialOf(data.wallID));
        Room.LoadPlaceables(data.placeables);
        if (ZTTutorialController.Finished) Room.SpawnTrash(data.trashOnFloor);
    }

    public void SaveMaterial(FloorWallType type, int id) => Change(data =>
    {
        if (type == FloorWallType.Wall) data.wallID = id;
        else data.floorID = id;
    });

    public void SaveWallpaper(int id, EditableWall.Wall wall) => Change(data => WallpaperOf(data, wall) = id);

    public void SavePlaceables() => Change(data => data.placeables = [.. placeablesInRoom]);

    /// <summary>Empties the saved room; the live one changes with the next load.</summary>
    public void ResetRoom() => Change(static data =>
    {
        ResetSurfaces(data);
        data.placeables = [];
    });

    public void ResetWallAndFloor()
    {
        Change(ResetSurfaces);
        Room.SetFloor(MaterialOf(FirstFloor));
        if (MaterialOf(FirstWallpaper) is not { } paper) return;
        foreach (var wall in Room.EditableWalls) wall.SetWallpaper(paper);
        if (Room.EditableWalls.Count == 0) Room.SetWallpaper(paper);
    }

    public void UpdateTrash(int count) => Change(data => data.trashOnFloor = count);

    public void UpdateTrashDate(DateTime date) => Change(data => data.TrashDate = date);

    private static void ResetSurfaces(RoomData data)
    {
        data.backLeftWallID = data.backRightWallID = data.frontLeftWallID = data.frontRightWallID = 0;
        (data.floorID, data.wallID) = (FirstFloor, FirstWallpaper);
    }

    private static ref int WallpaperOf(RoomData data, EditableWall.Wall wall)
    {
        switch (wall)
        {
            case EditableWall.Wall.BackLeft: return ref data.backLeftWallID;
            case EditableWall.Wall.BackRight: return ref data.backRightWallID;
            case EditableWall.Wall.FrontLeft: return ref data.frontLeftWallID;
            default: return ref data.frontRightWallID;
        }
    }

    private static MaterialDecorationItemData? MaterialOf(int id) => id > 0 ? DecorationItemsDatabase.GetItemByID(id) as MaterialDecorationItemData : null;

    private void Change(Action<RoomData> change)
    {
        var data = Read();
        change(data);
        Write(data);
    }

    private RoomData Read()
    {
        var text = RoomDataJson;
        if (known is null || text != knownText) (known, knownText) = (KeptRecord.Read<RoomData>(roomDataJson), text);
        return known;
    }

    private void Write(RoomData data) => (known, knownText) = (data, RoomDataJson = PlainRecord.Write(data));
}
