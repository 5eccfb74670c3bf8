using System.Diagnostics;
using System.Globalization;
using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Benchmarks;

/// <summary>How long players wait: from the start of the process to the first picture, and to an academy that can be played.</summary>
internal static class StartTime
{
    /// <summary>The game's first picture against that of a window with a single picture.</summary>
    public static double? OfFirstPicture() => NewProcess.InFolder(folder => Measure("picture", folder) / Measure("bare", folder));

    /// <summary>Seconds until a returning player can touch the academy.</summary>
    public static double? OfAcademy() => NewProcess.InFolder(folder =>
    {
        Answer(folder);
        return Measure("academy", folder) / 1000;
    });

    /// <summary>Prints how many milliseconds this process took to show what was asked for.</summary>
    public static int Run(string what)
    {
        switch (what)
        {
            case "bare":
                return ShowBareWindow();
            case "picture":
                WindowHost.Shown = static () =>
                {
                    Report();
                    Environment.Exit(0);
                };
                return WindowHost.Run(EncoreGame.Definition, "--size", "1280x720");
            default:
                var game = EncoreGame.Definition;
                return WindowHost.Run(game with
                {
                    Declare = () =>
                    {
                        game.Declare();
                        // Every third start shows a poster, which waits for the player.
                        Preferences.SetInt("MySessions", 1);
                        Scenes.SceneLoaded += static scene =>
                        {
                            if (scene.Name == "main") scene.Add(new SceneObject("Reporter") { Components = { new Reporter() } });
                        };
                    },
                }, "--size", "1280x720");
        }
    }

    private static int ShowBareWindow()
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return 1;
        using var window = new GameWindow("Bare", new WindowPlace { Width = 1280, Height = 720 }, software: false);
        using var picture = SKImage.Create(new SKImageInfo(256, 256));
        window.Show();
        var canvas = window.Surface.Begin(window.PixelSize);
        canvas.Clear(SKColors.Purple);
        canvas.DrawImage(picture, 100, 100, SKSamplingOptions.Default);
        window.Surface.Present();
        Report();
        return 0;
    }

    /// <summary>Goes through the questions for new players and leaves a save of somebody who has been here.</summary>
    private static void Answer(string folder)
    {
        using var host = new HeadlessHost(Household.Game, Path.Combine(folder, Household.Game.SaveFolder));
        host.Start();
        host.Run(2);
        Scenes.Find<GDPRPopUp>()?.AcceptAndKill();
        host.RunUntil(static () => Scenes.Find<AgeGateNumpad>() is not null);
        host.Run(1);
        host.Press(Key.D2);
        host.Press(Key.D1);
        Scenes.Find<AgeGateNumpad>()?.okButton?.Click();
        host.Run(1);
        Household.Introduce();
        host.Run(4);
        host.Quit();
    }

    private static void Report()
    {
        using var process = Process.GetCurrentProcess();
#pragma warning disable RS0030 // The system tells the start of a process by the same clock.
        var time = DateTime.Now - process.StartTime;
#pragma warning restore RS0030
        Console.WriteLine(time.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    private static double? Measure(string what, string folder) => NewProcess.Measure(folder, "start", what)?[0];

    private sealed class Reporter : Component
    {
        protected internal override void OnStart() => StartRoutine(WaitForAcademy());

        private static IEnumerator<Wait> WaitForAcademy()
        {
            yield return Wait.Until(static () => Scenes.Find("Splash") is null && ZTGameManager.MainHud is { Transition.IsTransitioning: false });
            Report();
            App.Quit();
        }
    }
}
