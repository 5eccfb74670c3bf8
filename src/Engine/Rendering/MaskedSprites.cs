using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Draws sprites that show only inside, or only outside, the masks around them.</summary>
internal sealed class MaskedSprites
{
    private readonly SKPaint keepInside = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint keepOutside = new() { BlendMode = SKBlendMode.DstOut };

    /// <param name="painter">Its transform is that of the sprite.</param>
    /// <param name="sprite">What is drawn.</param>
    /// <param name="scope">Where its masks stand.</param>
    /// <param name="surface">From the world, or the canvas around both, to the surface.</param>
    public void Draw(Painter painter, SpriteRenderer sprite, DrawScope? scope, in Matrix3x2 surface)
    {
        var inside = sprite.Mask == MaskMode.VisibleInside;
        if (!HasMask(scope))
        {
            if (!inside) sprite.Draw(painter);
            return;
        }
        var pixels = sprite.Bounds.Transform(painter.Transform).Grow(1).ToSkia();
        var opacity = painter.Opacity;
        painter.Canvas.SaveLayer(pixels, null);
        sprite.Draw(painter);
        painter.Canvas.SaveLayer(pixels, inside ? keepInside : keepOutside);
        painter.Opacity = 1;
        for (; scope is not null; scope = scope.Outer)
        {
            foreach (var mask in scope.Masks)
            {
                if (mask.IsRemoved) continue;
                painter.Transform = mask.Object.WorldMatrix * surface;
                mask.Draw(painter);
            }
        }
        painter.Canvas.Restore();
        painter.Canvas.Restore();
        painter.Opacity = opacity;
    }

    private static bool HasMask(DrawScope? scope)
    {
        for (; scope is not null; scope = scope.Outer)
            if (scope.Masks.Count > 0) return true;
        return false;
    }
}
