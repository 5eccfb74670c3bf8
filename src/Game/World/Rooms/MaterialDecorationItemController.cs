using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A material on its way from the menu to a room.</summary>
public sealed class MaterialDecorationItemController : Component
{
    public SpriteRenderer? renderer;
    public MaterialDecorationItemData? itemData;
    public EditableRoom? currentRoom;

    private DecorationPopup? menu;

    public SpriteRenderer? Renderer => renderer;
    public MaterialDecorationItemData? ItemData => itemData;
    public Collider? Col { get; private set; }

    /// <summary>A small piece of the material, its middle under the finger.</summary>
    internal static SceneObject Declare(MaterialDecorationItemData item)
    {
        const float Width = 1.6f;
        var icon = DecorationIcon.Declare(item);
        icon.Scale = new Vector2(Width);
        var layers = icon.GetAllInChildren<SpriteRenderer>(includeInactive: true);
        foreach (var layer in layers) layer.SortingLayer = "OverUI";
        return new SceneObject(item.Name)
        {
            Components = { new MaterialDecorationItemController { itemData = item, renderer = layers[^1] }, new BoxCollider { Size = new(Width) } },
            Children = { icon },
        };
    }

    protected override void OnCreate() => Col = Get<Collider>();

    /// <summary>The floor or wall that a material would go to if it was dropped at a point.</summary>
    internal static Collider? SurfaceAt(Vector3 point) => Colliders.At(point.AsVector2(), Layers.Mask(WorldLayers.Floor, WorldLayers.Walls));

    /// <summary>
    /// Lets the sample hang from the pointer, and the view come along when it nears an edge of what the menu leaves free. Over a
    /// room the view stands still, or that would slip away from under the pointer before the drop.
    /// </summary>
    internal void FollowPointer(DecorationPopup from)
    {
        menu = from;
        Col?.Enabled = false;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (menu is null || Camera.Main is not { } camera) return;
        Object.WorldPosition = camera.ScreenToWorld(Input.PointerPosition);
        if (!menu.Covers(Input.PointerPosition) && SurfaceAt(Object.WorldPosition) is null) ZTGameManager.CameraController.FollowTarget(Object.WorldPosition);
    }

    public void SetStyle(EditableRoom? room)
    {
        currentRoom = room;
        SetStyle();
    }

    /// <summary>Lays the floor, or papers the next wall, and saves it.</summary>
    public void SetStyle()
    {
        if (currentRoom is { } room && itemData is { } item) Apply(item, room);
    }

    internal static void Apply(MaterialDecorationItemData item, EditableRoom room)
    {
        room.LayoutConfig.SaveMaterial(item.materialType, item.id);
        if (item.materialType == FloorWallType.Wall) room.SetWallpaper(item);
        else room.SetFloor(item);
    }
}
