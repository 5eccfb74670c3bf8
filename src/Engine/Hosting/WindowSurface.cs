using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>What the frames of a window are drawn on.</summary>
internal abstract unsafe class WindowSurface : IDisposable
{
    private SKSizeI size;

    /// <summary>Null when the processor draws.</summary>
    public virtual GRContext? Gpu => null;

    /// <summary>The canvas for the next frame.</summary>
    public SKCanvas Begin(SKSizeI pixels)
    {
        if (size != pixels) Resize(pixels);
        size = pixels;
        return BeginFrame();
    }

    public abstract void Present();

    public abstract void Dispose();

    protected abstract void Resize(SKSizeI pixels);

    protected abstract SKCanvas BeginFrame();

    /// <summary>Makes a hidden window and its surface: on the graphics card, or without it if that fails.</summary>
    public static (nint Window, WindowSurface Surface) Open(string title, SKSizeI size, bool software)
    {
        const SDL_WindowFlags Flags =
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (!software)
        {
            OpenGLSurface.Prepare();
            var window = SDL_CreateWindow(title, size.Width, size.Height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window is not null && OpenGLSurface.TryCreate(window) is { } surface) return ((nint)window, surface);
            if (SDL_GetError() is { Length: > 0 } error) Log.Warning($"Drawing without the graphics card: {error}");
            else Log.Info("Drawing without a graphics card");
            if (window is not null) SDL_DestroyWindow(window);
        }
        SoftwareSurface.Prepare();
        var plain = SDL_CreateWindow(title, size.Width, size.Height, Flags);
        if (plain is null) throw new PlatformException("The window could not be opened");
        return ((nint)plain, new SoftwareSurface(plain));
    }
}

/// <summary>A call of the platform failed; the message ends with what it says about that.</summary>
public sealed class PlatformException(string what) : Exception($"{what}: {SDL_GetError()}");
