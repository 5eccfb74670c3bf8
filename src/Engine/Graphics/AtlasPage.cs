using SkiaSharp;

namespace Encore.Engine;

/// <summary>A large image that many rasterised pictures share. Lives where the frames are drawn: on the GPU or in memory.</summary>
internal abstract class AtlasPage(string group, float density, int width, int height) : IDisposable
{
    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear);

    private readonly Packer packer = new(width, height);
    private SKShader? shader;

    public string Group { get; } = group;
    public float Density { get; } = density;
    public long Bytes { get; } = 4L * width * height;
    public List<Raster> Rasters { get; } = [];

    /// <summary>Number of the last frame that drew from the page.</summary>
    public long LastUsed { get; set; }

    public SKShader Shader => shader ??= Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sampling);

    protected abstract SKImage Image { get; }

    public static AtlasPage Create(GRContext? context, string group, float density, int width, int height) =>
        context is null ? new MemoryPage(group, density, width, height) : new GpuPage(context, group, density, width, height);

    /// <summary>Draws a part at once. In memory this is several times faster than triangles.</summary>
    public void Draw(SKCanvas canvas, SKRect part, SKRect pixels, SKPaint paint) => canvas.DrawImage(Image, part, pixels, Sampling, paint);

    /// <summary>Copies pixels to a free place, or answers null if there is none.</summary>
    public SKPointI? Add(SKImage pixels)
    {
        if (packer.Place(pixels.Width, pixels.Height) is not { } place) return null;
        Write(pixels, place);
        return place;
    }

    public virtual void Dispose() => Forget();

    protected abstract void Write(SKImage pixels, SKPointI place);

    protected virtual void Forget()
    {
        shader?.Dispose();
        shader = null;
    }
}
