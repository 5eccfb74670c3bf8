using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Draws with the processor, for machines without a graphics card or a driver that works.</summary>
internal sealed unsafe class SoftwareSurface(SDL_Window* window) : WindowSurface
{
    private SDL_Surface* pixels;
    private BandedCanvas? bands;

    /// <summary>X11 takes pixels as they are. Left to itself, the library would send them through the very driver that is avoided.</summary>
    public static void Prepare()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public override void Present()
    {
        bands!.Paint();
        var screen = SDL_GetWindowSurface(window);
        if (screen is null) return;
        SDL_BlitSurface(pixels, null, screen, null);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        bands?.Dispose();
        if (pixels is not null) SDL_DestroySurface(pixels);
    }

    protected override SKCanvas BeginFrame() => bands!.Begin();

    protected override void Resize(SKSizeI size)
    {
        Dispose();
        pixels = SDL_CreateSurface(size.Width, size.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        if (pixels is null) throw new PlatformException("There is no memory for the picture");
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        bands = new BandedCanvas(info, pixels->pixels, pixels->pitch, Environment.ProcessorCount);
    }
}
