using System.Numerics;

namespace Encore.Engine;

/// <summary>What the machine under the game offers. The desktop window and the windowless host each bring their own.</summary>
public interface IPlatform
{
    /// <summary>The device's local clock.</summary>
    DateTime LocalNow { get; }
    DateTime UtcNow { get; }

    /// <summary>What the local clock shows at a moment of universal time, by the rules that hold on that day.</summary>
    DateTime ToLocal(DateTime universal) => universal + Device.UtcOffset;

    /// <summary>The drawing area in pixels.</summary>
    Vector2 ScreenSize { get; }

    /// <summary>The part of the drawing area, in pixels, that nothing covers.</summary>
    Rect SafeArea { get; }

    /// <summary>How often the screen shows a new picture each second; 0 if unknown.</summary>
    float RefreshRate => 60;

    /// <summary>
    /// Gives the drawing area another size from the next frame on, or the same shape where that does not fit the display.
    /// Null goes back to what the player had, which is also all that is remembered for the next start.
    /// </summary>
    void OverrideScreenSize(Vector2? pixels) { }

    /// <summary>The user's language and region, such as "es-MX".</summary>
    string Locale { get; }

    /// <summary>Whether there are fonts for all letters of a text in some language.</summary>
    bool CanDraw(string text, string language) => Fonts.CanDraw(text, language);

    /// <summary>Stays the same for this installation.</summary>
    string DeviceId { get; }

    /// <summary>What kind of machine it is, and what its owner calls it.</summary>
    string DeviceModel => "Computer";
    string DeviceName => "";

    string Clipboard { get; set; }

    /// <summary>Opens an address in the program that the system has for it. Callers check the address first.</summary>
    bool OpenUrl(string url);

    /// <summary>A message of the system's own, for when the game itself cannot show one.</summary>
    void ShowMessage(string title, string text);

    /// <summary>Shows or hides the text input of the system (input methods, on-screen keyboards) near a place on the screen.</summary>
    void SetTextInput(bool active, Rect area);

    /// <summary>Changes the mouse's picture.</summary>
    void SetCursor(CursorShape shape) { }

    /// <summary>Grows with the time that really passes, whoever sets the clock and also while the machine sleeps.</summary>
    TimeSpan Uptime => TimeSpan.Zero;

    /// <summary>A note of the system's own, outside the window; false if the system shows none.</summary>
    bool ShowNotification(string title, string text) => false;

    bool RequestNotificationPermission() => false;

    /// <summary>Has the window ask for attention until the player looks at it.</summary>
    void FlashWindow() { }

    /// <summary>Opens the system's dialog for a folder. The answer comes on the main thread, in a later frame.</summary>
    void ChooseFolder(string start, Action<FolderChoice> chosen) => MainThread.Post(() => chosen(new FolderChoice(null, Failed: true)));

    void Quit();
}

/// <param name="Path">Null if the player chose none.</param>
/// <param name="Failed">The system has no such dialog.</param>
public readonly record struct FolderChoice(string? Path, bool Failed = false);
