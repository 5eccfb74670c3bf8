using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Many pictures that never move, drawn one after the other in the order in which they were added.</summary>
internal sealed class SceneryLayer : Renderer
{
    private readonly List<(Picture Picture, Rect Area)> pictures = [];
    private Rect bounds;

    public override Rect Bounds => bounds;

    /// <summary>What a picture covers whose pivot stands at a place.</summary>
    public static Rect AreaOf(Picture picture, Vector2 place)
    {
        var size = picture.Size / picture.PixelsPerUnit;
        return new Rect(place - size * picture.Pivot, size);
    }

    public void Add(Picture picture, Vector2 place)
    {
        var area = AreaOf(picture, place);
        bounds = pictures.Count == 0 ? area : Rect.FromCorners(Vector2.Min(bounds.Min, area.Min), Vector2.Max(bounds.Max, area.Max));
        pictures.Add((picture, area));
    }

    protected override void Draw(Painter painter)
    {
        var visible = painter.VisibleArea();
        foreach (var (picture, area) in pictures)
            if (area.Overlaps(visible)) painter.Draw(picture, area, Tint);
    }
}

/// <summary>An area in one colour.</summary>
internal sealed class ColorField(Color color, Rect area) : Renderer
{
    public override Rect Bounds => area;

    protected override void Draw(Painter painter) => painter.FillRect(area, color * Tint);
}
