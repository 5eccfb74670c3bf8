using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>One picture as a part of another: where its units lie in those of the whole, both from the upper left corner downwards.</summary>
public readonly record struct PictureLayer(Picture Picture, Matrix3x2 Place, Color Tint);

/// <summary>Drawings put together, from back to front. Each stays as sharp as the whole is drawn.</summary>
internal sealed class LayeredSource(IReadOnlyList<PictureLayer> layers) : PictureSource
{
    public override bool MayComeLate => true;

    public override void Paint(SKCanvas canvas)
    {
        foreach (var (picture, place, tint) in layers)
        {
            if (picture.Source is not { } source) continue;
            canvas.Save();
            canvas.Concat(place.ToSkia());
            // Whatever needs a layer in between gets one as large as this part, not as the whole.
            canvas.ClipRect(SKRect.Create(-1, -1, picture.Size.X + 2, picture.Size.Y + 2));
            if (tint == Color.White)
            {
                source.Paint(canvas);
            }
            else
            {
                using var filter = SKColorFilter.CreateBlendMode((SKColor)tint, SKBlendMode.Modulate);
                using var paint = new SKPaint { ColorFilter = filter };
                canvas.SaveLayer(paint);
                source.Paint(canvas);
                canvas.Restore();
            }
            canvas.Restore();
        }
    }
}
