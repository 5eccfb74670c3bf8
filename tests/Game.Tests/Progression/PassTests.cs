using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PassTests : PassRun
{
    [Fact]
    public void Every_stage_can_be_played_to_its_end()
    {
        var looks = Assets.All<ProgressStageData>("Data/ProgressStages").OrderBy(static stage => stage.level).ToList();
        Assert.Equal(Pass.passLevelDatas.Select(static stage => stage.Level), looks.Select(static stage => stage.level));
        Assert.All(looks, static stage => Assert.DoesNotContain("[", stage.stageTitle + stage.stageDescription));
        foreach (var stage in Pass.passLevelDatas)
        {
            Assert.Equal(stage.QuestsToAssign.Length, stage.QuestTarget.Length);
            Assert.NotEmpty(stage.ItemsReward);
        }
        // Unknown tasks and rewards are complained about when the game starts.
        Host.AssertNoErrors();
        Assert.All(Enumeration.GetMerbersOf<Quest>(), static kind => Assert.DoesNotContain("[", Localization.Get(QuestDatabase.GetQuestById(kind)!.questId.Name)));
        Assert.All(VizevazTickets, ticket => Assert.NotNull(Pass.FindPassDataFromInventoryID(ticket)));
    }

    [Fact]
    public void A_task_that_nobody_knows_is_named_with_its_stage()
    {
        var stage = Pass.passLevelDatas[1];
        stage.QuestsToAssign[0] = "PurchaseFurnitrue";
        StageRewards.ComplainAboutUnknown(stage);
        Assert.Equal(["data/ProgressPassLevels/WarmVoices: questsToAssign: there is no task \"PurchaseFurnitrue\""], Host.Errors);
    }

    private static IEnumerable<string> VizevazTickets =>
        from academy in Assets.All<VizevazData>("Vizevaz") let ticket = academy.vizevazInventory where ticket is not null select ticket.id.ToString(SaveCulture.Instance);

    [Fact]
    public void Collected_milestones_end_the_stage_and_the_next_one_begins()
    {
        Complete(3);
        OpenStage();
        Assert.Equal("0/3", Row(Quest.ComplateQuest).questProgress.Text);
        foreach (var kind in Quests.GetMilestoneActiveQuests().ConvertAll(static quest => quest.questId))
        {
            Host.Click(Row(kind).ClaimButton.Object);
            Host.Run(0.1f);
        }
        Assert.Equal(1, Pass.PassLevel);
        Assert.Equal((100 + 120 + 100, 15, 60), (Purse.Coins, Purse.Cash, Purse.Experience));
        Assert.Contains(Roster.MyIdols, static idol => idol.id == 300007);
        Assert.Equal(Pass.passLevelDatas[1].QuestsToAssign, Quests.GetMilestoneActiveQuests().SkipLast(1).Select(static quest => quest.questId.Name));
        Assert.Equal((0, 1), (Quests.GetTrackedQuest(Quest.RoomsUnlocked).allTimeProgress, Quests.GetTrackedQuest(Quest.FullfillRequests).allTimeProgress));
        Host.Run(0.1f);
        Assert.Equal(2, Quests.GetTrackedQuest(Quest.IdolsUnlocked).allTimeProgress);
    }

    /// <summary>By the number of a kind: one of the milestones, or the stage's own end.</summary>
    [Theory]
    [InlineData(1), InlineData(3), InlineData(6), InlineData(14)]
    public void A_stage_can_be_played_to_its_end_with_a_milestone_that_this_version_does_not_know(int lost)
    {
        Complete(1);
        Reminder.Claim();
        var saved = SaveManager.GetPersistentVariableBase(SaveVariables.TrackedQuests)!;
        saved.Value = saved.Value.Replace($"{{\"id\":{lost}}}", "{\"id\":99}", StringComparison.Ordinal);
        Game.questManager = new QuestManager();
        AddToScene(Game.questManager);
        Pass.LoadProgressPass();
        Host.Run(0.1f);
        Assert.Equal(4, Quests.GetMilestoneActiveQuests().Count);
        Complete(3);
        for (var i = 0; i < 9 && Pass.PassLevel == 0; i++) Reminder.Claim();
        Assert.Equal(1, Pass.PassLevel);
    }

    [Fact]
    public void A_stage_with_an_academy_opens_it_and_brings_somebody_to_live_there()
    {
        Pass.PassLevel = 2;
        Quests.ClearMilestoneActiveQuest();
        var ticket = InventoryDatabase.GetItemByID(1000001)!;
        Harbour.vizevazInventory = ticket;
        var rewards = new StageRewards(Pass.CurrentLevelData);
        Assert.True(rewards.IsIdolRandom);
        Assert.Same(ticket, rewards.Items[0]);
        Assert.IsType<RiroInventoryItemData>(rewards.Items[1]);

        Pass.FinishProgressStage();
        Host.Run(0.1f);
        Assert.Equal(1, ticket.GetAmount());
        Assert.Contains(Harbour.id, Game.vizevazManager!.VizevazSave.Academies);
        // Before the player closes the reveal: the program may end there.
        Assert.Equal([Harbour.id], Roster.MyIdols.Skip(1).Select(static idol => idol.vizevazID));
    }

    [Fact]
    public void Whoever_quits_at_the_cards_has_the_photo_card_of_a_stages_copy()
    {
        TutorialManager.ForceFinish(TutorialKeys.Gacha);
        var known = Roster.UnlockRiroByInventory(Entry("Zuri"))!;
        Assert.Equal($"{known.id}", Assert.Single(Pass.CurrentLevelData.ItemsReward));
        Pass.FinishProgressStage();
        Assert.Single(known.photocardsUnlocked);
    }

    [Fact]
    public void A_finished_pass_says_so()
    {
        Pass.PassLevel = Pass.MaxLevel;
        Quests.ClearMilestoneActiveQuest();
        Pass.LoadProgressPass();
        Assert.Empty(Quests.GetMilestoneActiveQuests());
        OpenStage();
        Assert.Equal((true, false), (Scenes.Find<ProgressQuests>()!.endOfRoad.Active, Scenes.Find<ProgressQuests>()!.questsContainer.Active));
    }

    [Fact]
    public void Progress_counts_all_stages_up_to_one()
    {
        Pass.PassLevel = 1;
        Quests.ClearMilestoneActiveQuest();
        Pass.LoadProgressPass();
        Quests.FinishMilestoneActiveQuest(Quest.PurchaseFurniture, false);
        Quests.FinishMilestoneActiveQuest(Quest.PurchaseFood, false);
        Assert.Equal(5 / 6f, Pass.GetProgressionStage(Pass.passLevelDatas[1]));
        Assert.Equal(5 / 9f, Pass.GetProgressionStage(Pass.passLevelDatas[2]));
        Pass.PassLevel = 2;
        Assert.Equal(1, Pass.GetProgressionStage(Pass.passLevelDatas[0]));
    }

    [Fact]
    public void The_foot_of_the_page_ends_a_stage_only_when_all_is_collected()
    {
        Complete(3);
        OpenStage();
        var claim = Scenes.Find<ProgressPassClaim>()!;
        foreach (var (i, milestone) in Quests.GetMilestoneActiveQuests()[..3].Index())
        {
            Host.Click(claim.Object);
            Assert.Equal((0, $"{i}/3"), (Pass.PassLevel, claim.questProgress.Text));
            Host.Click(Row(milestone.questId).ClaimButton.Object);
        }
        var page = Scenes.Find<ProgressQuests>()!;
        claim.Setup(page, Pass.passLevelDatas[1], page.activeQuests[..3]);
        Assert.False(claim.ClaimButton.Interactable);
        page.UpdatePreviewProgress();
        Host.Click(claim.Object);
        Assert.Equal(1, Pass.PassLevel);
    }

    [Fact]
    public void A_daily_quest_keeps_its_progress_when_a_stage_ends()
    {
        Quests.UpdateQuestProgress(Quest.PurchaseItems, 10);
        Quests.StartCustomActiveQuests([Quest.PurchaseItems]);
        Quests.UpdateQuestProgress(Quest.PurchaseItems, 2);
        Pass.FinishProgressStage();
        Assert.Equal((0, false), (Quests.GetTrackedQuest(Quest.PurchaseItems).allTimeProgress, Quests.IsRepeatableActiveQuestRedeemable(Quest.PurchaseItems)));
        Quests.UpdateQuestProgress(Quest.PurchaseItems, 1);
        Assert.True(Quests.IsRepeatableActiveQuestRedeemable(Quest.PurchaseItems));
    }

    [Fact]
    public void Academies_and_complete_concert_stages_count_once_and_only_if_there_are_any()
    {
        Quest[] kinds = [Quest.PurchaseLocation, Quest.FinishUpgradingConcert];
        Quests.ClearMilestoneActiveQuest();
        Quests.GenerateActiveMilestoneQuests([.. kinds, Quest.ComplateQuest], [1, 1, 2]);
        var upgrades = Game.concertManager!.concertDatas[0].ConcertSave.ConcertUpgrades;
        upgrades.AddRange([true, false]);
        Assert.Equal([0, 0], CountsAfterLoad());
        upgrades[1] = true;
        Game.vizevazManager!.VizevazSave.AddVizevaz(Harbour.id);
        Assert.Equal([1, 1], CountsAfterLoad());
        Assert.Equal([1, 1], CountsAfterLoad());

        int[] CountsAfterLoad()
        {
            Pass.LoadProgressPass();
            Host.Run(0.1f);
            return Array.ConvertAll(kinds, kind => Quests.GetTrackedQuest(kind).allTimeProgress);
        }
    }

    [Fact]
    public void An_idol_that_evolved_before_its_stage_counts_there()
    {
        Pass.PassLevel = Pass.passLevelDatas.FindIndex(static stage => stage.QuestsToAssign.Contains(nameof(Quest.EvolvedIdols))) - 1;
        Quests.ClearMilestoneActiveQuest();
        Roster.MyIdols[0].Evolve();
        Quests.UpdateQuestProgress(Quest.EvolvedIdols, 1);
        Pass.FinishProgressStage();
        Host.Run(0.1f);
        Assert.True(Quests.IsMilestoneActiveQuestRedeemable(Quest.EvolvedIdols));
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 1)]
    public void A_start_gives_back_only_what_is_missing(int before, int after)
    {
        var pack = InventoryDatabase.GetItemByID(800001)!;
        pack.topAmount = 9;
        pack.SetAmount(before);
        Pass.PassLevel = 2;
        AddToScene(new ProgressPassManager());
        Assert.Equal(after, pack.GetAmount());
    }

    [Fact]
    public void Whoever_has_walked_the_whole_road_gets_a_lost_academy_back()
    {
        Harbour.vizevazInventory = InventoryDatabase.GetItemByID(1000001)!;
        Pass.PassLevel = Pass.MaxLevel;
        AddToScene(new ProgressPassManager());
        Host.Run(0.1f);
        Assert.True(Harbour.IsPurchased);
    }

    [Fact]
    public void The_fast_mode_adds_what_a_daily_quest_lacks()
    {
        Quests.UpdateQuestProgress(Quest.CleanTrash, 50);
        Quests.StartCustomActiveQuests(Pass.initialQuests);
        Game.SetEasyRoadToFameMode();
        OpenStage();
        Assert.Equal((52, true), (Quests.GetTrackedQuest(Quest.CleanTrash).allTimeProgress, Quests.IsRepeatableActiveQuestRedeemable(Quest.CleanTrash)));
    }
}
