using Encore.Engine;

namespace Encore.Game;

internal static partial class AcademyHud
{
    private static SceneObject Dock(MainHudController hud)
    {
        var bottom = hud.bottomLayoutController = new BottomLayoutController();
        hud.dockMovement = Movement(-430);
        bottom.extraOptionsPanel = ExtraOptions(hud, bottom);
        return new SceneObject("Dock")
        {
            Layout = Place.Bottom(26, 0, 124),
            Components =
            {
                bottom,
                new Row { FitsWidth = true, Gap = 18 }.As(out var row),
                new ByWindow { Changed = tall => row.Gap = tall ? 10 : 18 },
                hud.dockMovement,
            },
            Children =
            {
                Tile("shop", "Hud_Store", hud.OpenStorePopup, out bottom.shop).With(new FreePullAlert()),
                ConcertTile(out bottom.concert),
                Tile("idols", "Button_Idols", hud.OpenInventoryPopup, out bottom.idols).With(IdolLimit()),
                Tile("decorate", "Hud_Decorate", hud.OpenDecorationPopup, out bottom.furniture),
                Tile("dress", "Hud_Dress", hud.OpenDressingPopUp, out bottom.dress),
                Tile("music", "Hud_Minigame", hud.GoToMinigame, out bottom.minigame),
                Tile("quests", "Hud_Tasks", hud.OpenProgressPassPopup, out bottom.checklist),
                Tile("more", "Hud_More", bottom.ShowExtraOptions, out bottom.extraOptions),
                bottom.extraOptionsPanel,
            },
        };
    }

    /// <summary>A bubble over the last tile with what is needed less often.</summary>
    private static SceneObject ExtraOptions(MainHudController hud, BottomLayoutController bottom) => new SceneObject("ExtraOptions")
    {
        Layout = Kit.Floating(Place.BottomRight(-8, 166, 0, 200)),
        Components =
        {
            new Image { Picture = Kit.Piece("bubble"), CatchesPointer = true },
            new Row { FitsWidth = true, Gap = 14, Pack = Pack.Center, Padding = new(28, 32, 28, 40) },
            new Animator { RealTime = true, Controller = Folding },
        },
        Children =
        {
            Tile("inventory", "Hud_Items", hud.OpenItems, out bottom.inventory),
            Tile("pencil", "Hud_Academy", () => hud.OpenEditVizevaz(ZTGameManager.VizevazManager.CurrentVizevazData), out bottom.edit),
            Tile("camera", "Hud_Photos", hud.OpenCamera, out _),
            Tile("info", "Hud_Help", hud.OpenInfoPopup, out _),
            Tile("settings", "Hud_Settings", bottom.OpenSettings, out bottom.options),
            new SceneObject("Tail")
            {
                Layout = Kit.Floating(Place.BottomRight(34, -40, 64, 52)),
                Components = { new Image { Picture = Kit.Piece("bubble-tail") } },
            },
        },
    }.Off();

    private static SceneObject IdolLimit()
    {
        var count = Kit.Count("").At(Kit.Floating(Place.TopLeft(10, -16, 0, 40))).Named("Limit").Part(out Label text);
        return count.With(new RiroLimitUI { textCurrentIdols = text });
    }

    private static AnimatorController Folding { get; } = new()
    {
        new AnimatorState("Enter", new AnimationClip
        {
            { "", Channel.Scale, AnimationCurve.Between(0.7f, 1, 0.2f, Easing.OutBack) },
        }) { Next = "Open" },
        new AnimatorState("Open"),
        new AnimatorState("Exit", new AnimationClip
        {
            { "", Channel.Scale, AnimationCurve.Between(1, 0.7f, 0.1f, Easing.InCubic) },
        }),
        Transition.On("Exit", "Exit"),
    };

    private static SceneObject ConcertTile(out ZTButton button)
    {
        var offers = ConcertAdButon.Declare(out var concerts);
        button = concerts;
        return Badged(Kit.DockTile("concert", "@Hud_Concert", static () => ZTGameManager.ConcertManager.OnConcertButton(), Looks.DockSun), 86, concerts)
            .Named("Hud_Concert").With(offers).With(new Animator { RealTime = true, Controller = ConcertStates });
    }

    /// <summary>The sign of the concerts rests, swings to the beat, or jumps for joy.</summary>
    private static AnimatorController ConcertStates { get; } = new()
    {
        new AnimatorState("Idle", new AnimationClip
        {
            { "Face/Image", Channel.Angle, AnimationCurve.Constant(0) },
            { "Face/Image", Channel.Y, AnimationCurve.Constant(0) },
            { "Face/Image", Channel.Scale, AnimationCurve.Constant(1) },
        }) { Blend = 0.2f },
        new AnimatorState("OnConcert", new AnimationClip
        {
            { "Face/Image", Channel.Scale, AnimationCurve.Constant(1) },
            { "Face/Image", Channel.Angle, new AnimationCurve((0, -8, Easing.InOutSine), (0.47f, 8, Easing.InOutSine), (0.94f, -8)) },
            { "Face/Image", Channel.Y, new AnimationCurve((0, 0, Easing.OutQuad), (0.23f, 8, Easing.InQuad), (0.47f, 0, Easing.OutQuad), (0.7f, 8, Easing.InQuad), (0.94f, 0)) },
        }) { Next = "OnConcert" },
        new AnimatorState("ReadyToClaim", new AnimationClip(1.4f)
        {
            { "Face/Image", Channel.Angle, AnimationCurve.Constant(0) },
            { "Face/Image", Channel.Scale, new AnimationCurve((0, 1, Easing.OutQuad), (0.1f, 0.88f, Easing.OutQuad), (0.3f, 1.22f, Easing.InOutSine), (0.6f, 1)) },
            { "Face/Image", Channel.Y, new AnimationCurve((0.1f, 0, Easing.OutQuad), (0.3f, 26, Easing.InQuad), (0.5f, 0, Easing.OutQuad), (0.6f, 6, Easing.InQuad), (0.7f, 0)) },
        }) { Next = "ReadyToClaim" },
    };

    private static SceneObject Tile(string icon, string key, Action clicked, out ZTButton button)
    {
        var tile = Badged(Kit.DockTile(icon, "@" + key, clicked), 86).Named(key);
        button = tile.Get<ZTButton>()!;
        return tile;
    }
}
