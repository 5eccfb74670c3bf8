using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A room on its grid. All that takes space in it, people and trash included, books its cells here.</summary>
public sealed partial class EditableRoom : Component
{
    public bool isUnlocked;
    public required DiamondGrid grid;

    /// <summary>What lies on the cells; their painted cells are the room's usable space.</summary>
    public required Tilemap mainTilemap, wallTilemap;

    /// <summary>The highlight under a piece that moves.</summary>
    public required Tilemap selectionTilemap;

    /// <summary>They stand on the first and the last cell.</summary>
    public required SceneObject minGridLimit, maxGridLimit;
    public required SceneObject floorPlaceables, wallPlaceables;

    /// <summary>Lower rooms stand in front.</summary>
    public int roomBaseSorting;
    public required SortingGroup backWallsSorting, frontWallsSorting;

    /// <summary>Walls that cannot be papered one by one, and the shading over them.</summary>
    public List<SpriteRenderer> walls = [], wallsGradients = [];
    public required SpriteRenderer floor;

    /// <summary>The piece that is being placed here.</summary>
    public PlaceableDecorationItemController? currentPlaceable;

    private RoomLayoutConfig? layoutConfig;
    private NActivityController? activityController;
    private RoomTrashController? trashController;

    public bool IsUnlocked => isUnlocked;
    public DiamondGrid Grid => grid;
    public Tilemap WallTilemap => wallTilemap;
    public RoomLayoutConfig LayoutConfig => (layoutConfig ??= Get<RoomLayoutConfig>())!;
    public List<EditableWall> EditableWalls { get; private set; } = [];
    public int FurnitureSorting => roomBaseSorting + 1;

    /// <summary>The story activity that the room belongs to; its number orders the house.</summary>
    public NActivityController? Activity => activityController ??= Object.GetInParents<NActivityController>();

    /// <summary>The object that holds the colliders of floor and walls.</summary>
    public SceneObject? Colliders { get; private set; }

    /// <summary>The saved pieces stand.</summary>
    public bool FurnitureLoaded { get; private set; }

    public Cell MinGridLimit => Grid.CellAt(minGridLimit.WorldPosition);
    public Cell MaxGridLimit => Grid.CellAt(maxGridLimit.WorldPosition);

    /// <summary>World x of the corner between the two back walls.</summary>
    public float WallFlipLimit => maxGridLimit.WorldPosition.X;
    public Vector3 RoomCenterWorldspace { get; private set; }

    protected override void OnCreate()
    {
        DecorationManager.Instance?.AddRoomToHouse(this);
        // Before any furniture brings its own.
        Colliders = Object.GetInChildren<Collider>(includeInactive: true)?.Object.Parent;
        EditableWalls = [.. Object.GetAllInChildren<EditableWall>().Where(static wall => wall.Enabled)];
        MakeTiles();
        SortSurfaces();

        var (min, max) = (MinGridLimit, MaxGridLimit);
        var center = new Cell(min.X + (max.X - min.X + 1) / 2 + 1, min.Y + (max.Y - min.Y + 1) / 2 + 1);
        RoomCenterWorldspace = Grid.CornerOf(center);
    }

    protected override void OnDisable() => DecorationManager.Instance?.RemoveRoomFromHouse(this);

    /// <summary>The place that something on these cells has among the room's pieces and people: farther cells lie behind.</summary>
    public int SortingOrderOf(Cell cell)
    {
        var (min, max) = (MinGridLimit, MaxGridLimit);
        var count = (max.X - min.X + 1) * (max.Y - min.Y + 1);
        return 3 * (count - (cell.X - min.X + 1) * (cell.Y - min.Y + 1));
    }

    public void SetPlaceableParent(PlaceableDecorationItemController piece) => SetPlaceableParent(piece.Object, piece.PlaceableType);

    /// <summary>Takes a piece, a person or trash into the room; it stays where it is.</summary>
    public void SetPlaceableParent(SceneObject something, PlaceableType type) =>
        something.SetParent(type == PlaceableType.Wall ? wallPlaceables : floorPlaceables, keepWorldPlace: true);

    public void SpawnTrash(int savedCount)
    {
        trashController ??= Get<RoomTrashController>();
        trashController?.SpawnTrash(savedCount, this);
    }

    private void SortSurfaces()
    {
        Object.GetOrAdd<SortingGroup>().SortingOrder = roomBaseSorting;
        Sort(floorPlaceables.GetOrAdd<SortingGroup>(), "Furniture", 0);
        Sort(wallPlaceables.GetOrAdd<SortingGroup>(), "Walls", 1);
        Sort(backWallsSorting, "Walls", 0);
        Sort(frontWallsSorting, "Furniture", roomBaseSorting + 2);

        static void Sort(SortingGroup group, string layer, int order)
        {
            group.SortingLayer = layer;
            group.SortingOrder = order;
        }
    }
}
