using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>The window as the system shows it.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_Cursor*[] cursors = new SDL_Cursor*[3];
    private readonly WindowPlace place;
    private bool isOverridden;

    /// <summary>Opens the window at a place, which it keeps up to date from then on.</summary>
    public GameWindow(string title, WindowPlace place, bool software)
    {
        this.place = place;
        (var handle, Surface) = WindowSurface.Open(title, new SKSizeI(place.Width, place.Height), software);
        window = (SDL_Window*)handle;
        SDL_SetWindowMinimumSize(window, WindowPlace.SmallestSide, WindowPlace.SmallestSide);
        TakePlace();
    }

    public WindowSurface Surface { get; }

    public SKSizeI PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new SKSizeI(Math.Max(width, 1), Math.Max(height, 1));
        }
    }

    /// <summary>The part that no notch or rounded corner covers, in pixels from the lower left corner.</summary>
    public Rect SafeArea
    {
        get
        {
            var pixels = PixelSize;
            SDL_Rect safe;
            if (!SDL_GetWindowSafeArea(window, &safe)) return new Rect(0, 0, pixels.Width, pixels.Height);
            var density = Density;
            return new Rect(safe.x * density, pixels.Height - (safe.y + safe.h) * density, safe.w * density, safe.h * density);
        }
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    public bool IsVisible => !Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    /// <summary>Pixels for each of the window system's units.</summary>
    private float Density => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    /// <summary>How often the screen shows a new picture each second; 0 if unknown.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null ? 0 : mode->refresh_rate;
        }
    }

    public void Show()
    {
        SDL_ShowWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>From a point of the window system to pixels from the lower left corner.</summary>
    public Vector2 ToPixels(float x, float y) => new(x * Density, PixelSize.Height - y * Density);

    public void SetIcon(Pixels picture)
    {
        fixed (byte* pixels = picture.Bytes)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, picture.Width * 4);
            if (surface is null) return;
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void SetTextInput(bool active, Rect area)
    {
        if (!active)
        {
            SDL_StopTextInput(window);
            return;
        }
        var density = Density;
        var rect = new SDL_Rect
        {
            x = (int)(area.Left / density),
            y = (int)((PixelSize.Height - area.Top) / density),
            w = (int)(area.Width / density),
            h = (int)(area.Height / density),
        };
        SDL_SetTextInputArea(window, &rect, 0);
        if (!SDL_TextInputActive(window)) SDL_StartTextInput(window);
    }

    public void SetCursor(CursorShape shape)
    {
        ref var cursor = ref cursors[(int)shape];
        if (cursor is null) cursor = SDL_CreateSystemCursor(shape switch
        {
            CursorShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
            CursorShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
            _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
        });
        SDL_SetCursor(cursor);
    }

    public void ShowMessage(string title, string text) =>
        SystemMessage.Show(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, window);

    public void Flash() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    /// <summary>The system's dialog complains about a folder that does not exist yet, so it opens at the nearest one that does.</summary>
    public void ChooseFolder(string start, Action<FolderChoice> chosen) =>
        SDL_ShowOpenFolderDialog(&FolderChosen, GCHandle.ToIntPtr(GCHandle.Alloc(chosen)), window, UserFolder.FindNearest(start), false);

    /// <summary>On any thread. No list at all is a failure, an empty one the player's no.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void FolderChosen(nint asker, byte** paths, int filter)
    {
        var handle = GCHandle.FromIntPtr(asker);
        var chosen = (Action<FolderChoice>)handle.Target!;
        handle.Free();
        var choice = new FolderChoice(paths is null ? null : Marshal.PtrToStringUTF8((nint)paths[0]), Failed: paths is null);
        MainThread.Post(() => chosen(choice));
    }

    /// <summary>Notes where the window stands now. A maximised or full one keeps the place it will go back to.</summary>
    public void RememberPlace()
    {
        if (!IsVisible || isOverridden) return;
        place.FullScreen = IsFullScreen;
        if (place.FullScreen) return;
        place.Maximized = Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        if (place.Maximized) return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        (place.X, place.Y, place.Width, place.Height) = (x, y, width, height);
    }

    /// <summary>Another size for a while; null goes back to the window's own place.</summary>
    public void OverrideSize(Vector2? pixels)
    {
        if (pixels is { } wanted)
        {
            RememberPlace();
            isOverridden = true;
            IsFullScreen = false;
            SDL_RestoreWindow(window);
            var size = FitToDisplay(wanted / Density);
            SDL_SetWindowSize(window, (int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        }
        else if (isOverridden)
        {
            SDL_SetWindowSize(window, place.Width, place.Height);
            TakePlace();
        }
        SDL_SyncWindow(window);
        isOverridden = pixels is not null;
    }

    public void Dispose()
    {
        foreach (var cursor in cursors) SDL_DestroyCursor(cursor);
        Surface.Dispose();
        SDL_DestroyWindow(window);
    }

    private void TakePlace()
    {
        if (place.IsOnScreen()) SDL_SetWindowPosition(window, place.X, place.Y);
        if (place.Maximized) SDL_MaximizeWindow(window);
        if (place.FullScreen) SDL_SetWindowFullscreen(window, true);
    }

    /// <summary>The same shape, no smaller than a window may be and no larger than the display has room for.</summary>
    private Vector2 FitToDisplay(Vector2 size)
    {
        size *= Math.Max(1, WindowPlace.SmallestSide / Math.Min(size.X, size.Y));
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free)) free = new SDL_Rect { w = 1600, h = 900 };
        return Vector2.Max(size * Math.Min(1, Math.Min(free.w / size.X, free.h / size.Y)), new Vector2(WindowPlace.SmallestSide));
    }

    private bool Has(SDL_WindowFlags flags) => (SDL_GetWindowFlags(window) & flags) != 0;
}
