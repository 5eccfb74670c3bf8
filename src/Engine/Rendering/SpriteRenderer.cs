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
    public MaskMode Mask { get; set; }

    /// <summary>Shows the picture in shades of grey: locked, or none left.</summary>
    public bool IsGrey { get; set; }

    /// <summary>Shows only what lies between these x, in the units of the object: a strip of a long thing that sorts on its own.</summary>
    public (float From, float To)? Strip { get; set; }

    /// <summary>Takes the place of the picture's rectangle; without a picture it is one unit wide and high.</summary>
    public SpriteShape? Shape { get; set; }

    public override Rect Bounds => AreaOf(Picture, Shape, FlipX);

    public override bool Contains(Vector2 point)
    {
        var area = Bounds;
        return area.Contains(point) && (Shape is null || Shape.Contains((point - area.Min) / area.Size));
    }

    protected internal override void Draw(Painter painter)
    {
        if (Tint.A <= 0 || (Picture is null && Shape is null)) return;
        var area = Bounds;
        if (FlipX)
        {
            // Mirrored about the pivot, which is the object's position.
            painter.Transform = Matrix3x2.CreateScale(-1, 1) * painter.Transform;
            area = AreaOf(Picture, Shape);
        }
        painter.IsGrey = IsGrey;
        if (Shape is not null) Shape.Draw(painter, Picture, area, Tint);
        else if (Strip is { } strip) painter.DrawPart(Picture!, area, new Rect(strip.From, area.Bottom, strip.To - strip.From, area.Height), Tint);
        else painter.Draw(Picture!, area, Tint);
        painter.IsGrey = false;
    }

    internal static Rect AreaOf(Picture? picture, SpriteShape? shape, bool flipX = false)
    {
        if (picture is null && shape is null) return default;
        var size = picture is null ? Vector2.One : picture.Size / picture.PixelsPerUnit;
        var pivot = picture?.Pivot ?? new Vector2(0.5f);
        if (flipX) pivot.X = 1 - pivot.X;
        return new Rect(-size * pivot, size);
    }
}
