using Encore.Engine;

namespace Encore.Game;

/// <summary>The house: all rooms of the academy that stands, and whether the player is decorating it.</summary>
public sealed class DecorationManager : Component
{
    private static DecorationManager? instance;

    private PlaceableDecorationItemController? selected;

    /// <summary>How far a dragged piece or person floats above its place.</summary>
    public float furnitureOffset = 0.25f;

    /// <summary>Key of the note that a station cannot be moved while idols use it.</summary>
    public string infoStationInUse = "InfoStationInUse";

    /// <summary>Tint of idols at busy stations while the player decorates.</summary>
    public Color blockColor = new(0.72f, 0.72f, 0.72f);
    public bool isEditingModeOn;

    /// <summary>For who is learning it: a piece that is dropped on the floor lands at the nearest place where it fits.</summary>
    public bool findsPlaces;
    public EditableRoom? currentRoom;

    /// <summary>Ordered by the numbers of the rooms' activities, until somebody shuffles it.</summary>
    public List<EditableRoom> roomsInHouse = [];

    /// <summary>The player took another piece in hand, or let go of one.</summary>
    public event Action? SelectionChanged;

    /// <summary>Raised with true when decoration mode starts and with false when it ends.</summary>
    public event Action<bool>? SwitchEditMode;

    /// <summary>Rooms came, went or changed their order.</summary>
    public event Action? RoomsChanged;

    public static DecorationManager? Instance => Scenes.Find(ref instance);

    public PlaceableDecorationItemController? selectedPlaceable
    {
        get => selected;
        set
        {
            if (selected == value) return;
            selected = value;
            SelectionChanged?.Invoke();
        }
    }

    public List<EditableRoom> RoomsInHouse => roomsInHouse;
    public float FurnitureOffset => furnitureOffset;
    public string InfoStationInUse => infoStationInUse;
    public Color BlockColor => blockColor;

    /// <summary>Whether the player decorates now; never outside the academy.</summary>
    public static bool IsDecorating => Instance is { IsEditingModeOn: true };

    public bool IsEditingModeOn
    {
        get => isEditingModeOn;
        set => isEditingModeOn = value;
    }

    /// <summary>The room that a piece from the menu goes to.</summary>
    public EditableRoom? CurrentRoom
    {
        get => currentRoom.OrNone() ?? roomsInHouse.FirstOrDefault();
        set => currentRoom = value;
    }

    public void AddRoomToHouse(EditableRoom room) => Order(roomsInHouse.Append(room));

    public void RemoveRoomFromHouse(EditableRoom room) => Order(roomsInHouse.Where(r => r != room));

    public void GetRoomsInHouse() => Order(Scenes.FindAll<EditableRoom>());

    private void Order(IEnumerable<EditableRoom> rooms)
    {
        roomsInHouse = [.. rooms.Distinct().OrderBy(static room => room.Activity?.data?.id ?? 0)];
        RoomsChanged?.Invoke();
    }

    public void DeselectCurrentPlaceable() => selectedPlaceable.OrNone()?.Deselect();

    /// <summary>The decoration menu calls this when it is made.</summary>
    public void EnterDecorationMode()
    {
        isEditingModeOn = true;
        SwitchEditMode?.Invoke(true);
    }

    public void ExitDecorationMode()
    {
        DeselectCurrentPlaceable();
        isEditingModeOn = false;
        SaveAllPlaceables();
        SwitchEditMode?.Invoke(false);
    }

    /// <summary>All rooms at once: a piece that went from one to another is in exactly one of them, whenever the program ends. One in the hand is still where it was.</summary>
    internal void SaveAllPlaceables()
    {
        foreach (var room in roomsInHouse) room.LayoutConfig.SavePlaceables();
    }

    /// <summary>Puts a new piece into the current room, or else into the first one with space; tells the player if there is none.</summary>
    public PlaceableDecorationItemController? QuickPlaceFurnitureInHouse(Template template)
    {
        if (!isEditingModeOn || template.Get<PlaceableDecorationItemController>() is not { } piece) return null;
        var room = CurrentRoom is { } current && HasSpace(current) ? current : roomsInHouse.Find(HasSpace);
        if (room is null)
        {
            PlaceableDecorationItemController.Tell("InfoLimitFurniture", ZiraReduvazo.PopUpInfoController.TypeInfo.Furniture);
            return null;
        }
        currentRoom = room;
        DeselectCurrentPlaceable();
        return room.SpawnPlaceable(template);

        bool HasSpace(EditableRoom room) =>
            room.CanSpawnPlaceable(piece) && room.HasFreeLimitPositions(piece.InitialItemArea, piece.PlaceableType);
    }

    /// <summary>How many of an item are in use, so cannot be placed once more.</summary>
    public int SpawnedItemsOnHouse(DecorationItemData? item)
    {
        if (item is null) return 0;
        var count = item switch
        {
            PlaceableDecorationItemData => roomsInHouse.Sum(room => room.LayoutConfig.placeablesInRoom.Count(piece => piece.id == item.id)),
            MaterialDecorationItemData => roomsInHouse.Sum(room =>
                room.EditableWalls.Count(wall => wall.currentWallpaper == item) + (room.currentWallpaper == item || room.currentFloor == item ? 1 : 0)),
            _ => 0,
        };
        // One that is carried stands in no room's list.
        if (selected is { IsCarried: true } carried && carried.itemData == item) count++;
        if (ZTGameManager.Instance?.vizevazManager is { KeepDecoInv: true } academies)
            count += academies.GetItemsInAllAcademies(item, item is PlaceableDecorationItemData);
        return count;
    }

    /// <summary>Empties every room for the next start, and ends this one.</summary>
    public static void ResetRoomsInHouse()
    {
        if (Instance is not { } house) return;
        foreach (var room in house.roomsInHouse) room.LayoutConfig.ResetRoom();
        App.Quit();
    }

    public static void ResetFloorAndWalls()
    {
        foreach (var room in Instance?.roomsInHouse ?? []) room.LayoutConfig.ResetWallAndFloor();
    }
}
