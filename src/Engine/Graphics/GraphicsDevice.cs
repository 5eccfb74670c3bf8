using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// What the host draws frames with: on its GPU context, or in memory if it has none. One thread creates, uses and disposes it.
/// </summary>
internal sealed class GraphicsDevice : IDisposable
{
    private const long GpuCacheBytes = 256L << 20;

    /// <summary>A window that is being resized reports many densities; only one that stays is worth rasterising for.</summary>
    private const int FramesToSettle = 10;

    /// <summary>Something that makes new pictures in each pass must not hold up the game.</summary>
    private const int MostPasses = 4;

    private readonly Painter painter;
    private float nextDensity = 1;
    private int framesLeft;

    public GraphicsDevice()
    {
        Current?.Dispose();
        Current = this;
        painter = new Painter(Atlases);
    }

    public static GraphicsDevice? Current { get; private set; }

    public Atlases Atlases { get; } = new();

    /// <summary>Set before the first frame. Workers may paint pictures while the window that brings it is still being opened.</summary>
    public GRContext? Context
    {
        get => Atlases.Context;
        set
        {
            Atlases.Context = value;
            value?.SetResourceCacheLimit(GpuCacheBytes);
        }
    }

    /// <summary>Pixels per interface unit.</summary>
    public float Density
    {
        get => nextDensity;
        set
        {
            if (value <= 0 || value == nextDensity) return;
            nextDensity = value;
            framesLeft = Atlases.Pages.Count == 0 ? 0 : FramesToSettle;
            if (framesLeft == 0) Atlases.Density = value;
        }
    }

    /// <summary>True while sharper pictures are on their way, so that a host that draws only on change should draw again.</summary>
    public bool WantsFrame => framesLeft > 0 || Atlases.IsBusy;

    /// <summary>
    /// Draws a frame. <paramref name="draw"/> begins by clearing the canvas: it runs a second time if it needed pictures that
    /// had yet to be rasterised. With <paramref name="sharp"/> the frame waits for each picture in its final quality.
    /// </summary>
    public void Draw(SKCanvas canvas, Action<Painter> draw, bool sharp = false)
    {
        if (framesLeft > 0 && (--framesLeft == 0 || sharp))
        {
            framesLeft = 0;
            Atlases.Density = nextDensity;
        }
        Atlases.BeginFrame();
        for (var pass = 0; pass < MostPasses; pass++)
        {
            // With a graphics card it costs less to paint everything than to find out what has changed.
            painter.Begin(canvas, keepsBackdrop: Context is null && !sharp);
            draw(painter);
            painter.End();
            if (!Atlases.TakeMissing() && !(sharp && Atlases.TakeAll())) return;
        }
    }

    /// <summary>Draws a picture of its own, between frames, with everything in its final quality.</summary>
    public Pixels Draw(int width, int height, Action<Painter> draw)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = (Context is null ? SKSurface.Create(info) : SKSurface.Create(Context, true, info))
            ?? throw new InvalidOperationException($"A picture of {width} × {height} pixels cannot be drawn.");
        Draw(surface.Canvas, draw, sharp: true);
        return Pixels.Read(surface);
    }

    public void Dispose()
    {
        if (Current != this) return;
        Current = null;
        painter.Dispose();
        Atlases.Dispose();
    }
}
