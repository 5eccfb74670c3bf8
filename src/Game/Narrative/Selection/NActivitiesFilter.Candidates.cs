using static Encore.Game.NSceneController.RuntimeData.State;

namespace Encore.Game;

// Who comes into question, and who may step forward.
public partial class NActivitiesFilter
{
    /// <summary>The entries that are forced into the scene: those asked for, then those whose appear dates are news.</summary>
    public List<Activity> FilterOverwrittenActivities(List<int> ids, bool checkUnlockedItems)
    {
        var forced = new List<Activity>();
        foreach (var activity in Find(ids))
            if (!checkUnlockedItems || activity.exclusions.IsUnlockedBasedOnItems()) Add(activity);
        foreach (var activity in Find(sceneData.runtimeData.PriorityActivities))
            if (!activity.exclusions.prioritizeWhenAppearDateChange || activity.exclusions.IsUnlocked()) Add(activity);
        return forced;

        void Add(NActivityData activity)
        {
            if (!forced.Exists(f => f.data == activity)) forced.AddRange(GetActivityWithOverwritten(activity));
        }
    }

    /// <summary>An entry for the activity, followed by one for each companion.</summary>
    public static List<Activity> GetActivityWithOverwritten(NActivityData activity) =>
        [Activity.WithCompanions(activity), .. activity.exclusions.overwrittenActivities.Select(static a => new Activity(a))];

    public List<Activity> GetUnlockedActivities()
    {
        List<Activity> unlocked = [.. sceneData.activities.Where(static a => a.exclusions.IsUnlocked()).Select(Activity.WithCompanions)];
        SetFilterResult(FilterType.Unlocked, [.. unlocked], []);
        return unlocked;
    }

    /// <summary>While a tutorial step wants certain activities beside a forced one, they are the whole selection.</summary>
    public List<NActivityData>? FilterCandidatesByTutorialActivities(List<Activity> candidates, List<Activity> removed)
    {
        if (overwrittenActivities.Count == 0) return null;
        foreach (var entry in overwrittenActivities.Concat(candidates))
        {
            if (!entry.data.exclusions.CheckForTutorialMembers(out var members)) continue;
            SetFilterResult(FilterType.Tutorial, [.. candidates], []);
            SetFilterResult(FilterType.FullResult, [.. candidates], [.. removed]);
            return [entry.data, .. members!];
        }
        return null;
    }

    /// <summary>Who has a date today keeps the characters from all others.</summary>
    public void FilterCandidatesByPrioritizedActivitiesFromDate(List<Activity> candidates, List<Activity> removed)
    {
        var dated = candidates.FindAll(static c => c.Character is { exclusions.prioritizeWhenDateModifierIsInRange: true });
        if (dated.Count == 0) return;
        Drop(FilterType.PrioritizedByDate, candidates, removed, candidates.FindAll(c =>
            c.Character is { } character
            && !dated.Exists(d => d.data == c.data)
            && dated.Exists(d => d.Character!.HasAnyCharacter(character.characters))));
    }

    public void FilterCandidatesByShowProbability(List<Activity> candidates, List<Activity> removed) =>
        Drop(FilterType.ShowProbability, candidates, removed, candidates.FindAll(static c =>
            !c.data.exclusions.alwaysShow && (float)Stream.Value() * 100f <= 100 - c.data.exclusions.showProbability));

    private static IEnumerable<NActivityData> Find(List<int> ids) =>
        ids.Select(static id => NActivityDatabase.Instance?.GetActivityById(id)).OfType<NActivityData>();
}
