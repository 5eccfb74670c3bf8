using Encore.Engine;

namespace Encore.Game;

/// <summary>A calendar window: the dates and hours at which something is there. One of its groups must hold; without groups it is always open.</summary>
public class NDateModifier
{
    public List<NDateModifierGroup> groups = [];

    public List<NDateModifierGroup> Groups => groups;
    public bool hasGroups => groups.Count > 0;

    public void SetGroups(List<NDateModifierGroup> newGroups) => groups = newGroups;

    public bool TimeInRange(DateTime date)
    {
        if (groups.Count == 0) return true;
        foreach (var group in groups)
            if (group.TimeInRange(date)) return true;
        return false;
    }

    /// <summary>The date at which the window opens next; <paramref name="date"/> itself when none can be found.</summary>
    public DateTime TimeRemaining(DateTime date)
    {
        var nearest = DateTime.MaxValue;
        foreach (var group in groups)
        {
            if (!group.FindMostNearestDateTo(date, out var found)) continue;
            Log.Info(" NearestDate " + found.ToString("d", SaveCulture.Instance));
            if (found < nearest) nearest = found;
        }
        return nearest == DateTime.MaxValue ? date : nearest;
    }

    public DateTime FindNearestEndDate() => hasGroups ? groups.Min(g => g.FindLastUpcomingDate()) : NTimeManager.CurrentTime;

    public DateTime FindLatestEndDate() => hasGroups ? groups.Max(g => g.FindLastUpcomingDate()) : NTimeManager.CurrentTime;

    public DateTime GetStartDate() => hasGroups ? groups.Min(g => g.FindStartDate()) : DateTime.MinValue;

    /// <summary>The days of the week that any group names, or null for a window without groups.</summary>
    public List<WeekDay>? GetWeekdays() => hasGroups ? [.. groups.SelectMany(g => g.GetWeekdays()).Distinct()] : null;
}

/// <summary>A calendar window that several owners share.</summary>
public class NDateModifierPreset : DataAsset
{
    public const string DataFolderName = "DateModifierPresets";

    public NDateModifier dateModifier = new();

    public NDateModifier DateModifier => dateModifier;

    public bool TimeInRange(DateTime date) => dateModifier.TimeInRange(date);

    public DateTime TimeRemaining(DateTime date) => dateModifier.TimeRemaining(date);
}
