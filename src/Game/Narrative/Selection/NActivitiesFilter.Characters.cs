using Encore.Engine;
using static Encore.Game.NSceneController.RuntimeData.State;

namespace Encore.Game;

// Nobody is in two places at once, and nobody who belongs to the scene is missing.
public partial class NActivitiesFilter
{
    /// <summary>Of all activities with just the same characters one is drawn.</summary>
    public void FilterCandidatesByCharacterGroupType(List<Activity> candidates, List<Activity> removed)
    {
        var groups = new OrderedDictionary<string, List<Activity>>();
        foreach (var candidate in candidates)
        {
            if (candidate.Character is not { HasCharacters: true } character) continue;
            if (character.CanBeBackupCharacter()) In(backupCharacterActivities, character.characters[0]).Add(candidate);
            In(groups, GroupOf(character)).Add(candidate);
        }
        if (groups.Count == 0) return;
        foreach (var forced in overwrittenActivities)
            if (forced.Character is { } character) groups[GroupOf(character)] = [forced];

        var dropped = new List<Activity>();
        foreach (var group in groups.Values)
        {
            if (group.Count < 2) continue;
            var kept = group[Stream.Range(0, group.Count)];
            dropped.AddRange(group.Where(e => e != kept));
        }
        Drop(FilterType.CharacterGroupType, candidates, removed, dropped);
    }

    /// <summary>Forced entries lead, the others follow in random order with their companions behind them.</summary>
    public void ShuffleCandidates(List<Activity> candidates)
    {
        List<Activity> pool = [.. candidates];
        candidates.Clear();
        candidates.AddRange(overwrittenActivities);
        while (pool.Count > 0)
        {
            var drawn = Stream.Range(0, pool.Count);
            if (!candidates.Contains(pool[drawn]))
            {
                candidates.Add(pool[drawn]);
                candidates.AddRange(pool[drawn].linkedData);
            }
            pool.RemoveAt(drawn);
        }
        SetFilterResult(FilterType.Shuffle, [.. candidates], []);
    }

    /// <summary>Each character belongs to the first entry that has it.</summary>
    public void FilterCandidatesBySameCharacters(List<Activity> candidates, List<Activity> removed)
    {
        var accepted = new List<NCharacterActivityData>();
        var dropped = new List<Activity>();
        foreach (var entry in candidates)
        {
            if (entry.Character is not { } character || dropped.Contains(entry)) continue;
            if (accepted.Exists(a => a.HasAnyCharacter(character.characters))) dropped.AddRange([entry, .. entry.linkedData]);
            else accepted.Add(character);
        }
        Drop(FilterType.SameCharacters, candidates, removed, dropped);
    }

    /// <summary>Brings back a character that the scene cannot do without.</summary>
    public void VerifyRequiredCharacters(List<Activity> candidates)
    {
        foreach (var character in sceneData.exclusions.vipCharacters)
        {
            if (character is null || candidates.Exists(c => c.Character?.HasCharacter(character) ?? false)) continue;
            if (backupCharacterActivities.TryGetValue(character, out var backups)) candidates.Add(Chance.Pick(backups));
            else Log.Error($"There's no backup activity with {character.NameText} as character");
        }
        SetFilterResult(FilterType.RequiredCharacters, [.. candidates], []);
    }

    private static string GroupOf(NCharacterActivityData activity) =>
        string.Join(',', activity.characters.Select(static c => c.NameText).Order(StringComparer.Ordinal));

    private static List<Activity> In<TKey>(IDictionary<TKey, List<Activity>> groups, TKey key) where TKey : notnull
    {
        if (!groups.TryGetValue(key, out var group)) groups[key] = group = [];
        return group;
    }
}
