using Encore.Engine;

namespace Encore.Game;

/// <summary>One wall of a room, with a wallpaper of its own. It lies on the object of the wall's collider.</summary>
public sealed class EditableWall : Component
{
    /// <summary>Saved rooms name their walls in this order.</summary>
    public enum Wall { BackLeft, BackRight, FrontLeft, FrontRight }

    public required SpriteRenderer wall;
    public SpriteRenderer? wallsGradient;

    /// <summary>Shown while a wallpaper is dragged.</summary>
    public SceneObject? highlight;
    public Wall wallPosition;
    public MaterialDecorationItemData? currentWallpaper;

    private EditableRoom? room;

    public EditableRoom? Room => room ??= Object.GetInParents<EditableRoom>();

    protected override void OnEnable() => DecorationItem.OnWallpaperDragging += ToggleHighlights;

    protected override void OnDisable() => DecorationItem.OnWallpaperDragging -= ToggleHighlights;

    /// <summary>Shows the paper and saves it.</summary>
    public void SetWallpaper(MaterialDecorationItemData material)
    {
        if (material.materialType != FloorWallType.Wall)
        {
            Log.Error("Tried assigning material to wall that's not wall type");
            return;
        }
        if (Room is null) return;
        wall.Picture = material.PictureFor(wallPosition);
        wallsGradient?.Tint = material.gradColor;
        var previous = currentWallpaper;
        currentWallpaper = material;
        Room.LayoutConfig.SaveWallpaper(material.id, wallPosition);
        Room.RemoveItem(previous);
    }

    public void ToggleHighlights(bool status) => highlight?.Active = status;
}
