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

    /// <summary>Repeats the picture over an area of this size, in world units, in place of showing it once.</summary>
    public Vector2? Tiled { get; set; }

    public override Rect Bounds
    {
        get
        {
            if (Picture is not { } picture) return default;
            var size = Tiled ?? picture.Size / picture.PixelsPerUnit;
            var pivot = picture.Pivot;
            if (FlipX) pivot.X = 1 - pivot.X;
            if (FlipY) pivot.Y = 1 - pivot.Y;
            return new Rect(-size * pivot, size);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Picture is not { } picture || Tint.A <= 0) return;
        painter.Draw(picture, Bounds, Tint);
    }
}
