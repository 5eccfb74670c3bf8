using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Many pictures that never move, drawn one after the other in the order in which they were added.</summary>
internal sealed class SceneryLayer : Renderer
{
    private readonly List<(Picture Picture, Rect Area)> pictures = [];
    private Rect bounds;

    public override Rect Bounds => bounds;

    public void Add(Picture picture, Vector2 place)
    {
        var size = picture.Size / picture.PixelsPerUnit;
        var area = new Rect(place - size * picture.Pivot, size);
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
