using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A material on its way from the menu to a room.</summary>
public sealed class MaterialDecorationItemController : Component
{
    public SpriteRenderer? renderer;
    public MaterialDecorationItemData? itemData;
    public EditableRoom? currentRoom;

    public SpriteRenderer? Renderer => renderer;
    public MaterialDecorationItemData? ItemData => itemData;
    public Collider? Col { get; private set; }

    /// <summary>A small piece of the material, its middle under the finger.</summary>
    internal static SceneObject Declare(MaterialDecorationItemData item)
    {
        const float Width = 1.6f;
        var picture = item.MaterialSprite;
        var size = picture.Size / picture.PixelsPerUnit;
        var scale = Width / size.X;
        return new SceneObject(item.Name)
        {
            Components = { new MaterialDecorationItemController { itemData = item, renderer = new SpriteRenderer { Picture = picture, SortingLayer = "OverUI" }.As(out var shown) }, new BoxCollider { Size = new(Width, size.Y * scale) } },
            Children = { new SceneObject("Picture") { Position = new((picture.Pivot - new Vector2(0.5f)) * size * scale, 0), Scale = new(scale), Components = { shown } } },
        };
    }

    protected override void OnCreate() => Col = Get<Collider>();

    public void SetStyle(EditableRoom? room)
    {
        currentRoom = room;
        SetStyle();
    }

    /// <summary>Lays the floor, or papers the next wall, and saves it.</summary>
    public void SetStyle()
    {
        if (currentRoom is not { } room || itemData is not { } item) return;
        room.LayoutConfig.SaveMaterial(item.materialType, item.id);
        if (item.materialType == FloorWallType.Wall) room.SetWallpaper(item);
        else room.SetFloor(item);
    }
}
