using System.Numerics;

namespace Encore.Engine;

/// <summary>How a sprite behaves inside a <see cref="SpriteMask"/>.</summary>
public enum MaskMode
{
    None,
    VisibleInside,
    VisibleOutside,
}

/// <summary>Shows a picture with its pivot at the object's position.</summary>
public class SpriteRenderer : Renderer
{
    public Picture? Picture { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    public MaskMode Mask { get; set; }

    /// <summary>Shows the picture in shades of grey: locked, or none left.</summary>
    public bool IsGrey { get; set; }

    /// <summary>Repeats the picture over an area of this size, in world units, in place of showing it once.</summary>
    public Vector2? Tiled { get; set; }

    /// <summary>Shows only what lies between these x, in the units of the object: a strip of a long thing that sorts on its own.</summary>
    public (float From, float To)? Strip { get; set; }

    /// <summary>Takes the place of the picture's rectangle; without a picture it is one unit wide and high.</summary>
    public SpriteShape? Shape { get; set; }

    public override Rect Bounds => AreaOf(Picture, Shape, Tiled, FlipX, FlipY);

    public override bool Contains(Vector2 point)
    {
        var area = Bounds;
        return area.Contains(point) && (Shape is null || Shape.Contains((point - area.Min) / area.Size));
    }

    protected internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0 || (Picture is null && Shape is null)) return;
        var area = Bounds;
        if (FlipX || FlipY)
        {
            // Mirrored about the pivot, which is the object's position.
            painter.Transform = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * painter.Transform;
            area = AreaOf(Picture, Shape, Tiled, false, false);
        }
        painter.Saturation = IsGrey ? 0 : 1;
        if (Shape is not null) Shape.Draw(painter, Picture, area, Tint);
        else if (Tiled is not null) painter.DrawTiles(Picture!, area, Picture!.Size / Picture.PixelsPerUnit, area.Min, Tint);
        else if (Strip is { } strip) painter.DrawPart(Picture!, area, new Rect(strip.From, area.Bottom, strip.To - strip.From, area.Height), Tint);
        else painter.Draw(Picture!, area, Tint);
        painter.Saturation = 1;
    }

    internal static Rect AreaOf(Picture? picture, SpriteShape? shape, Vector2? tiled = null, bool flipX = false, bool flipY = false)
    {
        if (picture is null && shape is null) return default;
        var size = tiled ?? (picture is null ? Vector2.One : picture.Size / picture.PixelsPerUnit);
        var pivot = picture?.Pivot ?? new Vector2(0.5f);
        if (flipX) pivot.X = 1 - pivot.X;
        if (flipY) pivot.Y = 1 - pivot.Y;
        return new Rect(-size * pivot, size);
    }
}
