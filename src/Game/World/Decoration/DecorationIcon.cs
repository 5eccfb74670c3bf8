using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows a piece, or a sample of a floor or wallpaper, apart from any room: in the middle of its object and one unit large.</summary>
internal static class DecorationIcon
{
    /// <summary>The part of a floor that shows its pattern best, in units beside the picture's pivot; and that of a wall.</summary>
    private static readonly Vector2[] FloorPart = [new(0, 1.6f), new(1.8f, 2.5f), new(0, 3.4f), new(-1.8f, 2.5f)];
    private static readonly Vector2[] WallPart = [new(0.8f, -0.4f), new(3.4f, -1.7f), new(3.4f, 1.25f), new(0.8f, 2.55f)];

    private static SpriteShape? floorShape, wallShape, floorRim, wallRim;

    public static SceneObject Declare(DecorationItemData item) => item is MaterialDecorationItemData material ? Sample(material) : Whole(item);

    private static SceneObject Whole(DecorationItemData item)
    {
        var picture = item.Icon;
        var size = picture.Size / picture.PixelsPerUnit;
        var scale = 1 / Math.Max(size.X, size.Y);
        var middle = (picture.Pivot - new Vector2(0.5f)) * size * scale;
        var icon = new SceneObject(item.Name) { Children = { Layer(middle, scale, new SpriteRenderer { Picture = picture }) } };
        if (item.IconOver is { } over) icon.Children.Add(Layer(middle, scale, new SpriteRenderer { Picture = over }));
        return icon;
    }

    private static SceneObject Sample(MaterialDecorationItemData material)
    {
        const float Rim = 1.07f;
        var isFloor = material.materialType == FloorWallType.Floor;
        var part = isFloor ? FloorPart : WallPart;
        var picture = material.MaterialSprite;
        var size = picture.Size / picture.PixelsPerUnit;
        var (min, max) = (part.Aggregate(Vector2.Min), part.Aggregate(Vector2.Max));
        var (middle, scale) = ((min + max) / 2, 1 / Math.Max(max.X - min.X, max.Y - min.Y) / Rim);
        ref var shape = ref isFloor ? ref floorShape : ref wallShape;
        ref var rim = ref isFloor ? ref floorRim : ref wallRim;
        shape ??= ShapeOf(part, point => point / size + picture.Pivot);
        rim ??= ShapeOf(part, point => (point - middle) * Rim + new Vector2(0.5f));
        return new SceneObject(material.Name)
        {
            Children =
            {
                Layer(default, scale, new SpriteRenderer { Shape = rim, Tint = Palette.Ink }),
                Layer(-middle * scale, scale, new SpriteRenderer { Picture = picture, Shape = shape }),
            },
        };
    }

    private static SpriteShape ShapeOf(Vector2[] corners, Func<Vector2, Vector2> place) => new([.. corners.Select(place)], [0, 1, 2, 0, 2, 3]);

    private static SceneObject Layer(Vector2 place, float scale, SpriteRenderer shown) =>
        new("Layer") { Position = new(place, 0), Scale = new(scale), Components = { shown } };
}
