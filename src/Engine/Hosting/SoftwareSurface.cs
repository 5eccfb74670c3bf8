using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Draws with the processor, for machines whose graphics driver does not work.</summary>
internal sealed unsafe class SoftwareSurface(SDL_Window* window) : WindowSurface
{
    private SDL_Surface* pixels;

    public override void Present()
    {
        var screen = SDL_GetWindowSurface(window);
        if (screen is null) return;
        SDL_BlitSurface(pixels, null, screen, null);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        if (pixels is not null) SDL_DestroySurface(pixels);
    }

    protected override SKSurface Create(SKSizeI size)
    {
        if (pixels is not null) SDL_DestroySurface(pixels);
        pixels = SDL_CreateSurface(size.Width, size.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        if (pixels is null) throw new PlatformException("There is no memory for the picture");
        return SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }
}
