using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A run with two small story scenes, numbers 1 and 2, in place of the game's own.</summary>
public abstract class StoryRun : GameRun
{
    protected static readonly ZevraCharacter Ann = new() { NameText = "Ann" }, Ben = new() { NameText = "Ben" }, Cleo = new() { NameText = "Cleo" };

    protected readonly NBasicSceneData first = new() { id = 1, dataName = "First" };
    protected readonly NBasicSceneData second = new() { id = 2, dataName = "Second" };

    protected StoryRun() => NSceneController.RuntimeData.Initialize();

    protected override void Declare()
    {
        Assets.Declare("Test/Visitor", static () => new SceneObject { Components = { new NActivityController() } });
        Assets.Declare(NActivityDatabase.DataPathInResourcesFolder, () => new NActivityDatabase { scenes = [first, second] });
    }

    /// <summary>Adds an activity that may appear at any hour.</summary>
    protected NCharacterActivityData Add(NSceneData scene, params ZevraCharacter[] characters)
    {
        var activity = new NCharacterActivityData
        {
            id = scene.id * 1000 + scene.activities.Count + 1,
            characters = [.. characters],
            activityControllerTemplatePathInResources = "Test/Visitor",
            scene = scene,
        };
        activity.dataName = "Visit " + activity.id;
        activity.exclusions.timeInterval.intervals.Add(new NTimeIntervalElement(new IntRange(0, 23)));
        scene.activities.Add(activity);
        return activity;
    }

    /// <summary>The ids that the scene shows, in ascending order.</summary>
    protected static int[] Shown => [.. NSceneManager.CurrentScene!.generatedActivities.Select(a => a.id).Order()];

    /// <summary>Chooses activities for a scene without loading it.</summary>
    protected static List<NActivityData> Select(NSceneData scene, params int[] forced) =>
        new NActivitiesFilter(scene, [.. forced], checkUnlockedItems: true).AutomaticFilter(onlyLoadOverwrittenActivities: false)!;
}
