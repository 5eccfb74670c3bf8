using Encore.Engine;

namespace Encore.Game;

/// <summary>Knows all story scenes and the one that is loaded, and changes from one to another.</summary>
public static partial class NSceneManager
{
    public const int BlocksBetweenShuffle = 1;

    private const string LastLoadedSceneKey = "LastLoadedScene";
    private const string SceneShuffleKey = "SceneShuffle";

    private static readonly Dictionary<int, NSceneController> scenes = [];
    private static NSceneController? currentController;

    /// <summary>Hears which activities are to be forced into a scene, and answers which really are.</summary>
    public delegate List<int>? SceneLoadStart(int id, List<int>? forcedActivities);

    public delegate void SceneLoadEnd(NSceneController sceneController, List<int>? forcedActivities);

    public delegate void SceneIsReady();

    /// <summary>Raised before a scene's activities are chosen.</summary>
    public static event SceneLoadStart? OnSceneLoadStart;

    public static event SceneLoadEnd? OnSceneLoadEnd;

    /// <summary>Raised when a change behind the transition is done.</summary>
    public static event SceneIsReady? OnSceneIsReady;

    /// <summary>A scene object wants no diaries to open by themselves.</summary>
    public static bool SceneObjectLockingAutomaticDiaries { get; set; }

    /// <summary>The loaded scene. It stays the current one, unloaded, until the next has taken its place.</summary>
    public static NSceneController? CurrentScene => currentController.OrNone();

    /// <summary>The controllers' templates by scene id.</summary>
    public static Dictionary<int, NSceneController> Scenes
    {
        get
        {
            if (scenes.Count == 0) Initialize();
            return scenes;
        }
    }

    /// <summary>The scene to come back to; the first one in a new game.</summary>
    public static int LastLoadedSceneId
    {
        get
        {
            if (Preferences.GetInt(LastLoadedSceneKey) == 0) LastLoadedSceneId = 1;
            return Preferences.GetInt(LastLoadedSceneKey);
        }
        set
        {
            LastSceneShuffleDate = NTimeManager.CurrentTime;
            Preferences.SetInt(LastLoadedSceneKey, value);
        }
    }

    public static DateTime LastSceneShuffleDate
    {
        get => DatesManager.GetDate(SceneShuffleKey);
        set => DatesManager.UpdateDate(SceneShuffleKey, value);
    }

    /// <summary>Until the first full hour after the last scene was entered.</summary>
    public static TimeSpan LeftTimeForSceneShuffle => TimeUtils.TimeLeft(LastSceneShuffleDate + FullHour.TimeAfter(LastSceneShuffleDate));

    /// <summary>Enters all scenes of the database; of two with one id the first counts.</summary>
    public static void Initialize()
    {
        foreach (var scene in NActivityDatabase.Instance?.scenes ?? []) scenes.TryAdd(scene.id, scene.SceneController);
    }

    public static Dictionary<int, NSceneData> GetUnlockedScenes()
    {
        var unlocked = new Dictionary<int, NSceneData>();
        foreach (var scene in NActivityDatabase.Instance?.scenes ?? [])
            if (scene.exclusions.IsUnlocked()) unlocked.TryAdd(scene.id, scene);
        return unlocked;
    }

    public static SortedDictionary<int, NSceneController> GetSameRegionScenes(RegionType region) =>
        new(Scenes.Where(s => s.Value.SceneData?.ownerRegion == region).ToDictionary());

    /// <summary>Null while no scene is loaded.</summary>
    public static SortedDictionary<int, NSceneController>? GetSameRegionScenes() =>
        CurrentScene?.SceneData is { } scene ? GetSameRegionScenes(scene.ownerRegion) : null;

    /// <summary>Saved values of the manager.</summary>
    public static class RuntimeData
    {
        public static DateTime LastLoadedSceneDate
        {
            get => SaveManager.GetPersistentVariable<DateTime>(SaveVariables.LastLoadedSceneDate);
            set => SaveManager.SetPersistentVariable(SaveVariables.LastLoadedSceneDate, value);
        }
    }
}
