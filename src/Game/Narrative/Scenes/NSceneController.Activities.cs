using Encore.Engine;

namespace Encore.Game;

// The activities of a loaded scene.
public partial class NSceneController
{
    public void GenerateActivities(List<NActivityData>? activities)
    {
        foreach (var activity in activities ?? [])
        {
            if (activity.ActivityController?.GenerateInstance(activitiesRoot) is not { } instance)
            {
                Log.Error($"The activity {activity.FullDataName} has no template \"{activity.activityControllerTemplatePathInResources}\".");
                continue;
            }
            if (activity.exclusions is { prioritizeWhenAppearDateChange: false } or { priorityRemoveTrigger: ActivityPriorityRemoveTrigger.Appearing })
                activity.exclusions.AppearDateRecentlyChanged = false;
            GeneratedActivityControllers.Add(instance);
            generatedActivities.Add(activity);
        }
    }

    /// <summary>Chooses anew. Who is chosen again stays.</summary>
    internal void RenewActivities(List<int>? overwrittenActivities)
    {
        var chosen = ChooseActivities(overwrittenActivities, RuntimeData.State.RandomActivitiesExcluded);
        UnloadActivities(GeneratedActivityControllers.FindAll(there => !chosen.Contains(there.data!)));
        GenerateActivities(chosen.FindAll(activity => !generatedActivities.Contains(activity)));
    }

    /// <summary>Adds activities behind the transition. They come back with the scene until the hour is over.</summary>
    public void LoadActivitiesWithoutReload(List<int> activityIdsToLoad)
    {
        var removed = MakeRoomFor(activityIdsToLoad);
        if (Zevra.Transitions is not { } transitions)
        {
            Exchange(removed, activityIdsToLoad);
            return;
        }
        transitions.FadeIn(1, () =>
        {
            transitions.FadeOut(0.5f);
            // Another scene may have taken this one's place meanwhile.
            if (this.IsAlive()) Exchange(removed, activityIdsToLoad);
        });
    }

    public void LoadAcitivitiesWithoutTransition(List<int> activityIdsToLoad) => Exchange(MakeRoomFor(activityIdsToLoad), activityIdsToLoad);

    public void UnloadActivities(List<NActivityController> activities)
    {
        foreach (var activity in activities)
        {
            if (!GeneratedActivityControllers.Remove(activity)) continue;
            if (activity.data is { } data) generatedActivities.Remove(data);
            if (activity.IsAlive()) activity.Depart();
        }
    }

    public NActivityController? GetGeneratedActivityControllerById(int id) => GeneratedActivityControllers.Find(c => c.data?.id == id).OrNone();

    public NActivityData? GetGeneratedActivityDataById(int id) => generatedActivities.Find(a => a.id == id);

    public NActivityController? GetGeneratedActivityControllerByCharacterName(string characterName) =>
        GeneratedActivityControllers.Find(c => CharacterOf(c.data)?.HasZevraCharacter(characterName) ?? false).OrNone();

    public void SetFocusedActivityById(int id)
    {
        if (GetGeneratedActivityDataById(id) is not null) FocusedActivity = GetGeneratedActivityControllerById(id);
    }

    /// <summary>Focuses the first of the names that is here. With other characters only, the focus stays as it is.</summary>
    public void SetFocusedActivityByName(IEnumerable<string> characterActivitiesPriority)
    {
        if (!generatedActivities.Exists(a => CharacterOf(a) is not null)) FocusedActivity = null;
        foreach (var name in characterActivitiesPriority)
        {
            if (GetGeneratedActivityControllerByCharacterName(name) is not { } found) continue;
            FocusedActivity = found;
            return;
        }
    }

    /// <summary>Remembers the activities for the next visits, and answers those that cannot stay beside them.</summary>
    private List<NActivityData> MakeRoomFor(List<int> activityIds)
    {
        Data.runtimeData.OverwrittenActivitiesWithoutRandom = [.. activityIds];
        new NActivitiesFilter(Data, activityIds, checkUnlockedItems: false).Filter(generatedActivities, out var removed);
        return removed;
    }

    private void Exchange(List<NActivityData> removed, List<int> activityIdsToLoad)
    {
        UnloadActivities([.. removed.Select(a => GetGeneratedActivityControllerById(a.id)).OfType<NActivityController>()]);
        GenerateActivities([.. activityIdsToLoad.Select(id => NActivityDatabase.Instance?.GetActivityById(id)).OfType<NActivityData>()]);
    }

    /// <summary>Only plain characters count when names are compared, not idols and fans.</summary>
    internal static NCharacterActivityData? CharacterOf(NActivityData? activity) =>
        activity is NCharacterActivityData character && character.type == NActivityType.Character ? character : null;
}
