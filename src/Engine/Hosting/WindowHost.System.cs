using System.Runtime.InteropServices;

namespace Encore.Engine;

// What the system does for a game that nobody is looking at.
public sealed partial class WindowHost
{
    /// <summary>The runtime's own tick count stands still while Linux or macOS sleep.</summary>
    public unsafe TimeSpan Uptime
    {
        get
        {
            const int LinuxBootTime = 7, MacMonotonic = 6;
            var time = stackalloc nint[2];
            if (OperatingSystem.IsWindows() || ReadClock(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, time) != 0)
                return TimeSpan.FromMilliseconds(Environment.TickCount64);
            return new TimeSpan(time[0] * TimeSpan.TicksPerSecond + time[1] / TimeSpan.NanosecondsPerTick);
        }
    }

    /// <summary>macOS takes every notification, and drops those of a program that is not signed as a whole without a word: its yes does not count.</summary>
    public bool ShowNotification(string title, string text) => SDL_ShowNotification(title, text, 0, 0, 0) != 0 && !OperatingSystem.IsMacOS();

    public bool RequestNotificationPermission() => SDL_RequestNotificationPermission();

    public void FlashWindow() => window.Flash();

    public void ChooseFolder(string start, Action<FolderChoice> chosen) => window.ChooseFolder(start, chosen);

    // The library has these two; its binding does not yet.
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, nint image, nint actions, int actionCount);

    [LibraryImport("SDL3")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RequestNotificationPermission();

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static unsafe partial int ReadClock(int clock, nint* time);
}
