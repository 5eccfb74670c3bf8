using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Where the window stands, or stood when it was closed. In the window system's own units, without borders.</summary>
internal sealed unsafe class WindowPlace
{
    public const int SmallestSide = 360;

    public int X;
    public int Y;
    public int Width;
    public int Height;
    public bool Maximized;
    public bool FullScreen;

    public bool IsKnown => Width >= SmallestSide && Height >= SmallestSide;

    /// <summary>Most of the screen, as wide as a film.</summary>
    public static WindowPlace First()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) free = new SDL_Rect { w = 1600, h = 900 };
        var height = Math.Max(Math.Min(free.h * 0.85f, free.w * 0.85f * 9 / 16), SmallestSide);
        return new WindowPlace { Width = (int)(height * 16 / 9), Height = (int)height };
    }

    /// <summary>The screen it stood on may be gone: its title bar must be within reach.</summary>
    public bool IsOnScreen()
    {
        if (X == 0 && Y == 0) return false;
        var grip = new SDL_Point { x = X + Width / 2, y = Y };
        SDL_Rect bounds;
        return SDL_GetDisplayBounds(SDL_GetDisplayForPoint(&grip), &bounds)
            && grip.x >= bounds.x && grip.x < bounds.x + bounds.w && grip.y >= bounds.y && grip.y < bounds.y + bounds.h;
    }
}
