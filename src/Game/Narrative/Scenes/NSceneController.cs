using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A loaded story scene with everything that was made for it. Each scene's template has one, too, which is asked to load the scene
/// and never enters the world itself.
/// </summary>
public partial class NSceneController : NSceneRootObject
{
    /// <summary>The random stream that selections draw from.</summary>
    public const string ActivitiesRandomBlockKey = "Activities";

    /// <summary>In hours of the clock.</summary>
    public const int BlocksBetweenSeedRegeneration = 1;

    public List<NSceneRootObject> generatedRootObjects = [];
    public SceneObject? activitiesRoot;
    public List<NActivityData> generatedActivities = [];

    /// <summary>In the order of <see cref="generatedActivities"/>.</summary>
    public List<NActivityController> GeneratedActivityControllers { get; } = [];
    public List<NSceneObject> GeneratedSceneObjects { get; private set; } = [];

    /// <summary>What the camera looks at.</summary>
    public NActivityController? FocusedActivity { get; set; }

    private NSceneData Data => sceneData ?? throw new InvalidOperationException("The controller was made for no scene.");

    public NSceneController Load() => DoLoad(null, onlyLoadOverwrittenActivities: false);

    public NSceneController Load(List<int>? overwrittenActivities, bool onlyLoadOverwrittenActivities) =>
        DoLoad(overwrittenActivities, onlyLoadOverwrittenActivities);

    /// <summary>Sets the scene up with the activities that are chosen for it, and answers its live controller.</summary>
    public NSceneController DoLoad(List<int>? overwrittenActivities, bool onlyLoadOverwrittenActivities)
    {
        var rootObjects = Data.sceneRootObjects.ConvertAll(t => t.Instantiate<NSceneRootObject>(prepare: o => o.sceneData = Data));
        var loaded = Data.ControllerTemplate.Instantiate<NSceneController>();
        loaded.generatedRootObjects = rootObjects;
        // The academy puts its idols and rooms there, too, and may have done so already.
        loaded.activitiesRoot = ActivitiesLoader.Root;
        loaded.GenerateActivities(loaded.ChooseActivities(overwrittenActivities, onlyLoadOverwrittenActivities));
        return loaded;
    }

    public List<NActivityData>? SelectActivities(List<int>? overwrittenActivitiesIds, bool onlyLoadOverwrittenActivities) =>
        new NActivitiesFilter(Data, overwrittenActivitiesIds, checkUnlockedItems: true).AutomaticFilter(onlyLoadOverwrittenActivities);

    private List<NActivityData> ChooseActivities(List<int>? overwrittenActivities, bool onlyLoadOverwrittenActivities)
    {
        if (RuntimeData.OverwrittenWaitActivity.ActivityData is { } waited) return [waited, .. waited.exclusions.overwrittenActivities];
        var memory = Data.runtimeData;
        if (onlyLoadOverwrittenActivities) memory.ClearActivitiesData();
        else memory.InsertOverwrittenActivities(overwrittenActivities);

        // Entering a scene repeats its last selection. Reloading the current one draws on, and that is what the next visit repeats.
        var stream = RuntimeData.Stream;
        var isEntering = NSceneManager.CurrentScene?.Data.id != Data.id;
        if (!isEntering) memory.SeedStepSinceLastLoad = stream.LastStep;
        stream.SetSeedStep(memory.SeedStepSinceLastLoad);

        var activities = SelectActivities(onlyLoadOverwrittenActivities ? overwrittenActivities : memory.OverwrittenActivities, onlyLoadOverwrittenActivities) ?? [];
        return isEntering && memory.HasOverwrittenActivitiesWithoutRandom
            ? new NActivitiesFilter(Data, memory.OverwrittenActivitiesWithoutRandom, checkUnlockedItems: false).Filter(activities, out _)
            : activities;
    }

    /// <summary>Answers the copies of the scene's objects, which listen to scene changes from now on.</summary>
    public List<NSceneObject> GenerateSceneObjects() =>
        Data.sceneObjects.ConvertAll(t => t.Instantiate<NSceneObject>(prepare: o => o.sceneData = Data));

    public void SetGeneratedSceneObjects(List<NSceneObject> sceneObjects) => GeneratedSceneObjects = [.. sceneObjects];

    /// <summary>Removes what was made for the scene. Whatever else stands below "Activities" stays.</summary>
    public void Unload()
    {
        foreach (var rootObject in generatedRootObjects) Remove(rootObject);
        UnloadSceneObjects();
        foreach (var activity in GeneratedActivityControllers) Remove(activity);
        GeneratedActivityControllers.Clear();
        generatedActivities.Clear();
    }

    public void UnloadSceneObjects()
    {
        foreach (var sceneObject in GeneratedSceneObjects)
        {
            if (!sceneObject.IsAlive()) continue;
            // Now, not at the end of the frame: it must not listen to the change that ends it.
            sceneObject.Object.Active = false;
            sceneObject.Object.Remove();
        }
        GeneratedSceneObjects.Clear();
    }

    private static void Remove(Component made)
    {
        if (made.IsAlive()) made.Object.Remove();
    }
}
