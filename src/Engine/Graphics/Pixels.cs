using System.Runtime.InteropServices;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>An image in memory: a picture of the screen, or one that code paints dot by dot. Rows run from top to bottom.</summary>
public sealed class Pixels
{
    private readonly byte[] rgba;

    public Pixels(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    private Pixels(int width, int height, byte[] rgba) => (Width, Height, this.rgba) = (width, height, rgba);

    public int Width { get; }
    public int Height { get; }

    /// <summary>Red, green, blue and alpha of each pixel, not premultiplied.</summary>
    public ReadOnlySpan<byte> Bytes => rgba;

    public Color this[int x, int y]
    {
        get
        {
            var p = rgba.AsSpan(IndexOf(x, y), 4);
            return new Color(p[0] / 255f, p[1] / 255f, p[2] / 255f, p[3] / 255f);
        }
        set
        {
            var color = (SKColor)value;
            var p = rgba.AsSpan(IndexOf(x, y), 4);
            (p[0], p[1], p[2], p[3]) = (color.Red, color.Green, color.Blue, color.Alpha);
        }
    }

    /// <summary>Reads PNG or JPEG data; null if it is damaged, too large or something else.</summary>
    public static unsafe Pixels? Decode(ReadOnlyMemory<byte> data, int longestSide = 8192)
    {
        using var copy = SKData.CreateCopy(data.Span);
        using var codec = SKCodec.Create(copy);
        if (codec is null || codec.Info.Width > longestSide || codec.Info.Height > longestSide) return null;
        var pixels = new Pixels(codec.Info.Width, codec.Info.Height);
        fixed (byte* target = pixels.rgba) return codec.GetPixels(pixels.Info, (nint)target) == SKCodecResult.Success ? pixels : null;
    }

    /// <summary>Paints drawings from back to front, on any thread.</summary>
    public static Pixels Paint(int width, int height, IReadOnlyList<PictureLayer> layers)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var source = new LayeredSource(layers) { Group = "" };
        source.Paint(surface.Canvas);
        return Read(surface);
    }

    /// <summary>Writes alpha only where something shows through.</summary>
    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <summary>Much quicker and smaller than PNG, but without alpha.</summary>
    public byte[] ToJpeg() => Encode(SKEncodedImageFormat.Jpeg, 92);

    private unsafe byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        fixed (byte* source = rgba)
        {
            using var map = new SKPixmap(Info.WithAlphaType(IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Unpremul), (nint)source);
            using var data = map.Encode(format, quality) ?? throw new InvalidOperationException($"The image cannot be written as {format}.");
            return data.ToArray();
        }
    }

    /// <summary>A part, stretched to a size; each pixel takes the nearest one's colour.</summary>
    public Pixels Cut(int left, int top, int width, int height, int newWidth, int newHeight)
    {
        var result = new Pixels(newWidth, newHeight);
        for (var y = 0; y < newHeight; y++)
        {
            var fromY = top + (int)((y + 0.5f) * height / newHeight);
            for (var x = 0; x < newWidth; x++)
            {
                var from = IndexOf(left + (int)((x + 0.5f) * width / newWidth), fromY);
                rgba.AsSpan(from, 4).CopyTo(result.rgba.AsSpan(result.IndexOf(x, y)));
            }
        }
        return result;
    }

    /// <summary>Reads a surface back, from the GPU too.</summary>
    internal static unsafe Pixels Read(SKSurface surface)
    {
        var bounds = surface.Canvas.DeviceClipBounds;
        var pixels = new Pixels(bounds.Width, bounds.Height);
        fixed (byte* target = pixels.rgba) surface.ReadPixels(pixels.Info, (nint)target, pixels.Width * 4, 0, 0);
        return pixels;
    }

    internal unsafe SKImage ToImage()
    {
        fixed (byte* source = rgba) return SKImage.FromPixelCopy(Info, (nint)source);
    }

    private bool IsOpaque
    {
        get
        {
            foreach (var pixel in MemoryMarshal.Cast<byte, uint>(rgba))
                if (pixel >> 24 != 255) return false;
            return true;
        }
    }

    private SKImageInfo Info => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    private int IndexOf(int x, int y)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)x, (uint)Width, nameof(x));
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)y, (uint)Height, nameof(y));
        return (y * Width + x) * 4;
    }
}
