using Encore.Engine;
using static Encore.Game.NSceneController.RuntimeData.State;

namespace Encore.Game;

/// <summary>
/// Decides what a story scene shows: of all activities that may appear, those that go together. All draws come from the scenes'
/// random stream, and their order and number are fixed: whoever winds the stream back gets the same selection.
/// </summary>
public partial class NActivitiesFilter
{
    private readonly NSceneData sceneData;
    private readonly List<int> overwrittenActivitiesIds;
    private readonly List<Activity> overwrittenActivities;
    private readonly Dictionary<ZevraCharacter, List<Activity>> backupCharacterActivities = [];

    /// <summary>An activity in the selection. Entries are told apart by identity: one activity can be in it twice, forced and by itself.</summary>
    public sealed class Activity(NActivityData data, params IEnumerable<NActivityData> companions)
    {
        public readonly NActivityData data = data;

        /// <summary>Entries of the companions, which go when this one goes.</summary>
        public readonly List<Activity> linkedData = [.. companions.Select(static c => new Activity(c))];

        public bool HasLinkedData => linkedData.Count > 0;

        internal NCharacterActivityData? Character => NSceneController.CharacterOf(data);

        internal static Activity WithCompanions(NActivityData data) => new(data, data.exclusions.overwrittenActivities);
    }

    public NActivitiesFilter(NSceneData sceneData, List<int>? overwrittenActivitiesIds, bool checkUnlockedItems)
    {
        this.sceneData = sceneData;
        this.overwrittenActivitiesIds = overwrittenActivitiesIds ?? [];
        overwrittenActivities = FilterOverwrittenActivities(this.overwrittenActivitiesIds, checkUnlockedItems);
    }

    private static ZevraRandom.Block Stream => NSceneController.RuntimeData.Stream;

    /// <summary>The whole selection; null for a scene that has nothing to show.</summary>
    public List<NActivityData>? AutomaticFilter(bool onlyLoadOverwrittenActivities)
    {
        if (sceneData.activities.Count == 0)
        {
            Log.Error("No Activities to show, make sure the activities are properly loaded the for Scene " + sceneData.dataName);
            return null;
        }
        var candidates = onlyLoadOverwrittenActivities ? [] : GetUnlockedActivities();
        var removed = new List<Activity>();
        if (FilterCandidatesByTutorialActivities(candidates, removed) is { } lesson) return lesson;
        FilterCandidatesByPrioritizedActivitiesFromDate(candidates, removed);
        FilterCandidatesByShowProbability(candidates, removed);
        FilterCandidatesByCharacterGroupType(candidates, removed);
        ShuffleCandidates(candidates);
        return Finish(candidates, removed);
    }

    /// <summary>Puts the forced activities first into a set that is on show already, and answers what has to go for them.</summary>
    public List<NActivityData> Filter(List<NActivityData> activitiesData, out List<NActivityData> removedActivities)
    {
        List<Activity> candidates = [.. overwrittenActivities];
        var removed = new List<Activity>();
        foreach (var data in activitiesData)
        {
            if (!candidates.Exists(c => c.data == data)) candidates.Add(Activity.WithCompanions(data));
            else if (overwrittenActivitiesIds.Contains(data.id)) removed.Add(new Activity(data));
        }
        var result = Finish(candidates, removed);
        removedActivities = removed.ConvertAll(static e => e.data);
        return result;
    }

    private List<NActivityData> Finish(List<Activity> candidates, List<Activity> removed)
    {
        FilterCandidatesBySameCharacters(candidates, removed);
        FilterCandidatesByShowableCandidates(candidates, removed);
        VerifyRequiredCharacters(candidates);
        SetFilterResult(FilterType.FullResult, [.. candidates], [.. removed]);
        return candidates.ConvertAll(static e => e.data);
    }

    private static void Drop(FilterType stage, List<Activity> candidates, List<Activity> removed, List<Activity> dropped)
    {
        candidates.RemoveAll(dropped.Contains);
        removed.AddRange(dropped);
        SetFilterResult(stage, [.. candidates], [.. dropped]);
    }
}
