/*
 * Compares how long two kinds of process take to show something. Compare starts them in turn
 * through Start, which reads one number from the output of each, and divides the best times. Run
 * is the work within such a process: it shows the game or a bare window and prints its age through
 * Report.
 */
using System.Diagnostics;
using System.Globalization;
using Encore.Engine;
using Encore.Game;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Benchmarks;

/// <summary>From the start of the process to the first picture: the game against a window that shows one picture.</summary>
internal static class FirstFrame
{
    public static double? Compare()
    {
        // The processes of all rounds share this folder for their data, so only the first game
        // finds it empty.
        var folder = Directory.CreateTempSubdirectory("encore-benchmark-").FullName;
        double bare = double.MaxValue, game = double.MaxValue;
        for (var round = 0; round < 7; round++)
        {
            // A bare window that fails ends the comparison before the game is started.
            if (Start("bare", folder) is not { } bareTime || Start("game", folder) is not { } gameTime) return null;
            // Neighbours on the machine only ever add to a measurement.
            bare = Math.Min(bare, bareTime);
            // The two best times may come from different rounds: 200 ms bare and 350 ms for the
            // game give 1.75.
            game = Math.Min(game, gameTime);
        }
        Directory.Delete(folder, recursive: true);
        return game / bare;
    }

    /// <summary>Prints how many milliseconds this process took to show something.</summary>
    public static int Run(string kind)
    {
        // Whatever is not "game" gets the bare window, of the same size.
        if (kind == "game") return WindowHost.Run(Reporting(EncoreGame.Definition), "--size", "1280x720");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return 1;
        using var window = new GameWindow("Bare", new WindowPlace { Width = 1280, Height = 720 }, software: false);
        window.Show();
        using var picture = SKImage.Create(new SKImageInfo(256, 256));
        var canvas = window.Surface.Begin(window.PixelSize);
        canvas.Clear(SKColors.Purple);
        canvas.DrawImage(picture, 100, 100, SKSamplingOptions.Default);
        window.Surface.Present();
        Report();
        return 0;
    }

    private static GameDefinition Reporting(GameDefinition game) => game with
    {
        Declare = () =>
        {
            // The game declares its own scenes first; the reporter is then added to each scene
            // that loads, and the first to report quits.
            game.Declare();
            Scenes.SceneLoaded += static scene => scene.Add(new SceneObject("Reporter") { Components = { new Reporter() } });
        },
    };

    private sealed class Reporter : Component
    {
        protected internal override void OnStart() => StartRoutine(WaitForPicture());

        private static IEnumerator<Wait> WaitForPicture()
        {
            yield return Wait.EndOfFrame;
            // Reporting comes before quitting, so that closing the game is not counted.
            Report();
            App.Quit();
        }
    }

    private static void Report()
    {
        using var process = Process.GetCurrentProcess();
#pragma warning disable RS0030 // The system tells the start of a process by the same clock.
        // Counts from the start of the process, so loading the runtime is included.
        var time = DateTime.Now - process.StartTime;
#pragma warning restore RS0030
        Console.WriteLine(time.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    private static double? Start(string kind, string folder)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["window", kind])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["XDG_DATA_HOME"] = folder },
        })!;
        process.ErrorDataReceived += static (_, _) => { };
        // Errors are read and dropped, since a full pipe would block the process.
        process.BeginErrorReadLine();
        // Must come before waiting for the exit, for the same reason.
        var text = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        // The whole output has to be one number; a second line would make the parsing throw.
        return process.ExitCode == 0 ? double.Parse(text, CultureInfo.InvariantCulture) : null;
    }
}
