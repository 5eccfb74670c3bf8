using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class TaskAlertTests : PassRun
{
    private (string, string, bool) Shown => (Reminder.description.Text, Reminder.amountReward.Text, Reminder.uiAlert.Active);

    private void Tap()
    {
        Host.Run(0.5f);
        Host.Click(Reminder.claimButton.Object);
    }

    [Fact]
    public void The_latest_reward_comes_first_and_a_tap_collects_it()
    {
        Assert.Equal(("Grant your idols' wishes", "+40", false), Shown);
        Complete(2);
        Assert.Equal(("Make a whole room shine", "+30", true), Shown);
        Tap();
        Assert.Equal(("Grant your idols' wishes", "+40", true), Shown);
        Tap();
        Assert.Equal(("Open a new room", "+50", false), Shown);
        Assert.Equal((170, 8), (Purse.Coins, Purse.Experience));

        Tap();
        Host.Run(0.5f);
        Assert.Equal(1, Scenes.Find<ProgressPassPopup>()!.pages.Place, 2);
    }

    [Fact]
    public void A_stage_ends_with_a_tap()
    {
        Complete(3);
        for (var i = 0; i < 3; i++) Tap();
        Assert.Equal(("Stage 1 is done! Collect its reward", "", true), Shown);
        Tap();
        Assert.Equal(1, Pass.PassLevel);
        Host.Run(0.3f);
        Zevra.PopUp!.CloseAll();
        Host.Run(1.2f);
        Assert.Equal(("Buy something for the rooms", "+50", false), Shown);

        // This one takes two steps, and counts them.
        Game.questManager!.UpdateQuestProgress(Quest.PurchaseFurniture, 1);
        Assert.Equal(("Road to fame 1/2", true), (Reminder.steps.Text, Reminder.steps.Object.ActiveInHierarchy));
        Game.questManager.UpdateQuestProgress(Quest.PurchaseFurniture, 1);
        Assert.False(Reminder.steps.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Daily_quests_are_collected_together_once_all_are_done()
    {
        Game.seasonsManager!.SetCurrentMonth(11);
        Pass.AssignFirstDailyQuests();
        foreach (var kind in Pass.initialQuests[1..]) Quests.UpdateQuestProgress(kind, 3);
        Assert.False(Shown.Item3);
        Quests.UpdateQuestProgress(Pass.initialQuests[0], 3);
        Reminder.RemoveQuestCompleted(Pass.initialQuests[0], isMilestone: true);
        Quests.Redeem(Pass.initialQuests[0], isMilestone: true);
        Assert.Equal(("Today's tasks", "+150", true), Shown);
        Assert.True(Pass.progressButton!.alert!.Active);
        Tap();
        Assert.False(Pass.progressButton.alert.Active);
        Assert.Equal((250, 16, 1), (Purse.Coins, Purse.Experience, Purse.Seasons));
        Assert.True(Quests.AreAllRepeatableActiveQuestsRedeemed());
    }

    /// <param name="isOnPage">Collects on the pages that the reminder opens. Else the reminder collects.</param>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_badge_goes_out_with_the_last_reward_also_if_that_ends_the_stage(bool isOnPage)
    {
        Pass.AssignFirstDailyQuests();
        Complete(3);
        // No more than that, or the next stage begins with a reward.
        foreach (var quest in Quests.GetAllRepeatableActiveQuests().FindAll(quest => !Quests.TrackedQuestsData.IsComplete(quest))) Quests.UpdateQuestProgress(quest.questId, quest.goal);
        if (isOnPage) OpenStage();
        for (var i = 0; i < 9 && Quests.TrackedQuestsData.HasRedeemable; i++)
        {
            Assert.True(Pass.progressButton!.alert!.Active);
            if (isOnPage) Scenes.FindAll<QuestDisplay>().Find(static row => row.IsRedeemable())!.Claim();
            else Reminder.Claim();
            if (!isOnPage) Zevra.PopUp!.CloseAll();
            Host.Run(2);
        }
        Assert.Equal((1, false), (Pass.PassLevel, Pass.progressButton!.alert!.Active));
    }

    [Fact]
    public void What_was_done_while_the_HUD_was_away_waits_on_the_return()
    {
        Reminder.Object.Active = false;
        Complete(1);
        Reminder.Object.Active = true;
        Reminder.ShowAlert();
        Host.Run(1.1f);
        Assert.Equal(("Grant your idols' wishes", "+40", true), Shown);
    }

    [Fact]
    public void It_speaks_the_chosen_language()
    {
        Localization.Instance.SelectLanguage("es");
        Assert.Equal("Cumple los deseos de tus idols", Reminder.description.Text);
    }

    [Fact]
    public void Collecting_a_daily_quest_leaves_the_milestone_of_its_kind_waiting()
    {
        Pass.AssignFirstDailyQuests();
        Quests.UpdateQuestProgress(Quest.FullfillRequests, 3);
        Game.mainHudController!.OpenProgressPassPopup();
        Host.Run(0.8f);
        Host.Click(Scenes.FindAll<QuestDisplay>().Single(static row => !row.isMilestone && row.IsRedeemable()).ClaimButton.Object);
        Assert.Equal(("Grant your idols' wishes", "+40", true), Shown);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_milestone_that_is_done_when_its_stage_begins_waits_at_once(bool endsOnThePass)
    {
        Quests.UpdateQuestProgress(Quest.PurchaseFurniture, 2);
        Complete(3);
        for (var i = 0; i < 3; i++) Tap();
        if (endsOnThePass)
        {
            OpenStage();
            Host.Click(Scenes.Find<ProgressPassClaim>()!.Object);
        }
        else
        {
            Tap();
        }
        Host.Run(0.3f);
        Zevra.PopUp!.CloseAll();
        Host.Run(1.2f);
        Assert.Equal(("Buy something for the rooms", "+50", true), Shown);
    }
}
