using Encore.Engine;

namespace Encore.Game;

// Floor and walls.
public sealed partial class EditableRoom
{
    /// <summary>An item left a room or a wall; none where nothing was before.</summary>
    public static event Action<DecorationItemData?>? OnItemRemoved;

    /// <summary>The materials of the whole room.</summary>
    public MaterialDecorationItemData? currentWallpaper, currentFloor;

    public void RemoveItem(DecorationItemData? item) => OnItemRemoved?.Invoke(item);

    public void SetFloor(MaterialDecorationItemData? material)
    {
        if (material is null) return;
        var previous = currentFloor;
        floor.Picture = material.MaterialSprite;
        currentFloor = material;
        RemoveItem(previous);
    }

    /// <summary>Papers the next wall that has another paper; a room without separate walls is papered as a whole.</summary>
    public void SetWallpaper(MaterialDecorationItemData? material)
    {
        if (material is null) return;
        if (EditableWalls.Count > 0)
        {
            if (EditableWalls.Find(wall => wall.currentWallpaper != material) is not { } next) return;
            Log.Info("Set wallpaper here");
            next.SetWallpaper(material);
            return;
        }
        Log.Info("else Set wallpaper here");
        var previous = currentWallpaper;
        foreach (var wall in walls) wall.Picture = material.MaterialSprite;
        foreach (var gradient in wallsGradients) gradient.Tint = material.gradColor;
        currentWallpaper = material;
        RemoveItem(previous);
    }

    public void SetWallpaper(MaterialDecorationItemData? material, EditableWall.Wall wall)
    {
        if (material is null) return;
        if (EditableWalls.Find(w => w.wallPosition == wall) is { } found) found.SetWallpaper(material);
        else Log.Error($"<color=yellow>Couldn't assign wallpaper because wall {wall} doesn't exist </color>{Name}");
    }
}
