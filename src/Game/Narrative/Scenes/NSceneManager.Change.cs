using Encore.Engine;

namespace Encore.Game;

// Changing from one scene to another.
public static partial class NSceneManager
{
    /// <summary>Changes the scene behind the transition. The first one of a run appears at once.</summary>
    public static void ChangeToScene(int id, List<int>? overwrittenActivities)
    {
        if (!Knows(id)) return;
        WarnIfCurrent(id);
        ChangeBehindTransition(id, overwrittenActivities);
    }

    private static void ChangeBehindTransition(int id, List<int>? overwrittenActivities)
    {
        if (CurrentScene is null)
        {
            Zevra.Transitions?.FadeOut(0.5f);
            DoChangeToScene(id, overwrittenActivities, focusActivity: true);
            return;
        }
        if (Zevra.Transitions is { } transitions) transitions.FadeIn(0.75f, Change);
        else Change();

        void Change()
        {
            try
            {
                LeaveFor(id);
                DoChangeToScene(id, overwrittenActivities, focusActivity: true);
            }
            catch (Exception error)
            {
                // The player must not be left behind a covered screen that takes no touches.
                Log.Exception(error, $"Scene {id}");
            }
            Zevra.Transitions?.FadeOut(0.5f);
            OnSceneIsReady?.Invoke();
        }
    }

    public static void ReloadCurrentScene(List<int>? overwrittenActivities)
    {
        if (CurrentScene?.SceneData is { } scene) ChangeBehindTransition(scene.id, overwrittenActivities);
        else Log.Error("No scene to reload.");
    }

    public static void ChangeToSceneWithoutTransition(int id, List<int>? overwrittenActivities, bool focusActivity)
    {
        if (!Knows(id)) return;
        WarnIfCurrent(id);
        ChangeAtOnce(id, overwrittenActivities, focusActivity);
    }

    private static void ChangeAtOnce(int id, List<int>? overwrittenActivities, bool focusActivity)
    {
        if (CurrentScene is null) focusActivity = true;
        else LeaveFor(id);
        DoChangeToScene(id, overwrittenActivities, focusActivity);
    }

    public static void ReloadCurrentSceneWithoutTransition(List<int>? overwrittenActivities, bool focusActivities)
    {
        if (CurrentScene?.SceneData is { } scene) ChangeAtOnce(scene.id, overwrittenActivities, focusActivities);
        else Log.Error("No scene to reload.");
    }

    /// <summary>
    /// Has the current scene choose anew, as a reload does, but without covering the screen. All that is not to change stays as it is,
    /// so the player can go on playing.
    /// </summary>
    public static void RenewCurrentScene()
    {
        if (CurrentScene is not { SceneData: { } data } scene) return;
        NSceneController.RuntimeData.Initialize();
        var forced = AskWhatToForce(data.id, null, scene.GeneratedSceneObjects);
        scene.RenewActivities(forced);
        OnSceneLoadEnd?.Invoke(scene, forced);
    }

    /// <summary>Loads a scene in place of the current one, which must be unloaded already.</summary>
    public static void DoChangeToScene(int id, List<int>? overwrittenActivities, bool focusActivity)
    {
        RuntimeData.LastLoadedSceneDate = NTimeManager.CurrentTime;
        Zevra.CameraDrag?.RestrictPositionInsideBounds = true;
        NSceneController.RuntimeData.Initialize();

        if (NSceneController.RuntimeData.OverwrittenWaitActivity.ActivityData is { scene: { } place } waited) LoadWaitActivity(waited, place, focusActivity);
        else overwrittenActivities = LoadNormally(id, overwrittenActivities, focusActivity);
        OnSceneLoadEnd?.Invoke(currentController!, overwrittenActivities);
    }

    private static void LoadWaitActivity(NActivityData waited, NSceneData scene, bool focusActivity)
    {
        scene.runtimeData.OverwrittenActivities = [];
        LastLoadedSceneId = scene.id;
        var sceneObjects = Scenes[scene.id].GenerateSceneObjects();
        OnSceneLoadStart?.Invoke(scene.id, [waited.id]);
        Replace(Scenes[scene.id].DoLoad(null, onlyLoadOverwrittenActivities: false), sceneObjects);
        if (focusActivity) currentController!.SetFocusedActivityById(waited.id);
        if (Zevra.CameraDrag is not { } camera) return;
        camera.RestrictPositionInsideBounds = false;
        if (focusActivity) camera.Initialize(scene.cameraSettings);
    }

    /// <summary>Answers the forced activities as the listeners left them.</summary>
    private static List<int>? LoadNormally(int id, List<int>? overwrittenActivities, bool focusActivity)
    {
        if (GetUnlockedScenes().ContainsKey(id)) LastLoadedSceneId = id;
        // They listen from their creation on, and so have a say in this very change.
        var sceneObjects = Scenes[id].GenerateSceneObjects();
        Zevra.CameraDrag?.draggableDirection = CameraDrag.DragDirection.All;
        overwrittenActivities = AskWhatToForce(id, overwrittenActivities, sceneObjects);
        Replace(Scenes[id].DoLoad(overwrittenActivities, NSceneController.RuntimeData.State.RandomActivitiesExcluded), sceneObjects);
        if (!focusActivity) return overwrittenActivities;
        if (overwrittenActivities is [var first, ..]) currentController!.SetFocusedActivityById(first);
        else currentController!.SetFocusedActivityByName(NActivityDatabase.Instance?.focusPriority ?? []);
        Zevra.CameraDrag?.Initialize(Scenes[id].SceneData!.cameraSettings);
        return overwrittenActivities;
    }

    /// <summary>Asks the scene's objects, and then whoever listens.</summary>
    private static List<int>? AskWhatToForce(int id, List<int>? overwrittenActivities, List<NSceneObject> sceneObjects)
    {
        SceneObjectLockingAutomaticDiaries = false;
        NSceneController.RuntimeData.State.RandomActivitiesExcluded = false;
        NSceneController.RuntimeData.State.RandomActivitiesSceneObjectExcluder = null;
        foreach (var sceneObject in sceneObjects)
        {
            if (sceneObject.StopAutomaticDiaries()) SceneObjectLockingAutomaticDiaries = true;
            if (!sceneObject.OnlyLoadOverwrittenActivities()) continue;
            NSceneController.RuntimeData.State.RandomActivitiesExcluded = true;
            NSceneController.RuntimeData.State.RandomActivitiesSceneObjectExcluder = sceneObject;
        }
        foreach (var listener in OnSceneLoadStart?.GetInvocationList() ?? [])
            overwrittenActivities = ((SceneLoadStart)listener)(id, overwrittenActivities);
        return overwrittenActivities;
    }

    private static void Replace(NSceneController loaded, List<NSceneObject> sceneObjects)
    {
        CurrentScene?.Object.Remove();
        currentController = loaded;
        loaded.SetGeneratedSceneObjects(sceneObjects);
    }

    private static bool Knows(int id)
    {
        if (Scenes.ContainsKey(id)) return true;
        Log.Error($"Scene with id {id} not found.");
        return false;
    }

    private static void LeaveFor(int id)
    {
        FirebaseManager.SendEvents("SceneLoad",
            new("IDScene", id),
            new("Region", (int)Scenes[id].SceneData!.ownerRegion),
            new("Automatic", ValueText.Write(CurrentScene is null)));
        CurrentScene?.Unload();
    }

    private static void WarnIfCurrent(int id)
    {
        if (CurrentScene?.SceneData?.id == id) Log.Warning("For load a scene with the same id of the current scene, use ReloadCurrentScene instead.");
    }
}
