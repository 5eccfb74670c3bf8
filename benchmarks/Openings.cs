using System.Diagnostics;
using System.Globalization;
using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;
using SkiaSharp;

namespace Encore.Benchmarks;

/// <summary>How long the game stands still when a player opens a screen for the first time.</summary>
internal static class Openings
{
    private static readonly (string Name, Action<MainHudController> Open)[] Screens =
    [
        ("the settings", static hud => hud.CallModalPopupWithName("SettingsPopup")),
        ("the help", static hud => hud.OpenInfoPopup()),
        ("the store", static hud => hud.OpenStorePopup()),
        ("the inventory", static hud => hud.OpenInventoryPopup()),
        ("the concerts", static hud => hud.OpenConcert()),
        ("the map", static hud => hud.OpenLocation()),
        ("the decoration menu", static hud => hud.OpenDecorationPopup()),
        ("the dressing room", static hud => hud.OpenDressingPopUp()),
        ("the road to fame", static hud => hud.OpenProgressPassPopup()),
        ("the album", static hud => hud.CallModalPopupWithName<AlbumPopup>(AlbumPopup.PopupName)),
    ];

    private static readonly Lazy<double[]?> Measured = new(static () => NewProcess.Measure("", "open"));

    public static IEnumerable<Budget> Budgets =>
        Screens.Select(static (screen, i) => new Budget($"Opening {screen.Name} for the first time", "ms", 50, () => Measured.Value?[i]));

    /// <summary>Prints the longest frame of each opening, in milliseconds.</summary>
    public static int Run()
    {
        using var host = new HeadlessHost(Household.Game);
        using var graphics = new GraphicsDevice();
        using var canvas = new SKNoDrawCanvas((int)host.ScreenSize.X, (int)host.ScreenSize.Y);
        Action<Painter> draw = painter => FrameRenderer.Current.Draw(painter, host.ScreenSize);
        Household.MoveIn(host);
        Watch();
        foreach (var (_, open) in Screens)
        {
            Console.WriteLine(Watch(() => open(ZTGameManager.MainHud)).ToString(CultureInfo.InvariantCulture));
            Household.CloseAll(() => Watch());
        }
        return 0;

        double Watch(Action? first = null)
        {
            const int Frames = 60;
            var longest = 0.0;
            for (var frame = 0; frame < Frames; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                if (frame == 0) first?.Invoke();
                World.Current.Update(1f / 60);
                graphics.Draw(canvas, draw);
                World.Current.EndFrame();
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            return longest;
        }
    }
}
