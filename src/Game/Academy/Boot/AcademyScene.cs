/*
 * Declares the objects of the main scene in the order in which they are to be added. Declare
 * yields the framework objects and the camera on each visit, but the managers only while no
 * ZTGameManager exists. Managers builds the HUD, then the game manager with its helpers in its
 * fields, then the Academy object that carries them all as components. Both halves are needed: the
 * fields let managers be reached through the game manager, and the component list attaches them to
 * the scene.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The scene "main": the locator, the camera and, if none came along from an earlier visit, the academy's managers.</summary>
internal static class AcademyScene
{
    public const string Name = "main";

    public static IEnumerable<SceneObject> Declare()
    {
        // As an iterator, this runs step by step while the caller enumerates, so the framework
        // objects are handed over before the camera is made.
        foreach (var framework in ZevraObjects.Declare()) yield return framework;
        yield return new SceneObject("Camera")
        {
            Tag = Camera.MainTag,
            Position = new(0, 4, -10),
            Components =
            {
                new Camera { OrthographicSize = 5.5f, Background = Color.Hex("#BDE8FF") },
                new CameraController { minZoom = 2.5f, openingZoom = 5.5f, availableZooms = { new CameraZoomSetting { name = "Vizevaz", zoomSize = 13.5f } } },
            },
        };
        // The test runs at this point of the enumeration, not at the call. On a return visit the
        // earlier managers are still there, and a second set would work beside them.
        if (ZTGameManager.Instance is null) yield return Managers();
    }

    /// <summary>Everything that outlives scene loads. The game manager comes last: it boots the others.</summary>
    private static SceneObject Managers()
    {
        // The HUD comes first because the game manager's initializer takes its controller, canvas,
        // checklist button and task alert. The alert is searched for among inactive objects too,
        // so it may start hidden.
        var hudScreen = AcademyHud.Declare(out var hud);
        // One object serves both the tutorial, as the avatar's spawn point, and the idols manager.
        // It also has to be a child of the Academy object below.
        var avatarPlace = new SceneObject("AvatarPlace") { Position = new(-1.9f, 1.7f, 0) };
        // Setting a manager here only stores it in a field. A new one must also go into the
        // component list below, or it never becomes part of the scene. The academies are sorted by
        // VizevazID, so their order does not hang on how the assets are listed.
        var game = new ZTGameManager
        {
            mainHudController = hud,
            mainCanvas = hudScreen.Get<Canvas>(),
            ztTutorialController = new() { alertsController = new(), avatarSpawnPos = avatarPlace },
            userIdolsManager = new() { playerAvatarPos = avatarPlace },
            riroDatabaseManager = new(),
            consumablesDatabaseManager = new(),
            furnitureDatabaseManager = new(),
            dressingDatabaseManager = new() { datasDefault = AcademyWardrobe.FirstItems },
            requestManager = new(),
            roomsManager = new(),
            concertManager = ConcertCatalogue.MakeManager(),
            currencyController = new(),
            BFDmanager = new(),
            balanceManager = new(),
            sessionManager = new(),
            particlesManager = new(),
            decorationManager = new(),
            questManager = new(),
            progressPassManager = new() { progressButton = hud.BottomLayoutController.Checklist, taskAlert = hudScreen.GetInChildren<TaskAlert>(includeInactive: true) },
            gachaDatabaseManager = new(),
            vizevazManager = new() { academiesDatas = [.. Assets.All<VizevazData>("Vizevaz").OrderBy(academy => academy.VizevazID)] },
            adTappersManager = AdTappersManager.Declare(),
            dailyRewardManager = new(),
            adCharactersManager = new(),
            seasonsManager = new(),
            starterPackManager = new(),
            worldInputManager = new(),
        };
        // DeclareStage writes the stage controller straight into the game manager, and Lessons
        // takes the tutorial controller from it, so the game manager must be complete before this
        // line.
        var academy = new SceneObject("Academy") { Children = { hudScreen, RevealResources.DeclareStages(), avatarPlace, StoryResources.DeclareStage(out game.stageController), Lessons.Declare(game.ztTutorialController) } };
        // Components are added in this order, so a manager that others rely on should stand before
        // them and the game manager must stay at the end. The alerts controller is listed by
        // itself because sitting in a field of the tutorial controller does not attach it. The
        // timers, notifications and visiting hours are made right here and have no field in the
        // initializer above.
        foreach (var manager in (ReadOnlySpan<Component?>)
        [
            game.ztTutorialController, game.ztTutorialController.alertsController, game.riroDatabaseManager, game.consumablesDatabaseManager, game.furnitureDatabaseManager,
            game.dressingDatabaseManager, game.balanceManager, game.currencyController, game.vizevazManager, game.roomsManager,
            game.decorationManager, game.userIdolsManager, game.requestManager, game.concertManager, game.BFDmanager,
            game.sessionManager, game.particlesManager, game.questManager, game.progressPassManager, game.gachaDatabaseManager,
            game.adTappersManager, game.dailyRewardManager, game.adCharactersManager, game.seasonsManager, game.starterPackManager,
            game.worldInputManager, new TimersManager(), new ZTNotificationManager(), new VisitingHours(), game,
        ]) academy.Components.Add(manager!);
        return academy;
    }
}
