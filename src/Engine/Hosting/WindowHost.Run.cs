using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

public sealed partial class WindowHost
{
    /// <summary>Runs a program that is this game: from its command line to its exit code.</summary>
    public static int Run(GameDefinition game, params ReadOnlySpan<string> arguments)
    {
        if (WindowOptions.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(WindowOptions.Help);
            // A program with windows has no console there.
            if (OperatingSystem.IsWindows()) ShowFailure(game.Title, WindowOptions.Help);
            return 2;
        }
        NativeHeap.Limit();
        Storage.User = new Storage(UserFolder.Find(game.SaveFolder));
        StartProfile.Use(Storage.User);
        using var log = new LogWriter(Storage.User, options.Developer ? LogLevel.Info : LogLevel.Warning);
        AppDomain.CurrentDomain.UnhandledException += static (_, e) => Log.Error($"Unhandled: {e.ExceptionObject}");
        TaskScheduler.UnobservedTaskException += static (_, e) => Log.Exception(e.Exception, "Task");
        try
        {
            // Reading what was kept and waking the window system take equally long.
            var installation = Task.Run(() => Installation.Load(Storage.User));
            var save = Task.Run(() => new PreferenceStore(Storage.User, onWorker: true));
            Prepare(game);
            if (!Open(save.Result, game)) return 1;
            using var host = new WindowHost(game, options, installation.Result);
            using var ending = new EndSignals(host);
            host.Start();
            host.Play();
            World.Current.Works.End();
            return 0;
        }
        catch (Exception error)
        {
            Log.Exception(error, "The game had to end");
            // Nobody knows how long the message stays open.
            Preferences.Store.Save();
            ShowFailure(game.Title, $"Something went wrong and the game had to end.\n\n{error.Message}\n\nMore is written in {Storage.User.PathOf(LogWriter.FileName)}");
            return 1;
        }
        finally
        {
            Preferences.Save();
            Preferences.Store.Dispose();
            SDL_Quit();
        }
    }

    private static void Prepare(GameDefinition game)
    {
        SDL_SetAppMetadata(game.Title, "", game.SaveFolder);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        // The click that brings the window to the front is meant for what it hits, except on a Mac.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // The input tells fingers and mouse apart itself.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new PlatformException("There is no screen to open a window on");
        XErrors.Survive();
    }

    /// <summary>A game that cannot keep the player's progress says why and does not start.</summary>
    private static bool Open(PreferenceStore save, GameDefinition game)
    {
        Preferences.Open(save);
        if (save.Keeps) return true;
        // The first one is the reason. What may follow, such as an earlier state that was found, means nothing to a game that ends.
        if (save.TryTakeNotice(out var notice)) ShowFailure(game.Title, game.WordRefusal(notice, ReadLocale()));
        return false;
    }

    private static unsafe void ShowFailure(string title, string text) => SystemMessage.Show(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text);

    /// <summary>A session that ends, a terminal that closes or Ctrl+C end the game in an orderly way.</summary>
    private sealed class EndSignals(WindowHost host) : IDisposable
    {
        private readonly PosixSignalRegistration[] signals =
        [
            .. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, context =>
            {
                // Else the signal ends the program by itself.
                context.Cancel = !host.isHeldUp;
                host.Quit();
            })),
        ];

        public void Dispose()
        {
            foreach (var signal in signals) signal.Dispose();
        }
    }
}
