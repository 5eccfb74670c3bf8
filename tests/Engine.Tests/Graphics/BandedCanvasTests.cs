using System.Numerics;
using SkiaSharp;

namespace Encore.Engine.Tests;

public sealed class BandedCanvasTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(64)]
    public void Bands_leave_no_seam_and_nothing_of_the_frame_before(int cores)
    {
        var info = new SKImageInfo(90, 61, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using var whole = new SKBitmap(info);
        using var banded = new SKBitmap(info);
        using var canvas = new SKCanvas(whole);
        using var bands = new BandedCanvas(info, banded.GetPixels(), banded.RowBytes, cores);
        using var graphics = new GraphicsDevice();
        var picture = Sheet.Quarters();

        foreach (var turn in new[] { 0, 0.4f })
        {
            graphics.Draw(bands.Begin(), Draw, sharp: true);
            bands.Paint();
            graphics.Draw(canvas, Draw, sharp: true);
            Assert.InRange(whole.Bytes.Zip(banded.Bytes, static (a, b) => Math.Abs(a - b)).Max(), 0, 8);

            // Half clear, so that a row which is painted twice shows as well as one that is left out.
            void Draw(Painter painter)
            {
                painter.Canvas.Clear(SKColors.Gray);
                painter.Transform = Matrix3x2.CreateRotation(turn) * new Matrix3x2(1, 0, 0, -1, 20, info.Height);
                painter.Draw(picture, new Rect(0, -10, 60, 80), Color.White.WithAlpha(0.5f));
            }
        }
    }
}
