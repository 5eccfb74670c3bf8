using Encore.Engine;

namespace Encore.Game;

/// <summary>The icon of one piece, floor or wallpaper, wherever it is shown in a menu.</summary>
public class DecorationItemDisplay : Component
{
    /// <summary>Shows floors and wallpapers.</summary>
    public Image? fallbackIconImage;

    /// <summary>Holds the icon of a piece, which is put together like the piece itself.</summary>
    public SceneObject? iconPrefabContainer;
    public List<SpriteRenderer> sliceRenderers = [];

    /// <summary>An empty display with sides of that length.</summary>
    public static SceneObject Declare(float size)
    {
        var display = new DecorationItemDisplay { fallbackIconImage = new Image { KeepsAspect = true } };
        display.iconPrefabContainer = new SceneObject("Piece") { Layout = Place.Center(0, 0), Scale = new(size) };
        return new SceneObject("Display")
        {
            Layout = Place.Center(size, size),
            Components = { display },
            Children = { new SceneObject("Material") { Layout = Place.Fill(), Components = { display.fallbackIconImage } }, display.iconPrefabContainer },
        };
    }

    public void LoadItemIcon(DecorationItemData? item, bool visibleInsideMask = false, bool ignoreMask = false)
    {
        fallbackIconImage!.Object.Active = item is MaterialDecorationItemData;
        iconPrefabContainer!.Active = item is PlaceableDecorationItemData;
        sliceRenderers.Clear();
        foreach (var old in iconPrefabContainer.Children.ToArray()) old.Remove();
        if (item is MaterialDecorationItemData material) fallbackIconImage.Picture = material.MaterialSprite;
        if (item is not PlaceableDecorationItemData piece) return;
        if (piece.IconPrefab is not { } icon)
        {
            Log.Info(piece.Name + " has no icon template");
            return;
        }
        sliceRenderers.AddRange(icon.Instantiate(iconPrefabContainer).GetAllInChildren<SpriteRenderer>(includeInactive: true));
        var mask = ignoreMask ? MaskMode.None : visibleInsideMask ? MaskMode.VisibleInside : MaskMode.VisibleOutside;
        foreach (var renderer in sliceRenderers) renderer.Mask = mask;
    }

    public void ChangeColor(Color color)
    {
        fallbackIconImage!.Tint = color;
        foreach (var renderer in sliceRenderers) renderer.Tint = color;
    }

    public void SetScale(float x, float y) => iconPrefabContainer!.Scale = new(x, y);
}
