using Encore.Engine;

namespace Encore.Game;

// What waits to be collected.
public partial class TaskAlert
{
    /// <summary>The milestones and daily quests as they were last heard of.</summary>
    public List<ActiveQuest> activeQuests = [], activeDailyQuests = [];

    /// <summary>In the order in which they were completed.</summary>
    public List<TaskItem> tasksCompleted = [];

    /// <summary>One of three: a milestone, a concert, or all daily quests together.</summary>
    public sealed record TaskItem(Quest? Quest = null, ConcertData? ConcertData = null, List<ActiveQuest>? Daily = null)
    {
        public List<ActiveQuest> DailyQuest => Daily ?? [];

        public bool IsDaily => DailyQuest.Count > 0;
    }

    private static QuestManager Quests => ZTGameManager.QuestManager;

    public void UpdateActiveQuests() => activeQuests = Quests.GetMilestoneActiveQuests();

    public void CheckQuestsCompleted()
    {
        UpdateActiveQuests();
        foreach (var quest in activeQuests)
            if (Quests.IsMilestoneActiveQuestRedeemable(quest.questId) && Find(quest.questId) is null) tasksCompleted.Add(new TaskItem(quest.questId));
        ShowNextTask();
    }

    /// <summary>Hears of progress.</summary>
    public void AddCompletedQuest(Quest kind)
    {
        UpdateDailyQuests();
        UpdateActiveQuests();
        ShowSteps();
        if (Find(kind) is not null || !Quests.IsMilestoneActiveQuestRedeemable(kind)) return;
        tasksCompleted.Add(new TaskItem(kind));
        ShowNextTask();
    }

    /// <summary>The daily quests can be collected here once all of them are done.</summary>
    public void UpdateDailyQuests()
    {
        activeDailyQuests = Quests.GetAllRepeatableActiveQuests();
        var waiting = tasksCompleted.Find(static task => task.IsDaily);
        if (Quests.AreAllRepeatableActiveQuestsCompleted() && !Quests.AreAllRepeatableActiveQuestsRedeemed())
        {
            var now = new TaskItem(Daily: activeDailyQuests);
            if (waiting is null) tasksCompleted.Add(now);
            else tasksCompleted[tasksCompleted.IndexOf(waiting)] = now;
            if (waiting is null || tasksCompleted[^1] == now) ShowNextTask();
        }
        else if (waiting is not null)
        {
            Log.Info("Should remove task");
            Drop(waiting);
        }
    }

    /// <summary>A reward was collected on the pass. A milestone and a daily quest may be of the same kind.</summary>
    public void RemoveQuestCompleted(Quest kind, bool isMilestone)
    {
        if (isMilestone && Find(kind) is { } task)
        {
            HideAlert();
            Drop(task);
        }
        else if (!isMilestone && tasksCompleted.Exists(waiting => waiting.DailyQuest.Exists(quest => quest.questId == kind)))
        {
            isActiveAlert = false;
            UpdateDailyQuests();
        }
    }

    /// <summary>A stage was finished; the next one shows when the player has seen what it brought.</summary>
    public void RemoveStageCompleteQuest(Quest kind) => StartRoutine(ShowNextStage(kind));

    public void AddConcertCompleted(ConcertData concert)
    {
        if (Find(concert) is not null) return;
        tasksCompleted.Add(new TaskItem(ConcertData: concert));
        if (!IsStagePresent) ShowNextTask();
    }

    public void RemoveConcertCompleted(ConcertData concert)
    {
        if (Find(concert) is { } task) Drop(task);
    }

    private IEnumerator<Wait> ShowNextStage(Quest kind)
    {
        if (Find(kind) is { } task)
        {
            tasksCompleted.Remove(task);
            isActiveAlert = false;
        }
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => Zevra.IsSceneInView);
        // Some of its milestones may be done already.
        CheckQuestsCompleted();
    }

    private void Drop(TaskItem task)
    {
        tasksCompleted.Remove(task);
        isActiveAlert = false;
        ShowNextTask();
    }

    private TaskItem? Find(Quest kind) => tasksCompleted.Find(task => task.Quest == kind);

    private TaskItem? Find(ConcertData concert) => tasksCompleted.Find(task => task.ConcertData == concert);

    private bool IsOpen(ActiveQuest quest) =>
        !quest.isRedeemed && quest.questId != Quest.ComplateQuest && !Quests.IsMilestoneActiveQuestRedeemable(quest.questId);

    private static int SumOf(List<ActiveQuest> daily) =>
        daily.FindAll(Quests.TrackedQuestsData.IsRedeemable).Sum(static quest => QuestDatabase.GetQuestById(quest.questId)?.rewardAmount ?? 0);
}
