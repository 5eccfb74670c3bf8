using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Counts what the player does and knows the quests that follow from it. Every answer is read from the save anew, so lists
/// that are handed out do not change, and changing them changes nothing.
/// </summary>
public partial class QuestManager : Component
{
    private bool hasRead;

    public delegate void QuestDelegate(Quest quest);

    public static event QuestDelegate? OnRepeatableQuestComplete;
    public static event QuestDelegate? OnRepeatableQuestProgressed;
    public static event QuestDelegate? OnMilestoneQuestComplete;
    public static event QuestDelegate? OnMilestoneQuestProgressed;

    public static int TotalQuestsFinished
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.TotalQuestsFinished, 0);
        set => SaveManager.SetPersistentVariable(SaveVariables.TotalQuestsFinished, value);
    }

    /// <summary>Reads the whole record at each access: keep the answer for several questions.</summary>
    public TrackedQuestsData TrackedQuestsData
    {
        get
        {
            if (hasRead) return PlainRecord.Read<TrackedQuestsData>(SaveManager.GetPersistentVariable<string>(SaveVariables.TrackedQuests));
            hasRead = true;
            // Written back at once: then a new player has a record, and a damaged one is complained about once.
            var saved = KeptRecord.Read<TrackedQuestsData>(SaveVariables.TrackedQuests);
            TrackedQuestsData = saved;
            return saved;
        }
        set => SaveManager.SetPersistentVariable(SaveVariables.TrackedQuests, PlainRecord.Write(value));
    }

    /// <summary>Tells that the player has done something that counts.</summary>
    public void UpdateQuestProgress(Quest kind, int progressToAdd)
    {
        Change(quests => quests.GetCounter(kind).allTimeProgress += progressToAdd);
        if (IsComplete(GetRepeatableActiveQuest(kind))) CompleteRepeatable(kind);
        else if (IsComplete(GetMilestone(kind))) OnMilestoneQuestComplete?.Invoke(kind);
        if (GetRepeatableActiveQuest(kind) is { isRedeemed: false }) OnRepeatableQuestProgressed?.Invoke(kind);
        if (GetMilestone(kind) is { isRedeemed: false }) OnMilestoneQuestProgressed?.Invoke(kind);
    }

    /// <summary>Tells that the player has paid for something. It counts for what it is, wherever it was bought.</summary>
    public void CountPurchase(InventoryItemData item, int quantity = 1)
    {
        var kind = item switch
        {
            DecorationInventoryData => Quest.PurchaseFurniture,
            DressingInventoryData => Quest.PurchaseClothes,
            ConsumableInventoryData => Quest.PurchaseFood,
            _ => null,
        };
        if (kind is null) return;
        UpdateQuestProgress(kind, quantity);
        UpdateQuestProgress(Quest.PurchaseItems, quantity);
    }

    /// <summary>For counters that mirror an amount, such as the number of idols.</summary>
    public void OverrideQuestProgress(Quest kind, int progressToSet)
    {
        Change(quests => quests.GetCounter(kind).allTimeProgress = progressToSet);
        if (IsComplete(GetRepeatableActiveQuest(kind))) CompleteRepeatable(kind);
        else OnRepeatableQuestProgressed?.Invoke(kind);
    }

    /// <summary>Has a counter begin anew. A daily quest of its kind keeps what was done for it.</summary>
    public void ResetQuestProgress(Quest kind)
    {
        Change(quests => quests.repeatableQuests.Find(quest => quest.questId == kind)?.progressOnStart -= quests.GetCounter(kind).allTimeProgress);
        OverrideQuestProgress(kind, 0);
    }

    /// <summary>Announces one quest whose reward still waits.</summary>
    public void CheckActiveQuestsStatus()
    {
        var quests = TrackedQuestsData;
        if (quests.repeatableQuests.Find(quests.IsRedeemable) is { } daily) OnRepeatableQuestComplete?.Invoke(daily.questId);
        else if (quests.milestoneQuests.Find(quests.IsRedeemable) is { } milestone) OnMilestoneQuestComplete?.Invoke(milestone.questId);
    }

    private static void CompleteRepeatable(Quest kind)
    {
        TotalQuestsFinished++;
        OnRepeatableQuestComplete?.Invoke(kind);
    }

    private bool IsComplete(ActiveQuest? quest) => quest is not null && TrackedQuestsData.IsComplete(quest);

    private void Change(Action<TrackedQuestsData> change)
    {
        var quests = TrackedQuestsData;
        change(quests);
        TrackedQuestsData = quests;
    }
}
