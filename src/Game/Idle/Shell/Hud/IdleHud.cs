using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The HUD as it hangs in the window: the way home, the concert's time, map and settings, and room for all the rest.</summary>
internal static partial class IdleHud
{
    /// <summary>Among the canvases of the window; popups lie at 100.</summary>
    public const int CoverOrder = 300;

    private const int NotesOrder = 150;

    public static SceneObject Declare(ZTGameManager game)
    {
        var cover = new HallCover();
        var note = new PopUpInfoController();
        var lessonNote = new PopUpInfoTutorialController();
        var screen = new SceneObject("Hud")
        {
            Children =
            {
                Group("Buttons").With(new SafeArea()).Part(out CanvasGroup buttons).With(
                    Group("Top").As(out var top).With(
                        Kit.Round("back", static () => ZTGameManager.TransitionController.CloseBtn()).Named("Back").At(Place.TopLeft(24, 22, 96, 104)).As(out var back),
                        BesideCounters.Around(
                            StageBar.Declare().At(Place.Top(74, 400, 56), Place.Top(222, 400, 56)).Part(out StageBar bar),
                            Clock().At(Place.Top(8, 260, 84), Place.Top(150, 260, 84)).Part(out Label clock)),
                        AcademyHud.AtTop("map", static () => ZTGameManager.MainHudController.OpenMap()).Named("Map").At(Place.TopRight(136, 22, 96, 104)).Part(out Button map),
                        Kit.Round("settings", static () => ZTGameManager.MainHudController.OpenSettings()).Named("Settings").At(Place.TopRight(24, 22, 96, 104)).Part(out Button settings)),
                    Group("Offers").As(out var offers),
                    Group("Bottom").As(out var bottom),
                    Group("Bonus").As(out var bonus),
                    Group("Currencies").As(out var currencies)),
                new SceneObject("Notes")
                {
                    Layout = Place.Fill(),
                    Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = NotesOrder } },
                    Children = { HallNoteScreen.Declare(note), HallNoteScreen.Declare(lessonNote) },
                },
                new SceneObject("BackKey") { Components = { new BackKey() } }.As(out var backKey),
                TransitionScreen.Declare(cover, CoverOrder),
            },
        };
        var hud = game.mainHudController = new MainHudController
        {
            canvasGroup = buttons,
            Transition = cover,
            InfoNoteController = note,
            InfoNoteTutorialController = lessonNote,
            Map = map,
            Settings = settings,
            BackBtn = back,
            BackKey = backKey,
            Clock = clock,
            StageBar = bar,
            TopRow = top,
            Currencies = currencies,
            Offers = offers,
            BottomRow = bottom,
            Bonus = bonus,
        };
        AddMoney(hud, game);
        AddCards(hud, game);
        return screen.With(new Canvas(), hud);
    }

    private static SceneObject Group(string name) => new(name) { Layout = Place.Fill(), Components = { new CanvasGroup { ShowsDisabled = false } } };

    /// <summary>Has an outer place by the window, so that the plate itself can be hidden.</summary>
    private static SceneObject Clock() => new SceneObject("Clock").With(
        Kit.Frame("hall-clock",
            Kit.Icon("clock", 60).At(Place.TopLeft(18, 10, 60, 60)),
            Kit.Text("", TextStyles.Heading with { Size = 38, Color = Color.White, Align = TextAlign.Center }).At(Place.Fill(76, 12, 28, 18))).Off());

    /// <summary>Without the academy's watchdog, which would load the academy again.</summary>
    private sealed class HallCover : TransitionUIController
    {
        protected override void OnUpdate()
        {
        }
    }
}
