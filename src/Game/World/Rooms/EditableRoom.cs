using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A room on its grid. All that takes space in it, people and trash included, books its cells here.</summary>
public partial class EditableRoom : Component
{
    /// <summary>An item left a room or a wall; none where nothing was before.</summary>
    public static event Action<DecorationItemData?>? OnItemRemoved;

    public bool isUnlocked;
    public DiamondGrid? grid;
    public Tilemap? mainTilemap, wallTilemap, selectionTilemap;
    public SceneObject? minGridLimit, maxGridLimit;
    public SceneObject? floorPlaceables, wallPlaceables;
    public int roomBaseSorting;
    public List<SpriteRenderer> walls = [], wallsGradients = [];
    public SpriteRenderer? floor;
    public List<EditableWall> editableWalls = [];
    public PlaceableDecorationItemController? currentPlaceable;
    public MaterialDecorationItemData? currentWallpaper, currentFloor;

    /// <summary>The story activity that the room belongs to; its number orders the house.</summary>
    public NActivityController? Activity => throw new NotImplementedException();
    public bool IsUnlocked => isUnlocked;
    public DiamondGrid Grid => grid!;
    public Tilemap WallTilemap => wallTilemap!;
    public RoomLayoutConfig LayoutConfig => throw new NotImplementedException();
    public List<EditableWall> EditableWalls => editableWalls;
    public int FurnitureSorting => roomBaseSorting + 1;

    /// <summary>The object that holds the colliders of floor and walls.</summary>
    public SceneObject? Colliders => throw new NotImplementedException();
    public bool FurnitureLoaded { get; private set; }

    /// <summary>The first and the last cell.</summary>
    public Cell MinGridLimit => throw new NotImplementedException();
    public Cell MaxGridLimit => throw new NotImplementedException();

    /// <summary>World x of the corner between the two back walls.</summary>
    public float WallFlipLimit => throw new NotImplementedException();
    public Vector3 RoomCenterWorldspace => throw new NotImplementedException();

    public bool CanTakeArea(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public void TakeArea(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public void ClearArea(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public int GetAvailablePlaces(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public bool IsRoomFull(PlaceableType type) => throw new NotImplementedException();

    /// <summary>Shows under something that moves whether it fits there.</summary>
    public bool FollowPlaceable(CellBox area, Vector3 position, PlaceableType type, bool forceGood = false) => throw new NotImplementedException();
    public void ClearSelectionArea(CellBox area) => throw new NotImplementedException();
    public void ClearPreviousArea() => throw new NotImplementedException();
    public bool CanSpawnPlaceable(PlaceableDecorationItemController piece) => throw new NotImplementedException();
    public bool HasFreeLimitPositions(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public CellBox? GetAvailablePositionForPlaceable(PlaceableDecorationItemController piece, out bool turned) => throw new NotImplementedException();

    /// <summary>The free place nearest to the middle.</summary>
    public CellBox? GetAvailablePositionForPlaceable(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public CellBox? GetRandomPositionForPlaceable(CellBox area, PlaceableType type) => throw new NotImplementedException();
    public PlaceableDecorationItemController SpawnPlaceable(Template template) => throw new NotImplementedException();
    public void LoadPlaceables(IReadOnlyList<PlaceableData> placeables) => throw new NotImplementedException();
    public void SetPlaceableParent(PlaceableDecorationItemController piece) => throw new NotImplementedException();
    public void SetPlaceableParent(SceneObject something, PlaceableType type) => throw new NotImplementedException();
    public void SpawnTrash(int savedCount) => throw new NotImplementedException();
    public void RemoveItem(DecorationItemData? item) => OnItemRemoved?.Invoke(item);

    public void SetFloor(MaterialDecorationItemData? material) => throw new NotImplementedException();

    /// <summary>Paints the next wall that has another paper.</summary>
    public void SetWallpaper(MaterialDecorationItemData? material) => throw new NotImplementedException();
    public void SetWallpaper(MaterialDecorationItemData? material, EditableWall.Wall wall) => throw new NotImplementedException();
}
