/*
 * Lists the test scenes and turns each into a scene definition of the engine. Declare has to run
 * before Enter can find a scene, because Enter passes on nothing but the name. The content
 * function runs when a definition's objects are asked for, not when it is declared.
 */
using Encore.Engine;

namespace Encore.Game.TestScenes;

/// <summary>A scene in which services of the framework are tried by hand. The academy is ended for it, and loaded anew on the way back.</summary>
public sealed record TestScene(string Title, string Icon, string About, Func<TestScene, IEnumerable<SceneObject>> Content)
{
    private const int FirstIndex = 200;

    public static IReadOnlyList<TestScene> All =>
    [
        new("Managers", "settings", "Ads, popups, pictures, sound", TestScreens.Managers),
        new("Ads", "video", "A video and an interstitial", TestScreens.Ads),
        new("Languages", "language", "Languages and text styles", TestScreens.Languages),
        new("Save", "folder", "Three saved variables", TestScreens.Save),
        new("Time", "clock", "The game's clock and its timers", TestScreens.Clock),
        new("Catalogue", "checklist", "Lists and calls the cheats", TestScreens.Catalogue),
        new("Touch", "hand", "Zoom and the on-screen keyboard", TestScreens.Touch),
    ];

    /// <summary>
    /// Declare registers under this name and Enter reloads by it, so two scenes must not share a
    /// title.
    /// </summary>
    public string SceneName => "test " + Title;

    public void Enter() => SaveReplacement.Reload(SceneName);

    public static void Leave() => SaveReplacement.Reload();

    internal static void Declare()
    {
        // The place in All gives the index: "Managers" is 0 and gets 200, "Touch" is 6 and gets
        // 206.
        foreach (var (index, scene) in All.Index())
            Scenes.Define(new SceneDefinition(scene.SceneName, FirstIndex + index, () => [.. ZevraObjects.Declare(), MainCamera(), .. scene.Content(scene)]));
        TestPopups.Declare();
    }

    private static SceneObject MainCamera() => new("Camera")
    {
        Tag = Camera.MainTag,
        Position = new(0, 0, -10),
        Components = { new Camera { Background = Palette.Night } },
    };
}
