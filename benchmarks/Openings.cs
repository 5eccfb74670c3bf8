/*
 * Opens each screen of the academy and then of the hall once, and finds the longest frame that
 * follows. Budgets starts this program anew with "open", where Run prints one number for each
 * screen, in the order of the two lists; the budgets pick theirs by that position. VisitAll takes
 * the same tour by waits instead of counted frames, for the measurement of memory.
 */
using System.Diagnostics;
using System.Globalization;
using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;
using SkiaSharp;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;
using Idle = Encore.Game.DadaZererazo;

namespace Encore.Benchmarks;

/// <summary>How long the game stands still when a player opens a screen for the first time.</summary>
internal static class Openings
{
    /// <summary>
    /// The controller is handed in at the time of opening, because it exists only once the academy
    /// has loaded.
    /// </summary>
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

    /// <summary>In this order, in the Dome.</summary>
    private static readonly (string Name, Action Open)[] InHall =
    [
        ("the hall to a crowd of fans", static () => Hall.ConcertManager.SetCrowConcert(1)),
        ("the hall's upgrades", static () => Hall.MainHudController.OpenChecklist()),
        ("the hall's shop", static () => Hall.MainHudController.OpenRiroStore()),
        ("the hall's drawn card", static () => Hall.MainHudController.CallModalPopupWithName<Idle.BFD_Idle_Gacha>(Idle.BFD_Idle_Gacha.PopupName)!.OpenBFD(NewCard(), true, null)),
        ("the hall's evolution", static () => Hall.MainHudController.CallModalPopupWithName<Idle.BFD_Idle_Evolve>(Idle.BFD_Idle_Evolve.PopupName)!.SetEvolve(NewCard())),
        ("the hall's map", static () => Hall.MainHudController.OpenMap()),
        ("the hall's tray of idols", static () => Hall.ConcertManager.StageController.RiroSlots[0].SelectRiro()),
        ("the hall's return reward", static () => Hall.MainHudController.CallModalPopupWithName<Idle.ReturnRewardPopup>(Idle.ReturnRewardPopup.PopupName)!.SetData(Scenes.Find<Idle.ReturnRewardController>()!)),
        ("the hall's end of a concert", static () => Hall.MainHudController.CallModalPopupWithName<Idle.ComplateStage_Popup>(Idle.ComplateStage_Popup.PopupName)!.SetData()),
        ("the hall's bonus time", static () => Hall.BonusTimeLoveUI.AddLove(Hall.ConcertManager.LoveRequired, default, "OverUI")),
    ];

    /// <summary>
    /// Each of seven processes opens everything for its own first time, and the least of each
    /// number is kept. A second opening in the same process would find things already loaded.
    /// </summary>
    private static readonly Lazy<double[]?> Measured = new(static () => NewProcess.Measure("", "open"));

    /// <summary>
    /// Indexes run on from the first list to the second: with ten screens in the academy, the
    /// hall's crowd of fans reads number 10. A new screen in either list needs no other change
    /// here.
    /// </summary>
    public static IEnumerable<Budget> Budgets =>
        Screens.Select(static screen => screen.Name).Concat(InHall.Select(static screen => screen.Name))
            .Select(static (name, i) => new Budget($"Opening {name} for the first time", "ms", 50, () => Measured.Value?[i]));

    /// <summary>Looks at one after the other.</summary>
    public static IEnumerable<Wait> VisitAll()
    {
        // Each screen is closed again before the next, so that they do not pile up.
        foreach (var (_, open) in Screens)
        {
            open(ZTGameManager.MainHud);
            yield return Wait.Seconds(1);
            foreach (var wait in Household.CloseAll()) yield return wait;
        }
        // The second list works on the hall's managers, so the journey has to come first.
        FullHall.Travel("Dome", idols: 5);
        yield return Wait.Seconds(5);
        foreach (var (_, open) in InHall)
        {
            open();
            yield return Wait.Seconds(2);
            foreach (var wait in Household.CloseAll()) yield return wait;
        }
    }

    /// <summary>
    /// Called for the drawn card and again for the evolution. Each call receives the first item of
    /// the database, then hands out whichever idol stands first in MyIdols.
    /// </summary>
    private static Idle.RiroIdleData NewCard()
    {
        Hall.IdolsManager.Receive(Hall.IdolsDatabase.IdolsInventory.items[0], evolves: false);
        return Hall.IdolsManager.MyIdols[0];
    }

    /// <summary>Prints the longest frame of each opening, in milliseconds.</summary>
    public static int Run()
    {
        using var host = new HeadlessHost(Household.Game);
        using var graphics = new GraphicsDevice();
        // Takes the drawing calls without making pixels, so the time is that of the game's own
        // work.
        using var canvas = new SKNoDrawCanvas((int)host.ScreenSize.X, (int)host.ScreenSize.Y);
        Action<Painter> draw = painter => FrameRenderer.Current.Draw(painter, host.ScreenSize);
        Script.Of(Household.MoveIn())(host);
        // Draws the academy for a second beforehand, so that its own first pictures are not
        // charged to the first screen.
        Watch();
        foreach (var (_, open) in Screens)
        {
            Console.WriteLine(Watch(() => open(ZTGameManager.MainHud)).ToString(CultureInfo.InvariantCulture));
            // Each step of CloseAll closes one popup and asks for a second of waiting; the 60
            // frames of Watch stand in for that wait, and their result is not printed.
            foreach (var _ in Household.CloseAll()) Watch();
        }
        FullHall.Travel("Dome", idols: 5);
        // Five seconds of frames for the arrival, not printed.
        Watch(frames: 300);
        foreach (var (_, open) in InHall)
        {
            // Fans take their time to walk in, and bonus time to begin.
            Console.WriteLine(Watch(open, frames: 240).ToString(CultureInfo.InvariantCulture));
            foreach (var _ in Household.CloseAll()) Watch();
        }
        return 0;

        double Watch(Action? first = null, int frames = 60)
        {
            var longest = 0.0;
            for (var frame = 0; frame < frames; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                // Runs within the timed part of the first frame, so that the work of the opening
                // itself counts. Frames of 3, 48 and 5 ms give 48, just within the limit of 50.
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
