using Encore.Engine;

namespace Encore.Game;

/// <summary>The house: all rooms of the academy that stands, and whether the player is decorating it.</summary>
public class DecorationManager : Component
{
    private static DecorationManager? instance;

    /// <summary>How far a dragged piece or person floats above its place.</summary>
    public float furnitureOffset = 0.25f;
    public string infoStationInUse = "InfoStationInUse";
    public Color blockColor = new(0.5f, 0.5f, 0.5f);
    public PlaceableDecorationItemController? selectedPlaceable;
    public bool isEditingModeOn;
    public EditableRoom? currentRoom;

    /// <summary>Ordered by the numbers of the rooms' activities, until somebody shuffles it.</summary>
    public List<EditableRoom> roomsInHouse = [];

    /// <summary>Raised with true when decoration mode starts and with false when it ends.</summary>
    public event Action<bool>? SwitchEditMode;

    public static DecorationManager? Instance
    {
        get
        {
            if (!instance.IsAlive()) instance = Scenes.Find<DecorationManager>();
            return instance;
        }
    }

    public List<EditableRoom> RoomsInHouse => roomsInHouse;
    public float FurnitureOffset => furnitureOffset;
    public string InfoStationInUse => infoStationInUse;
    public Color BlockColor => blockColor;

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

    public void AddRoomToHouse(EditableRoom room) => throw new NotImplementedException();
    public void RemoveRoomFromHouse(EditableRoom room) => throw new NotImplementedException();
    public void GetRoomsInHouse() => throw new NotImplementedException();
    public void DeselectCurrentPlaceable() => throw new NotImplementedException();

    /// <summary>The decoration menu was made.</summary>
    public void EnterDecorationMode()
    {
        isEditingModeOn = true;
        SwitchEditMode?.Invoke(true);
    }

    public void ExitDecorationMode() => throw new NotImplementedException();
    public PlaceableDecorationItemController? QuickPlaceFurnitureInHouse(Template template) => throw new NotImplementedException();

    /// <summary>How many of an item are in use, so cannot be placed once more.</summary>
    public int SpawnedItemsOnHouse(DecorationItemData? item) => throw new NotImplementedException();
    public static void ResetRoomsInHouse() => throw new NotImplementedException();
    public static void ResetFloorAndWalls() => throw new NotImplementedException();
}
