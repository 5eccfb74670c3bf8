using System.Numerics;

namespace Encore.Engine;

/// <summary>The machine that the game runs on, as the host presents it.</summary>
public static class Device
{
    public static IPlatform Platform { get; internal set; } = new NoPlatform();

    /// <summary>The device's local clock. Game rules read the game clock instead, which developer tools can move.</summary>
    public static DateTime LocalNow => Platform.LocalNow;
    public static DateTime UtcNow => Platform.UtcNow;

    /// <summary>In whole minutes: the two clocks are read a moment apart.</summary>
    public static TimeSpan UtcOffset => TimeSpan.FromMinutes(Math.Round((LocalNow - UtcNow).TotalMinutes));

    public static DateTime ToLocal(DateTime universal) => Platform.ToLocal(universal);

    public static Vector2 ScreenSize => Platform.ScreenSize;
    public static float ScreenWidth => Platform.ScreenSize.X;
    public static float ScreenHeight => Platform.ScreenSize.Y;
    public static Rect SafeArea => Platform.SafeArea;
    public static int RefreshRate => (int)MathF.Round(Platform.RefreshRate);

    public static string Locale => Platform.Locale;
    public static bool CanDraw(string text, string language) => Platform.CanDraw(text, language);
    public static string Id => Platform.DeviceId;
    public static string Model => Platform.DeviceModel;
    public static string Name => Platform.DeviceName;

    public static string Clipboard
    {
        get => Platform.Clipboard;
        set => Platform.Clipboard = value;
    }

    /// <summary>Opens a web page or a mail; any other kind of address is refused.</summary>
    public static bool OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var uri) && uri.Scheme is ("http" or "https" or "mailto"))
            return Platform.OpenUrl(uri.AbsoluteUri);
        Log.Warning($"Refused to open \"{url}\".");
        return false;
    }

    /// <summary>Stands in until a host has started.</summary>
    private sealed class NoPlatform : IPlatform
    {
        public DateTime LocalNow => DateTime.UnixEpoch;
        public DateTime UtcNow => DateTime.UnixEpoch;
        public Vector2 ScreenSize => new(1920, 1080);
        public Rect SafeArea => new(Vector2.Zero, ScreenSize);
        public string Locale => "en-US";
        public string DeviceId => "";
        public string Clipboard { get; set; } = "";
        public bool OpenUrl(string url) => false;
        public void ShowMessage(string title, string text) { }
        public void SetTextInput(bool active, Rect area) { }
        public void Quit() { }
    }
}
