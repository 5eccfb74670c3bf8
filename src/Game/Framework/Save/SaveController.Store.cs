using Encore.Engine;

namespace Encore.Game;

// The values: one text for each variable that was ever set, in the order of their first set.
public partial class SaveController
{
    /// <summary>Seconds without a change after which the save is written.</summary>
    public const float saveVarTimer = 3;

    /// <summary>Steady changes put the write off for no longer than this, so that a crash loses little.</summary>
    private const float LongestDelay = 15;

    /// <summary>A value was stored since the last write.</summary>
    public static bool dirty;

    private readonly List<UserVariableBase> userValuesCollection = [];
    private readonly Dictionary<Guid, int> UserValuesCollectionID = [];
    private readonly MainTimer aTimer = new(saveVarTimer, OnTimedEvent);
    private readonly MainTimer lastCallTimer = new(LongestDelay, OnTimedEvent);

    public IReadOnlyList<UserVariableBase> UserValuesCollection => userValuesCollection;

    public string? GetVariableValue(Guid id) =>
        UserValuesCollectionID.TryGetValue(id, out var index) ? userValuesCollection[index].value : null;

    public void SetVariableValue(Guid id, string? text)
    {
        dirty = true;
        if (UserValuesCollectionID.TryGetValue(id, out var index)) userValuesCollection[index].value = text;
        else Append(new UserVariableBase(id.ToString(), text), id);
        aTimer.Start();
        if (!lastCallTimer.IsRunning) lastCallTimer.Start();
    }

    public void StopSaveTimer()
    {
        dirty = false;
        aTimer.Stop();
        lastCallTimer.Stop();
    }

    public static void OnTimedEvent()
    {
        SaveManager.Serialize();
        // The changes have waited here already.
        Preferences.Flush();
    }

    /// <summary>Replaces all values. Ids that the catalogue lacks stay, for the version that knows them.</summary>
    internal void ReplaceValues(IEnumerable<UserVariableBase> values)
    {
        userValuesCollection.Clear();
        UserValuesCollectionID.Clear();
        foreach (var value in values)
        {
            if (Guid.TryParse(value.IdVariable, out var id) && !UserValuesCollectionID.ContainsKey(id)) Append(value, id);
            else Log.Warning($"The save holds an unusable entry \"{value.IdVariable}\".");
        }
    }

    private void Append(UserVariableBase value, Guid id)
    {
        UserValuesCollectionID.Add(id, userValuesCollection.Count);
        userValuesCollection.Add(value);
    }
}
