namespace Encore.Game;

/// <summary>The saved state of all quests, and what it means.</summary>
public class TrackedQuestsData : ICheckedRecord
{
    public List<ActiveQuest> repeatableQuests = [];
    public List<ActiveQuest> milestoneQuests = [];

    /// <summary>In the order in which the kinds were first counted.</summary>
    public List<TrackedQuest> allQuests = [];

    /// <summary>What goes is given anew: a milestone at once, a daily quest within the hour.</summary>
    public bool PutRight()
    {
        foreach (var quests in (ReadOnlySpan<List<ActiveQuest>>)[repeatableQuests, milestoneQuests])
            quests.RemoveAll(static quest => quest.goal < 1 || QuestDatabase.GetQuestById(quest.questId) is null);
        return true;
    }

    public TrackedQuest GetCounter(Quest kind)
    {
        var counter = allQuests.Find(quest => quest.questId == kind);
        if (counter is null) allQuests.Add(counter = new TrackedQuest { questId = kind });
        return counter;
    }

    public int ProgressOf(ActiveQuest quest) => (allQuests.Find(q => q.questId == quest.questId)?.allTimeProgress ?? 0) - quest.progressOnStart;

    public bool IsComplete(ActiveQuest quest) => ProgressOf(quest) >= quest.goal;

    /// <summary>Something waits to be collected.</summary>
    public bool HasRedeemable => repeatableQuests.Exists(IsRedeemable) || milestoneQuests.Exists(IsRedeemable);

    public bool IsRedeemable(ActiveQuest quest) => !quest.isRedeemed && IsComplete(quest);

    /// <summary>Begins to count for a daily quest.</summary>
    public ActiveQuest Assign(Quest kind, int goal) => new() { questId = kind, progressOnStart = GetCounter(kind).allTimeProgress, goal = goal };
}

/// <summary>A quest that the player has been given.</summary>
public class ActiveQuest
{
    public Quest questId = Quest.CleanRoom;

    /// <summary>The kind's counter at that moment; 0 for milestones.</summary>
    public int progressOnStart;

    /// <summary>Its reward has been collected.</summary>
    public bool isRedeemed;
    public int goal;
}

/// <summary>How often the player has done something.</summary>
public class TrackedQuest
{
    public Quest questId = Quest.CleanRoom;
    public int allTimeProgress;
}
