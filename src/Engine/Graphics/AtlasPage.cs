using SkiaSharp;

namespace Encore.Engine;

/// <summary>A large image that many rasterised pictures share. Lives where the frames are drawn: on the GPU or in memory.</summary>
internal sealed class AtlasPage : IDisposable
{
    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear);
    private static readonly SKPaint Replace = new() { BlendMode = SKBlendMode.Src };

    private readonly SKSurface surface;
    private readonly Packer packer;
    private SKImage? image;
    private SKShader? shader;

    public AtlasPage(GRContext? context, string group, float density, int width, int height)
    {
        var info = new SKImageInfo(width, height, context is null ? SKImageInfo.PlatformColorType : SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = (context is null ? SKSurface.Create(info) : SKSurface.Create(context, false, info))
            ?? throw new InvalidOperationException($"No room for an atlas of {width} × {height} pixels.");
        // Memory comes clear, and costs nothing until it is written.
        if (context is not null) surface.Canvas.Clear();
        packer = new Packer(width, height);
        Group = group;
        Density = density;
        Bytes = info.BytesSize64;
    }

    public string Group { get; }
    public float Density { get; }
    public long Bytes { get; }
    public List<Raster> Rasters { get; } = [];

    /// <summary>Number of the last frame that drew from the page.</summary>
    public long LastUsed { get; set; }

    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sampling);

    private SKImage Image => image ??= surface.Snapshot();

    /// <summary>Draws a part at once. In memory this is several times faster than triangles.</summary>
    public void Draw(SKCanvas canvas, SKRect part, SKRect pixels, SKPaint paint) => canvas.DrawImage(Image, part, pixels, Sampling, paint);

    /// <summary>Copies pixels to a free place, or answers null if there is none.</summary>
    public SKPointI? Add(SKImage pixels)
    {
        if (packer.Place(pixels.Width, pixels.Height) is not { } place) return null;
        // A surface that is written while an image of it is around copies itself as a whole first.
        Forget();
        surface.Canvas.DrawImage(pixels, place.X, place.Y, SKSamplingOptions.Default, Replace);
        return place;
    }

    public void Dispose()
    {
        Forget();
        surface.Dispose();
    }

    private void Forget()
    {
        shader?.Dispose();
        image?.Dispose();
        shader = null;
        image = null;
    }
}
