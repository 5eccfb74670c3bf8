namespace Encore.Game;

// The quests that the player has: the daily ones, and the milestones of the pass stage.
public partial class QuestManager
{
    public TrackedQuest GetTrackedQuest(Quest kind) => TrackedQuestsData.GetCounter(kind);

    public ActiveQuest? GetRepeatableActiveQuest(Quest kind) => GetAllRepeatableActiveQuests().Find(quest => quest.questId == kind);

    public List<ActiveQuest> GetAllRepeatableActiveQuests() => TrackedQuestsData.repeatableQuests;

    public List<ActiveQuest> GetMilestoneActiveQuests() => TrackedQuestsData.milestoneQuests;

    public bool IsRepeatableActiveQuestRedeemable(Quest kind) => GetRepeatableActiveQuest(kind) is { } quest && TrackedQuestsData.IsRedeemable(quest);

    public bool IsMilestoneActiveQuestRedeemable(Quest kind) => GetMilestone(kind) is { } quest && TrackedQuestsData.IsRedeemable(quest);

    public bool AreAllRepeatableActiveQuestsCompleted() => GetAllRepeatableActiveQuests().TrueForAll(TrackedQuestsData.IsComplete);

    public bool AreAllMilestoneActiveQuestsCompleted() => GetMilestoneActiveQuests().TrueForAll(TrackedQuestsData.IsComplete);

    public bool AreAllRepeatableActiveQuestsRedeemed() => GetAllRepeatableActiveQuests().TrueForAll(static quest => quest.isRedeemed);

    public bool AreAllMilestoneActiveQuestsRedeemed() => GetMilestoneActiveQuests().TrueForAll(static quest => quest.isRedeemed);

    /// <summary>Gives the player exactly these daily quests.</summary>
    public void StartCustomActiveQuests(List<Quest> kinds) =>
        Change(quests => quests.repeatableQuests = [.. kinds.Select(kind => quests.Assign(kind, GoalOf(kind)))]);

    /// <summary>Draws new daily quests.</summary>
    /// <param name="amount">How many there are afterwards.</param>
    /// <param name="questsToPreserve">Stay as they are, or are given in any case.</param>
    /// <param name="questsToExclude">Are not drawn. Name the preserved ones here too, or they may come twice.</param>
    public void GenerateNewRepeatableQuests(int amount, List<Quest>? questsToPreserve, List<QuestData>? questsToExclude) => Change(quests =>
    {
        var kept = (questsToPreserve ?? []).ConvertAll(kind =>
            quests.repeatableQuests.Find(quest => quest.questId == kind) ?? quests.Assign(kind, GoalOf(kind)));
        var drawn = QuestDatabase.GetRandomRepeatableQuests(amount - kept.Count, questsToExclude);
        quests.repeatableQuests = [.. kept, .. drawn.Select(quest => quests.Assign(quest.questId, quest.goal))];
    });

    /// <summary>Gives the milestones of a pass stage; those that the player has already stay as they are.</summary>
    public void GenerateActiveMilestoneQuests(List<Quest> milestonesToTrack, int[]? overrideGoals) => Change(quests =>
        quests.milestoneQuests =
        [
            .. milestonesToTrack.Select((kind, i) => quests.milestoneQuests.Find(quest => quest.questId == kind)
                ?? new ActiveQuest { questId = kind, goal = i < overrideGoals?.Length ? overrideGoals[i] : GoalOf(kind) }),
        ]);

    public void FinishRepeatableActiveQuest(Quest kind, bool removeFromActiveQuests) =>
        Change(quests => Finish(quests.repeatableQuests, kind, removeFromActiveQuests));

    public void FinishMilestoneActiveQuest(Quest kind, bool removeFromActiveQuests) =>
        Change(quests => Finish(quests.milestoneQuests, kind, removeFromActiveQuests));

    /// <summary>Marks a reward as collected, and tells of it.</summary>
    public void Redeem(Quest kind, bool isMilestone)
    {
        if (isMilestone) FinishMilestoneActiveQuest(kind, removeFromActiveQuests: false);
        else FinishRepeatableActiveQuest(kind, removeFromActiveQuests: false);
        ZTAnalytics.Send("DailyQuest_Redeem", new() { ["QuestName"] = kind.ToString() });
        if (AreAllRepeatableActiveQuestsRedeemed()) ZTAnalytics.Send("DailyQuest_SetComplete");
    }

    public void ClearMilestoneActiveQuest() => Change(static quests => quests.milestoneQuests = []);

    private static void Finish(List<ActiveQuest> quests, Quest kind, bool remove)
    {
        if (quests.Find(quest => quest.questId == kind) is not { } finished) return;
        finished.isRedeemed = true;
        if (remove) quests.Remove(finished);
    }

    private ActiveQuest? GetMilestone(Quest kind) => GetMilestoneActiveQuests().Find(quest => quest.questId == kind);

    private static int GoalOf(Quest kind) => QuestDatabase.GetQuestById(kind)?.goal ?? throw new InvalidOperationException($"The catalogue has no quest {kind.Name}.");
}
