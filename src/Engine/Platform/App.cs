namespace Encore.Engine;

/// <summary>The program as a whole: being put aside, losing focus, ending.</summary>
public static class App
{
    /// <summary>Raised after the components' pause hooks.</summary>
    public static event Action<bool>? Paused;

    /// <summary>Raised after the components' focus hooks.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>Raised after the components' quit hooks, while everything still stands.</summary>
    public static event Action? Quitting;

    /// <summary>Raised about once a second while the program is put aside, when no frames run.</summary>
    public static event Action? Idling;

    private static bool hasKeyboard = true;

    /// <summary>The player is at this window. It has the keyboard, or was pressed while another one has it, and the pointer is still over it.</summary>
    public static bool HasFocus { get; private set; } = true;
    public static bool IsPaused { get; private set; }

    /// <summary>The program was started with "--developer".</summary>
    public static bool IsDeveloperRun { get; internal set; }

    /// <summary>Asks the host to end the program; quit hooks run first.</summary>
    public static void Quit() => Device.Platform.Quit();

    internal static void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        World.Current.ForAll(static h => h.Pause, c => c.OnPause(paused));
        World.Guard(() => Paused?.Invoke(paused), nameof(Paused));
        // Now: a program that has been put aside may be ended without a word, and steps no frames.
        if (paused) Preferences.Save();
    }

    internal static void Idle() => World.Guard(static () => Idling?.Invoke(), nameof(Idling));

    /// <summary>The window got the keyboard, or lost it.</summary>
    internal static void SetFocus(bool focused)
    {
        hasKeyboard = focused;
        TurnTo(focused);
    }

    /// <summary>Some systems leave the keyboard with another window when the player clicks in this one.</summary>
    internal static void NoticePress() => TurnTo(true);

    internal static void NoticePointerLeft() => TurnTo(hasKeyboard);

    private static void TurnTo(bool focused)
    {
        if (HasFocus == focused) return;
        HasFocus = focused;
        if (!focused) InputFeed.ReleaseAll();
        World.Current.ForAll(static h => h.Focus, c => c.OnFocus(focused));
        World.Guard(() => FocusChanged?.Invoke(focused), nameof(FocusChanged));
        if (!focused) Preferences.Flush();
    }

    internal static void RaiseQuit()
    {
        World.Current.ForAll(static h => h.Quit, static c => c.OnQuit());
        World.Guard(() => Quitting?.Invoke(), nameof(Quitting));
        Preferences.Save();
    }

    internal static void Reset()
    {
        Paused = null;
        FocusChanged = null;
        Quitting = null;
        Idling = null;
        HasFocus = hasKeyboard = true;
        IsPaused = IsDeveloperRun = false;
    }
}
