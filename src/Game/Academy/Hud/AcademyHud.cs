using Encore.Engine;

namespace Encore.Game;

/// <summary>The HUD as it hangs in the window: counters and buttons at the top, the dock at the foot, notes, veils and the cover.</summary>
internal static partial class AcademyHud
{
    // Orders among the canvases of the window; popups lie at 100. The counters stay lit while one is open.
    private const int CountersOrder = 150;
    private const int PhotosOrder = 155;
    private const int NotesOrder = 160;
    private const int CoverOrder = 300;

    public static SceneObject Declare(out MainHudController hud)
    {
        var main = hud = new MainHudController();
        var speedUp = AdAccelerateTime.Declare(out var speedUpButton);
        var screen = new SceneObject("Hud")
        {
            Components = { new Canvas(), hud },
            Children =
            {
                Veil("FadeBackground").As(out var fade),
                new SceneObject("Buttons")
                {
                    Layout = Place.Fill(),
                    Components = { new CanvasGroup().As(out var group), new SafeArea() },
                    Children =
                    {
                        new SceneObject("Container")
                        {
                            Layout = Place.Fill(),
                            Components = { new AlertAcademiesButton() },
                            Children = { Dock(main), Corner(main), speedUpButton.At(Place.BottomRight(36, 190, 96, 104), Place.TopRight(36, 170, 96, 104)), Counters(main), RewardBar.Declare(out hud.loveFill).Off() },
                        }.As(out var container),
                    },
                },
                new SceneObject("Notes")
                {
                    Layout = Place.Fill(),
                    Components = { Above(NotesOrder) },
                    Children =
                    {
                        // One note for all that is told: two would lie on each other.
                        NoteScreen.Declare(hud.popUpInfo = hud.popUpInfoProgressPass = new PopUpInfoController()),
                        NoteScreen.Declare(hud.popUpInfoTutorial = new PopUpInfoTutorialController()),
                    },
                },
                speedUp,
                PhotoModeScreen.Declare(hud.photos = new PictureCameraController { hud = hud }, PhotosOrder),
                Loading().As(out var loading),
                TransitionScreen.Declare(hud.transition = new TransitionUIController(), CoverOrder),
            },
        };
        (hud.fadeBackground, hud.canvasGroup, hud.container, hud.LoadingUI) = (fade, group, container, loading);
        return screen;
    }

    private static Canvas Above(int order) => new() { SortingLayer = SortingLayers.UI, SortingOrder = order };

    private static SceneObject Veil(string name) => Kit.Overlay().Named(name).Off();

    private static SceneObject Loading() => Veil("Loading").With(Above(NotesOrder + 1)).With(
        Kit.Glow().At(Place.Center(360, 360)),
        Kit.Icon("shard", 150));
}
