namespace Encore.Game.Tests;

public class QuestTests : GameRun
{
    private readonly List<string> heard = [];
    private readonly QuestManager quests = new();

    public QuestTests()
    {
        AddToScene(quests);
        QuestManager.OnRepeatableQuestComplete += kind => heard.Add("daily done " + kind.Name);
        QuestManager.OnRepeatableQuestProgressed += kind => heard.Add("daily " + kind.Name);
        QuestManager.OnMilestoneQuestComplete += kind => heard.Add("milestone done " + kind.Name);
        QuestManager.OnMilestoneQuestProgressed += kind => heard.Add("milestone " + kind.Name);
    }

    [Fact]
    public void A_daily_quest_counts_from_its_assignment_and_a_milestone_from_the_start()
    {
        quests.UpdateQuestProgress(Quest.CleanTrash, 7);
        quests.StartCustomActiveQuests([Quest.CleanTrash]);
        quests.GenerateActiveMilestoneQuests([Quest.CleanTrash, Quest.CleanRoom], [8]);
        quests.UpdateQuestProgress(Quest.CleanTrash, 1);

        Assert.Equal(["milestone done CleanTrash", "daily CleanTrash", "milestone CleanTrash"], heard);
        Assert.True(quests.IsMilestoneActiveQuestRedeemable(Quest.CleanTrash));
        Assert.Equal(1, quests.GetMilestoneActiveQuests()[1].goal);
        heard.Clear();
        quests.UpdateQuestProgress(Quest.CleanTrash, 1);

        Assert.Equal(["daily done CleanTrash", "daily CleanTrash", "milestone CleanTrash"], heard);
        quests.FinishRepeatableActiveQuest(Quest.CleanTrash, false);
        Assert.False(quests.IsRepeatableActiveQuestRedeemable(Quest.CleanTrash));
        Assert.True(quests.AreAllRepeatableActiveQuestsRedeemed());
    }

    [Fact]
    public void The_catalogue_describes_each_kind_once() =>
        Assert.Equal(Enumeration.GetMerbersOf<Quest>().Order(), QuestDatabase.AllQuests.Select(static quest => quest.questId).Order());

    [Fact]
    public void The_record_keeps_kinds_by_their_numbers()
    {
        quests.StartCustomActiveQuests([Quest.PurchaseFood]);
        quests.OverrideQuestProgress(Quest.FameLevel, 3);

        Assert.Equal(
            """{"repeatableQuests":[{"questId":{"id":8},"progressOnStart":0,"isRedeemed":false,"goal":2}],"milestoneQuests":[],"allQuests":[{"questId":{"id":8},"allTimeProgress":0},{"questId":{"id":4},"allTimeProgress":3}]}""",
            SaveManager.GetPersistentVariable<string>("55b5d14c-a040-4688-b69f-983cd55e35a8"));
        Assert.Equal("PurchaseFood", quests.GetAllRepeatableActiveQuests()[0].questId.Name);
    }

    [Fact]
    public void New_daily_quests_keep_what_is_preserved_and_draw_the_rest()
    {
        quests.StartCustomActiveQuests([Quest.CleanTrash, Quest.CleanRoom]);
        quests.UpdateQuestProgress(Quest.CleanTrash, 2);
        quests.UpdateQuestProgress(Quest.PurchaseFood, 5);
        List<Quest> preserved = [Quest.CleanTrash, Quest.PurchaseFood];
        quests.GenerateNewRepeatableQuests(4, preserved, preserved.ConvertAll(kind => QuestDatabase.GetQuestById(kind)!));

        var daily = quests.GetAllRepeatableActiveQuests();
        Assert.Equal(preserved, daily[..2].ConvertAll(quest => quest.questId));
        Assert.Equal([0, 5], daily[..2].ConvertAll(quest => quest.progressOnStart));
        Assert.Equal(4, daily.DistinctBy(quest => quest.questId).Count());
        Assert.All(daily, quest => Assert.Equal(QuestType.Repeatable, QuestDatabase.GetQuestById(quest.questId)!.type));
    }

    [Fact]
    public void A_waiting_reward_is_announced_once_daily_quests_first()
    {
        quests.GenerateActiveMilestoneQuests([Quest.CleanRoom], null);
        quests.StartCustomActiveQuests([Quest.CleanRoom, Quest.PurchaseClothes]);
        quests.UpdateQuestProgress(Quest.CleanRoom, 1);
        quests.UpdateQuestProgress(Quest.PurchaseClothes, 1);
        heard.Clear();

        quests.CheckActiveQuestsStatus();
        quests.StartCustomActiveQuests([]);
        quests.CheckActiveQuestsStatus();
        Assert.Equal(["daily done CleanRoom", "milestone done CleanRoom"], heard);
    }
}
