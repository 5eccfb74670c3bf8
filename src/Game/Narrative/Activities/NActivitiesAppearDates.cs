using Encore.Engine;

namespace Encore.Game;

/// <summary>The dates between which activities appear, where somebody has set any. They are saved.</summary>
public static class NActivitiesAppearDates
{
    private static readonly Dictionary<int, AppearDate> appearDates = [];
    private static bool initialized;

    /// <summary>An activity's dates, and whether they are news that the player has not met yet.</summary>
    public sealed class AppearDate(NDateRange dateRange, bool recentlyChanged)
    {
        public NDateRange dateRange = dateRange;
        public bool recentlyChanged = recentlyChanged;
    }

    public static string ActivitiesAppearDatesRawData
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.ActivitiesAppearDatesData, "") ?? "";
        set => SaveManager.SetPersistentVariable(SaveVariables.ActivitiesAppearDatesData, value);
    }

    public static Dictionary<int, AppearDate> AppearDates
    {
        get
        {
            if (!initialized) Initialize();
            return appearDates;
        }
    }

    public static void Initialize()
    {
        initialized = true;
        appearDates.Clear();
        foreach (var member in PlainRecord.Read<DataParser>(ActivitiesAppearDatesRawData).members)
            appearDates[member.activityId] = new AppearDate(NDateRange.FromString(member.dateRange), member.recentlySet);
    }

    /// <summary>Has the dates read anew at their next use.</summary>
    internal static void Forget() => initialized = false;

    public static void UpdateSavedData() => ActivitiesAppearDatesRawData = PlainRecord.Write(new DataParser
    {
        members =
        [
            .. AppearDates.Select(d => new DataParserMember
            {
                activityId = d.Key, dateRange = d.Value.dateRange.ToString(), recentlySet = d.Value.recentlyChanged,
            }),
        ],
    });

    public static bool IsDateSet(int id) => AppearDates.ContainsKey(id);

    public static NDateRange GetDate(int id) => AppearDates.TryGetValue(id, out var date) ? date.dateRange : NDateRange.Default;

    public static bool GetRecentlyChangedState(int id) => AppearDates.TryGetValue(id, out var date) && date.recentlyChanged;

    /// <summary>Sets an activity's dates, which are news from now on, and puts it first in its scene if its rules say so.</summary>
    public static void AddDate(int id, NDateRange range, bool save)
    {
        AppearDates[id] = new AppearDate(range, recentlyChanged: true);
        if (NActivityDatabase.Instance?.GetActivityById(id) is { exclusions.prioritizeWhenAppearDateChange: true, scene: { } scene })
            scene.runtimeData.InsertPriorityActivities([id]);
        if (save) UpdateSavedData();
    }

    public static void RemoveSetDate(int id, bool save)
    {
        AppearDates.Remove(id);
        if (save) UpdateSavedData();
    }

    public static void SetRecentlyChangedState(int id, bool state, bool save)
    {
        if (!AppearDates.TryGetValue(id, out var date) || date.recentlyChanged == state) return;
        date.recentlyChanged = state;
        if (save) UpdateSavedData();
    }

    /// <summary>What is saved.</summary>
    private sealed class DataParser
    {
        public List<DataParserMember> members = [];
    }

    private sealed class DataParserMember
    {
        public int activityId;
        public string dateRange = "";
        public bool recentlySet;
    }
}
