namespace Encore.Engine;

/// <summary>Fills the object's rectangle with a part of a picture, or with copies of it side by side, as a paper fills a wall.</summary>
public sealed class RawImage : Renderer
{
    public Picture? Picture { get; set; }

    /// <summary>What shows, counted in pictures from the lower left corner: two wide and moved by a half, for example.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    public override Rect Bounds => Object.LocalRect;

    protected internal override void Draw(Painter painter)
    {
        if (Picture is null || Part.Width <= 0 || Part.Height <= 0) return;
        var area = Object.LocalRect;
        var tile = area.Size / Part.Size;
        painter.DrawTiles(Picture, area, tile, area.Min - Part.Min * tile, Tint);
    }
}
