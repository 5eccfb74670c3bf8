using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Encore.Engine;

public sealed partial class WindowHost
{
    private string? locale;

#pragma warning disable RS0030 // This is where the device's clock comes from.
    public DateTime LocalNow => DateTime.Now;
    public DateTime UtcNow => DateTime.UtcNow;
#pragma warning restore RS0030

    public DateTime ToLocal(DateTime universal) => DateTime.SpecifyKind(universal, DateTimeKind.Utc).ToLocalTime();

    public Vector2 ScreenSize => new(pixelSize.Width, pixelSize.Height);

    public Rect SafeArea => window.SafeArea;

    public float RefreshRate => window.RefreshRate;

    public void OverrideScreenSize(Vector2? pixels) => window.OverrideSize(pixels);

    public string Locale => locale ??= ReadLocale();

    public string DeviceId => installation.Id;

    public string DeviceModel => $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    public string DeviceName => Environment.MachineName;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool OpenUrl(string url) => SDL_OpenURL(url);

    /// <summary>The game stands still until the player has read it, and may be ended meanwhile like any program that was put aside.</summary>
    public void ShowMessage(string title, string text)
    {
        App.SetPaused(true);
        isHeldUp = true;
        window.ShowMessage(title, text);
        isHeldUp = false;
        lastFrame = Stopwatch.GetTimestamp();
    }

    public void SetTextInput(bool active, Rect area) => window.SetTextInput(active, area);

    public void SetCursor(CursorShape shape) => window.SetCursor(shape);

    private static unsafe string ReadLocale()
    {
        using var wanted = SDL_GetPreferredLocales();
        if (wanted is not { Count: > 0 }) return CultureInfo.CurrentUICulture.Name;
        var first = wanted[0];
        var language = Marshal.PtrToStringUTF8((nint)first.language) ?? "en";
        return Marshal.PtrToStringUTF8((nint)first.country) is { Length: > 0 } country ? $"{language}-{country}" : language;
    }
}
