using System.Text;
using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>A message box of the system's own.</summary>
internal static unsafe class SystemMessage
{
    private const string Locale = "LC_ALL";

    /// <summary>In Latin letters; those of Chinese, Japanese and Korean are twice as wide.</summary>
    private const int LongestLine = 84;

    public static void Show(SDL_MessageBoxFlags kind, string title, string text, SDL_Window* window = null)
    {
        // Where the player's locale is not installed, the plainest box ends a text before its first letter that is not English.
        var own = SDL_getenv_unsafe(Locale);
        SDL_setenv_unsafe(Locale, "C.UTF-8", 1);
        SDL_ShowSimpleMessageBox(kind, title, OperatingSystem.IsLinux() ? Wrap(text) : text, window);
        if (own is null) SDL_unsetenv_unsafe(Locale);
        else SDL_setenv_unsafe(Locale, own, 1);
    }

    /// <summary>The boxes of Linux keep a line whole, however far it runs off the screen.</summary>
    internal static string Wrap(string text) => string.Join('\n', text.Split('\n').Select(static line => WrapLine(line)));

    private static string WrapLine(string line)
    {
        var (breaks, wrapped) = (new LineBreaks(line), new StringBuilder());
        int start = 0, free = 0, lastResort = 0, width = 0;
        for (var i = 0; i < line.Length; i++)
        {
            var mayBreak = breaks.Before(i);
            if (mayBreak == LineBreak.Free) free = i;
            else if (mayBreak == LineBreak.IfItMust) lastResort = i;
            width += line[i] < '\u2E80' ? 1 : 2;
            if (width <= LongestLine || LineBreaks.IsSpace(line[i])) continue;
            var end = free > start ? free : lastResort > start ? lastResort : i;
            wrapped.Append(line.AsSpan(start, end - start).TrimEnd()).Append('\n');
            (start, width, i) = (end, 0, end - 1);
        }
        return wrapped.Append(line.AsSpan(start)).ToString();
    }
}
