namespace Encore.Game;

// Who must and who must not appear together.
public partial class NNarrativeActivityExclusions
{
    /// <summary>Whether all that must appear with this activity can. Collects them, this one first.</summary>
    public bool CheckRequiredActivities(
        List<NActivityData> candidates, List<NActivityData> excludedActivities, ref List<NActivityData> allRequiredActivities)
    {
        if (activityData is null || excludedActivities.Contains(activityData)) return false;
        allRequiredActivities.Add(activityData);
        foreach (var required in requiredActivities)
        {
            if (allRequiredActivities.Contains(required)) continue;
            if (!candidates.Contains(required)
                || !required.exclusions.CheckRequiredActivities(candidates, excludedActivities, ref allRequiredActivities)) return false;
        }
        if (optionalRequiredActivities.Count == 0) return true;

        foreach (var optional in optionalRequiredActivities)
        {
            if (allRequiredActivities.Contains(optional)) return true;
            if (!candidates.Contains(optional)) continue;
            // What a failed attempt collected must not count.
            List<NActivityData> attempt = [.. allRequiredActivities];
            if (!optional.exclusions.CheckRequiredActivities(candidates, excludedActivities, ref attempt)) continue;
            allRequiredActivities = attempt;
            return true;
        }
        return false;
    }

    /// <summary>False when an activity that may not appear with this one is already required. Collects those among the candidates.</summary>
    public bool CheckExcludedActivities(
        List<NActivityData> candidates, List<NActivityData> requiredActivities, out List<NActivityData> allExcludedActivities)
    {
        allExcludedActivities = [];
        if (activityData is null) return true;
        foreach (var excluded in GetAllExcludedActivitiesRecursively(activityData))
        {
            if (requiredActivities.Contains(excluded)) return false;
            if (candidates.Contains(excluded)) allExcludedActivities.Add(excluded);
        }
        return true;
    }

    public static List<NActivityData> GetAllRequiredActivitiesRecursively(NActivityData activity) => [.. activity.exclusions.requiredActivities];

    /// <summary>What the activity excludes, and what those exclude that it needs.</summary>
    public static List<NActivityData> GetAllExcludedActivitiesRecursively(NActivityData activity) =>
    [
        .. activity.exclusions.excludedActivities,
        .. GetAllRequiredActivitiesRecursively(activity).SelectMany(a => a.exclusions.excludedActivities),
    ];
}
