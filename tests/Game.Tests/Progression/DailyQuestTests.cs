using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class DailyQuestTests : PassRun
{
    private List<Quest> Today => Quests.GetAllRepeatableActiveQuests().ConvertAll(static quest => quest.questId);

    protected override void Declare()
    {
        base.Declare();
        Commercials.SwitchOff();
    }

    private void OpenTasks()
    {
        Host.Click(Pass.progressButton!.Object);
        Host.Run(0.6f);
    }

    private static QuestDisplay RowOf(Quest kind) => Scenes.Find<DailyQuests>()!.questDisplays.Single(row => row.AssignedActiveQuest.questId == kind);

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Every_hour_collected_quests_make_room_for_others(bool isPageOpen)
    {
        Pass.AssignFirstDailyQuests();
        if (isPageOpen) OpenTasks();
        Quests.UpdateQuestProgress(Quest.FullfillRequests, 2);
        Assert.Equal(Pass.initialQuests, Today);
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 2);
        Quests.FinishRepeatableActiveQuest(Quest.CleanTrash, false);
        Host.LocalNow = Host.LocalNow.AddMinutes(59);
        Host.Run(1);
        Assert.Equal(Pass.initialQuests, Today);

        Host.LocalNow = Host.LocalNow.AddMinutes(1);
        // The page may look at the clock first.
        Scenes.Find<DailyQuests>()?.UpdateTimer();
        Host.Run(1);
        Assert.Equal([Quest.FullfillRequests, Quest.PurchaseFood, Quest.PurchaseFurniture], Today[..3]);
        Assert.Equal(4, Today.Distinct().Count());
        Assert.DoesNotContain(Quests.GetAllRepeatableActiveQuests(), static quest => quest.isRedeemed);
        Assert.True(Quests.IsRepeatableActiveQuestRedeemable(Quest.PurchaseFood));
        Quests.UpdateQuestProgress(Quest.FullfillRequests, 1);
        Assert.True(Quests.IsRepeatableActiveQuestRedeemable(Quest.FullfillRequests));
    }

    [Fact]
    public void New_quests_are_announced_once_one_of_todays_is_collected()
    {
        Pass.AssignFirstDailyQuests();
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 2);
        OpenTasks();
        var timer = Scenes.Find<DailyQuests>()!.nextQuestTimer.Object;
        Assert.False(timer.ActiveInHierarchy);
        Host.Click(RowOf(Quest.PurchaseFood).ClaimButton.Object);
        Host.Run(0.6f);
        Assert.True(timer.ActiveInHierarchy);
    }

    [Fact]
    public void Whoever_was_given_the_last_garment_is_not_asked_to_buy_one_for_ever()
    {
        Quests.StartCustomActiveQuests([Quest.PurchaseClothes, Quest.FullfillRequests, Quest.CleanTrash, Quest.PurchaseFood]);
        foreach (var garment in Game.dressingDatabaseManager!.GetLeftPoolDressing()) garment.GetInventoryItem()!.SetAmount(1);
        Assert.False(Game.dressingDatabaseManager.HasDressToBuy());
        Host.LocalNow = Host.LocalNow.AddHours(1);
        Host.Run(1);
        Assert.DoesNotContain(Quest.PurchaseClothes, Today);
        Assert.Equal(4, Today.Count);
    }

    /// <summary>The lessons end with two rooms. Each holds a piece at least, now or before the hour is up.</summary>
    [Fact]
    public void There_is_litter_enough_for_its_quest_within_the_hour() =>
        Assert.InRange(QuestDatabase.GetQuestById(Quest.CleanTrash)!.goal, 1, 2 * new RoomTrashController().minTrash);

    [Fact]
    public void A_finished_quest_lights_the_button_and_pays_when_it_is_collected()
    {
        Pass.AssignFirstDailyQuests();
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 1);
        Assert.False(Pass.progressButton!.alert!.Active);
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 3);
        Assert.True(Pass.progressButton.alert.Active);
        OpenTasks();
        Assert.False(Pass.progressButton.alert.Active);

        var row = RowOf(Quest.PurchaseFood);
        Assert.Equal(("2/2", true), (row.questProgress.Text, row.completedOverlay.Active));
        Assert.False(RowOf(Quest.CleanTrash).ClaimButton.Object.Active);
        Host.Click(row.ClaimButton.Object);
        Host.Click(row.ClaimButton.Object);
        Assert.Equal((130, 4), (Purse.Coins, Purse.Experience));
        Assert.True(row.redeemedOverlay.Active);
    }

    [Fact]
    public void That_all_quests_are_done_is_told_once_an_hour()
    {
        var note = Game.mainHudController!.PopUpInfoProgressPass;
        Pass.AssignFirstDailyQuests();
        foreach (var kind in Pass.initialQuests) Quests.UpdateQuestProgress(kind, 3);
        Assert.True(TellsAfterAnotherWish());
        Host.Run(6);
        Assert.False(TellsAfterAnotherWish());
        Host.LocalNow = Host.LocalNow.AddHours(1);
        Host.Run(1);
        Assert.True(TellsAfterAnotherWish());

        bool TellsAfterAnotherWish()
        {
            Quests.UpdateQuestProgress(Quest.FullfillRequests, 1);
            Host.Run(0.5f);
            return note.isEnabled;
        }
    }

    [Fact]
    public void That_all_quests_are_done_is_not_told_of_those_that_came_meanwhile()
    {
        var note = Game.mainHudController!.PopUpInfoProgressPass;
        Pass.AssignFirstDailyQuests();
        // Something else is being read.
        note.Tell("Care_NoWish");
        foreach (var kind in Pass.initialQuests) Quests.UpdateQuestProgress(kind, 3);
        Host.Run(1);
        Quests.StartCustomActiveQuests([Quest.PurchaseItems]);
        Host.Run(6);
        Assert.Equal("@Care_NoWish", note.tmpro!.Text);
    }

    [Fact]
    public void New_quests_can_be_had_at_once_for_shards()
    {
        Pass.AssignFirstDailyQuests();
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 2);
        OpenTasks();
        Host.LocalNow = Host.LocalNow.AddMinutes(20);
        Scenes.Find<ProgressPassPopup>()!.ShowRefreshOffer();
        Host.Run(0.5f);
        var offer = Scenes.Find<AdRefreshMissionsPopup>()!;
        Assert.False(offer.videoButton.Object.Active);
        Host.Click(offer.cashButton.Object);
        Host.Run(0.6f);

        Assert.Equal((130, 10 - AdRefreshMissionsPopup.refreshPrice), (Purse.Coins, Purse.Cash));
        Assert.False(offer.IsAlive());
        Assert.All(Quests.GetAllRepeatableActiveQuests(), quest => Assert.Equal((false, false), (quest.isRedeemed, Quests.IsRepeatableActiveQuestRedeemable(quest.questId))));
        Assert.InRange(TimeUtils.TimeUntil(Pass.NextDailyQuests).TotalMinutes, 59.9, 60);
        Assert.Equal(Today, Scenes.Find<DailyQuests>()!.questDisplays.Select(static row => row.AssignedActiveQuest.questId));
        // No litter lies here.
        Assert.DoesNotContain(Today, static quest => quest == Quest.CleanTrash || quest == Quest.CleanRoom);
    }

    [Fact]
    public void Whoever_pays_for_other_quests_gets_others_as_far_as_there_are_any()
    {
        Pass.AssignFirstDailyQuests();
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 1);
        Pass.RenewDailyQuests(4, [], isBought: true);
        // No litter lies here, so that one has to stay.
        Assert.Equal([Quest.PerformAConcert, Quest.PurchaseFood, Quest.PurchaseClothes, Quest.PurchaseItems], Today.OrderBy(static quest => quest.ID));
        Quests.UpdateQuestProgress(Quest.PurchaseFood, 1);
        Assert.True(Quests.IsRepeatableActiveQuestRedeemable(Quest.PurchaseFood));

        Quests.FinishRepeatableActiveQuest(Quest.PurchaseFood, false);
        Pass.RenewDailyQuests(4, [], isBought: true);
        Assert.Equal(2, Today.Intersect([Quest.FullfillRequests, Quest.PurchaseFurniture]).Count());
        Assert.False(Quests.IsRepeatableActiveQuestRedeemable(Quest.PurchaseFood));
    }

    [Fact]
    public void In_a_season_the_first_quest_pays_in_tokens()
    {
        Pass.AssignFirstDailyQuests();
        Game.seasonsManager!.SetCurrentMonth(11);
        Quests.UpdateQuestProgress(Pass.initialQuests[0], 3);
        OpenTasks();
        Host.Click(RowOf(Pass.initialQuests[0]).ClaimButton.Object);
        Assert.Equal((100, 1, 4), (Purse.Coins, Purse.Seasons, Purse.Experience));
    }

    [Fact]
    public void A_season_that_ends_over_the_open_tasks_leaves_no_quest_of_its_own()
    {
        Pass.AssignFirstDailyQuests();
        Game.seasonsManager!.SetCurrentMonth(11);
        OpenTasks();
        var first = Scenes.Find<DailyQuests>()!.questDisplays[0];
        Assert.True(first.isSeasonQuest);
        Game.seasonsManager = new SeasonsManager();
        Host.LocalNow = Host.LocalNow.AddHours(1);
        Host.Run(1);
        Assert.Equal((false, false, false), (first.isSeasonQuest, first.eventLabel.Active, first.backgroundEvent.Active));
    }

    [Theory]
    [InlineData(725, "12:05")]
    [InlineData(5, "0:05")]
    [InlineData(3600, "0:00")]
    [InlineData(3780, "1H: 03M")]
    public void The_time_left_is_short(int seconds, string text) => Assert.Equal(text, DailyQuests.TimeText(TimeSpan.FromSeconds(seconds)));
}
