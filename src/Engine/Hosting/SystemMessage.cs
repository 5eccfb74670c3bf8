using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>A message box of the system's own.</summary>
internal static unsafe class SystemMessage
{
    private const string Locale = "LC_ALL";

    public static void Show(SDL_MessageBoxFlags kind, string title, string text, SDL_Window* window = null)
    {
        // Where the player's locale is not installed, the plainest box ends a text before its first letter that is not English.
        var own = SDL_getenv_unsafe(Locale);
        SDL_setenv_unsafe(Locale, "C.UTF-8", 1);
        SDL_ShowSimpleMessageBox(kind, title, text, window);
        if (own is null) SDL_unsetenv_unsafe(Locale);
        else SDL_setenv_unsafe(Locale, own, 1);
    }
}
