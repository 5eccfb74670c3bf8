using SkiaSharp;

namespace Encore.Engine;

/// <summary>A page on the graphics card.</summary>
internal sealed class GpuPage : AtlasPage
{
    private static readonly SKPaint Replace = new() { BlendMode = SKBlendMode.Src };

    private readonly SKSurface surface;
    private SKImage? image;

    public GpuPage(GRContext context, string group, float density, int width, int height) : base(group, density, width, height)
    {
        surface = SKSurface.Create(context, false, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"No room for an atlas of {width} × {height} pixels.");
        surface.Canvas.Clear();
    }

    protected override SKImage Image => image ??= surface.Snapshot();

    protected override void Write(SKImage pixels, SKPointI place)
    {
        // A surface that is written while an image of it is around copies itself as a whole first.
        Forget();
        surface.Canvas.DrawImage(pixels, place.X, place.Y, SKSamplingOptions.Default, Replace);
    }

    protected override void Forget()
    {
        base.Forget();
        image?.Dispose();
        image = null;
    }

    public override void Dispose()
    {
        base.Dispose();
        surface.Dispose();
    }
}
