/*
 * Settles which candidates can appear together, in one walk in list order. Each accepted entry
 * adds what it requires to the accepted activities and what it excludes to a second list, and both
 * bear on the entries after it. Rejections are only collected on the way; Drop takes them out at
 * the end.
 */
using static Encore.Game.NSceneController.RuntimeData.State;

namespace Encore.Game;

public partial class NActivitiesFilter
{
    /// <summary>Drops who cannot appear because somebody else must or must not. Earlier entries have their way.</summary>
    public void FilterCandidatesByShowableCandidates(List<Activity> candidates, List<Activity> removed)
    {
        var present = candidates.ConvertAll(static c => c.data);
        var accepted = overwrittenActivities.ConvertAll(static f => f.data);
        var excluded = new List<NActivityData>();
        var dropped = new List<Activity>();
        foreach (var entry in candidates)
        {
            var rules = entry.data.exclusions;
            // A copy, so an entry that fails the exclusion check below leaves accepted unchanged.
            List<NActivityData> required = [.. accepted];
            if (!accepted.Contains(entry.data))
            {
                var chain = new List<NActivityData>();
                if (!rules.CheckRequiredActivities(present, excluded, ref chain))
                {
                    Reject(entry);
                    continue;
                }
                // The entry itself is not required by anybody yet: another may still exclude it.
                required.AddRange(chain.Skip(1));
            }
            if (rules.CheckExcludedActivities(present, required, out var found))
            {
                excluded.AddRange(found);
                accepted = required;
            }
            else Reject(entry);
        }
        // A later entry can exclude one that was accepted earlier, so the exclusions are applied
        // to the candidates after the walk.
        foreach (var activity in excluded)
            if (candidates.Find(c => c.data == activity) is { } entry) Reject(entry);
        Drop(FilterType.Showable, candidates, removed, dropped);

        void Reject(Activity entry)
        {
            if (!dropped.Contains(entry)) dropped.AddRange([entry, .. entry.linkedData]);
        }
    }
}
