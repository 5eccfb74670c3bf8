namespace Encore.Game;

/// <summary>What a scene remembers of the present hour and beyond. Each change is saved at once.</summary>
public class NSceneRuntimeData
{
    [NonSerialized] public NSceneData? sceneData;

    /// <summary>Id of the saved variable that holds the record.</summary>
    public string guid = "";

    private SavedData? data;

    /// <summary>What is saved.</summary>
    public class SavedData
    {
        public string guid = "";

        /// <summary>Forced in by visits, newest first.</summary>
        public List<int> overwrittenActivities = [];

        /// <summary>Added to the running scene; they come back with the next visit.</summary>
        public List<int> overwrittenActivitiesWithoutRandom = [];

        /// <summary>Forced in because their appear dates are news.</summary>
        public List<int> priorityActivities = [];

        /// <summary>Where in the random stream the last selection began.</summary>
        public int seedStepSinceLastLoad;

        /// <summary>Items that the scene's activities have used up already.</summary>
        public List<int> usedItems = [];
    }

    public Guid Guid
    {
        get => System.Guid.TryParse(guid, out var id) ? id : System.Guid.Empty;
        set => guid = value.ToString();
    }

    /// <summary>Read on first use. Without a saved variable the record lives for the run only.</summary>
    public SavedData Data => data ??= SaveManager.GetPersistentVariable<SavedData>(Guid) ?? new SavedData();

    public List<int> OverwrittenActivities
    {
        get => Data.overwrittenActivities;
        set => Set(ref Data.overwrittenActivities, value);
    }

    public List<int> OverwrittenActivitiesWithoutRandom
    {
        get => Data.overwrittenActivitiesWithoutRandom;
        set => Set(ref Data.overwrittenActivitiesWithoutRandom, value);
    }

    public List<int> PriorityActivities
    {
        get => Data.priorityActivities;
        set => Set(ref Data.priorityActivities, value);
    }

    public int SeedStepSinceLastLoad
    {
        get => Data.seedStepSinceLastLoad;
        set => Set(ref Data.seedStepSinceLastLoad, value);
    }

    public List<int> UsedItems
    {
        get => Data.usedItems;
        set => Set(ref Data.usedItems, value);
    }

    public bool HasOverwrittenActivities => OverwrittenActivities.Count > 0;
    public bool HasOverwrittenActivitiesWithoutRandom => OverwrittenActivitiesWithoutRandom.Count > 0;
    public bool HasPriorityActivities => PriorityActivities.Count > 0;
    public bool HasUsedItems => UsedItems.Count > 0;

    public void InsertOverwrittenActivities(List<int>? activitiesId)
    {
        if (activitiesId is not null) OverwrittenActivities = [.. activitiesId, .. OverwrittenActivities];
    }

    public void InsertPriorityActivities(List<int>? activitiesId)
    {
        if (activitiesId is not null) PriorityActivities = [.. activitiesId, .. PriorityActivities];
    }

    public void RemoveOverwrittenActivities(List<int> activitiesId)
    {
        if (HasOverwrittenActivities) OverwrittenActivities = Without(OverwrittenActivities, activitiesId);
    }

    public void RemovePriorityActivities(List<int> activitiesId)
    {
        if (HasPriorityActivities) PriorityActivities = Without(PriorityActivities, activitiesId);
    }

    public void ClearActivitiesData()
    {
        OverwrittenActivities = [];
        OverwrittenActivitiesWithoutRandom = [];
        PriorityActivities = [];
    }

    public void AddUsedItem(int itemId) => UsedItems = [.. UsedItems, itemId];

    /// <summary>Starts a new seed period. News that the player has not met yet stay in front, unless forced out.</summary>
    public void ResetData(bool forceReset)
    {
        OverwrittenActivities = [];
        OverwrittenActivitiesWithoutRandom = [];
        if (forceReset) PriorityActivities = [];
        else RemovePriorityActivities(PriorityActivities.FindAll(static id => !NActivitiesAppearDates.GetRecentlyChangedState(id)));
        UsedItems = [];
        SeedStepSinceLastLoad = 0;
    }

    /// <summary>Has the record read anew at its next use.</summary>
    internal void Forget() => data = null;

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Data.guid = guid;
        SaveManager.SetPersistentVariable(Guid, Data);
    }

    private static List<int> Without(List<int> ids, List<int> removed)
    {
        List<int> left = [.. ids];
        foreach (var id in removed) left.Remove(id);
        return left;
    }
}
