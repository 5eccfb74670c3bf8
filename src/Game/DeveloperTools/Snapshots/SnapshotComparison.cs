namespace Encore.Game;

/// <summary>One variable in which two saves differ. Members and their order are the format of the copied differences.</summary>
public sealed class varList(VariableBase variable, string? val1, string? val2, string? overValue, bool included)
{
    public string idVar = variable.StringIdVariable;
    public string name = variable.NameVariable;
    public string? val1 = val1;
    public string? val2 = val2;
    public string? overValue = overValue;
    public bool included = included;
}

/// <summary>The differences within one collection.</summary>
public sealed class snapComparison(string collection, List<varList>? variables = null)
{
    public string collection = collection;
    public List<varList> variables = variables ?? [];

    public bool GroupIncluded
    {
        get => variables.Exists(static variable => variable.included);
        set => variables.ForEach(variable => variable.included = value);
    }
}

/// <summary>Says whether a part of a snapshot is chosen.</summary>
public sealed record PartialSnapshot(int idServer, bool selection, string key, string snapName, string description);

public static class SnapshotComparison
{
    /// <summary>What the second save holds differently, by collection. Where the first one lacks a value, the default stands in.</summary>
    public static List<snapComparison> Between(IEnumerable<UserVariableBase> first, IEnumerable<UserVariableBase> second)
    {
        var before = new Dictionary<Guid, string?>();
        foreach (var entry in first)
            if (Guid.TryParse(entry.IdVariable, out var id)) before.TryAdd(id, entry.value);

        var groups = new List<snapComparison>();
        foreach (var entry in second)
        {
            if (!Guid.TryParse(entry.IdVariable, out var id) || SaveManager.GetPersistentVariableBase(id) is not { } variable) continue;
            var earlier = before.GetValueOrDefault(id, variable.DefaultValue);
            // The moment at which it was written differs in every save.
            if (earlier == entry.value || variable.StringIdVariable == SaveVariables.LatestTime) continue;
            if (groups.Find(known => known.collection == variable.NameCollection) is not { } group) groups.Add(group = new(variable.NameCollection));
            group.variables.Add(new varList(variable, earlier, entry.value, null, true));
        }
        return groups;
    }
}
