/*
 * Keeps a saved list of activities that NActivityExclusions opens without testing their rules. The
 * list is read from Preferences on first use, turned from ids into activities through
 * NActivityDatabase, and then cached; each add, remove or clear writes the whole list back. The
 * database must be ready before the first read, since ids it cannot resolve are left out of the
 * cache.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Activities that are open whatever their rules say.</summary>
public static class NActivityExclusionsManager
{
    private const string Key = "NActivityExclusionsStoredData";

    private static List<NActivityData>? forced;

    public static List<NActivityData> ForcedToUnlockActivities
    {
        get
        {
            if (forced is null) ReadStoredData();
            return forced!;
        }
    }

    public static string RawStoredData
    {
        get => Preferences.GetText(Key);
        // Leaves the cached list as it was; ReadStoredData has to follow for the new text to
        // count.
        set => Preferences.SetText(Key, value);
    }

    public static void AddForcedActivity(NActivityData activity)
    {
        // Going through the property loads the saved entries first; otherwise the write would
        // replace them with this one alone.
        ForcedToUnlockActivities.Add(activity);
        WriteStoredData();
    }

    public static void RemoveForcedActivity(NActivityData activity)
    {
        ForcedToUnlockActivities.Remove(activity);
        WriteStoredData();
    }

    public static void ClearForcedActivities()
    {
        ForcedToUnlockActivities.Clear();
        WriteStoredData();
    }

    /// <summary>Ids that name no activity any more are left out.</summary>
    public static void ReadStoredData() => forced =
    [
        .. PlainRecord.Read<StoredData>(RawStoredData).exclusions
            .Select(e => NActivityDatabase.Instance?.GetActivityById(e.activityID)).OfType<NActivityData>(),
    ];

    public static void WriteStoredData() => RawStoredData = PlainRecord.Write(new StoredData
    {
        exclusions = [.. ForcedToUnlockActivities.Select(a => new StoredActivityExclusionsData { activityID = a.id })],
    });

    private sealed class StoredData
    {
        public StoredActivityExclusionsData[] exclusions = [];
    }

    private sealed class StoredActivityExclusionsData
    {
        public int activityID;
    }
}
