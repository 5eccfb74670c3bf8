using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How an icon is painted.</summary>
public readonly record struct IconMaterial(Color Tint, bool IsGrey = false)
{
    public static IconMaterial Default => new(Color.White);

    /// <summary>Nothing is left of it.</summary>
    public static IconMaterial Grayscale => new(new Color(1, 1, 1, 0.6f), IsGrey: true);
}

/// <summary>The icon of one piece, floor or wallpaper, wherever it is shown in a menu.</summary>
public class DecorationItemDisplay : Component
{
    /// <summary>Its scale is the size of the icon.</summary>
    public required SceneObject iconPrefabContainer;

    private readonly List<(SpriteRenderer Picture, Color Tint)> sliceRenderers = [];

    /// <summary>A square place for an icon.</summary>
    public static SceneObject Declare(float size)
    {
        var container = new SceneObject("Icon") { Layout = Place.Center(0, 0), Scale = new(size) };
        return new SceneObject("Decoration")
        {
            Layout = Place.Center(size, size),
            Components = { new DecorationItemDisplay { iconPrefabContainer = container } },
            Children = { container },
        };
    }

    /// <summary>Shows an item, or nothing.</summary>
    /// <param name="item">What to show.</param>
    /// <param name="visibleInsideMask">Only the part inside the masks around shows; else only the part outside.</param>
    /// <param name="ignoreMask">Masks do not matter.</param>
    public void LoadItemIcon(DecorationItemData? item, bool visibleInsideMask = false, bool ignoreMask = false)
    {
        iconPrefabContainer.Children.RemoveAll();
        sliceRenderers.Clear();
        if (item is null) return;
        foreach (var picture in item.IconPrefab.Instantiate(iconPrefabContainer).GetAllInChildren<SpriteRenderer>(includeInactive: true))
        {
            picture.Mask = ignoreMask ? MaskMode.None : visibleInsideMask ? MaskMode.VisibleInside : MaskMode.VisibleOutside;
            sliceRenderers.Add((picture, picture.Tint));
        }
    }

    public void ChangeColor(Color color)
    {
        foreach (var (picture, tint) in sliceRenderers) picture.Tint = tint * color;
    }

    public void ChangeMaterial(IconMaterial material)
    {
        ChangeColor(material.Tint);
        foreach (var (picture, _) in sliceRenderers) picture.IsGrey = material.IsGrey;
    }

    public void SetScale(float x, float y) => iconPrefabContainer.Scale = new Vector2(x, y);
}
