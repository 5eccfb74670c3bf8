using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>Pixels of a picture, fresh from a worker, on their way into an atlas.</summary>
internal sealed class RasterJob(Picture picture, PictureSource source, float scale, float density)
{
    public Picture Picture => picture;
    public float Scale => scale;

    /// <summary>The density of the window for which it was asked.</summary>
    public float Density => density;

    public Vector2 ExactScale { get; private set; }
    public SKRect Ink { get; private set; }

    /// <summary>The inked part with a border of one pixel, or null if painting failed.</summary>
    public SKImage? Pixels { get; private set; }

    public Exception? Failure { get; private set; }

    public void Run()
    {
        try
        {
            Rasterize();
        }
        catch (Exception error)
        {
            Failure = error;
        }
    }

    private void Rasterize()
    {
        var width = Math.Max(1, (int)MathF.Round(picture.Size.X * scale));
        var height = Math.Max(1, (int)MathF.Round(picture.Size.Y * scale));
        ExactScale = new Vector2(width, height) / picture.Size;

        using var whole = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(whole))
        {
            canvas.Scale(ExactScale.X, ExactScale.Y);
            source.Paint(canvas);
        }
        var ink = InkOf(whole);
        Ink = new SKRect(ink.Left / ExactScale.X, ink.Top / ExactScale.Y, ink.Right / ExactScale.X, ink.Bottom / ExactScale.Y);
        Pixels = WithBorder(whole, ink);
    }

    /// <summary>
    /// The rectangle of pixels that are not clear, with one clear pixel around it where the picture has room. One clear pixel if there
    /// are none: what is too small to leave a trace in this size shows in a larger one.
    /// </summary>
    private static unsafe SKRectI InkOf(SKBitmap bitmap)
    {
        int left = bitmap.Width, right = -1, top = -1, bottom = -1;
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = new ReadOnlySpan<uint>((byte*)bitmap.GetPixels() + y * bitmap.RowBytes, bitmap.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
        }
        if (right < 0) return new SKRectI(0, 0, 1, 1);
        return new SKRectI(Math.Max(left - 1, 0), Math.Max(top - 1, 0), Math.Min(right + 2, bitmap.Width), Math.Min(bottom + 2, bitmap.Height));
    }

    /// <summary>
    /// Repeats the outermost pixels once around the part, so that a picture drawn between whole pixels blends with itself at its
    /// edges, never with its neighbour in the atlas.
    /// </summary>
    private static unsafe SKImage WithBorder(SKBitmap whole, SKRectI part)
    {
        using var result = new SKBitmap(new SKImageInfo(part.Width + 2, part.Height + 2, whole.ColorType, SKAlphaType.Premul));
        for (var y = 0; y < result.Height; y++)
        {
            var from = (uint*)((byte*)whole.GetPixels() + Math.Clamp(part.Top + y - 1, part.Top, part.Bottom - 1) * whole.RowBytes);
            var row = new Span<uint>((byte*)result.GetPixels() + y * result.RowBytes, result.Width);
            new ReadOnlySpan<uint>(from + part.Left, part.Width).CopyTo(row[1..]);
            row[0] = row[1];
            row[^1] = row[^2];
        }
        // Immutable pixels are shared, not copied.
        result.SetImmutable();
        return SKImage.FromBitmap(result);
    }
}
