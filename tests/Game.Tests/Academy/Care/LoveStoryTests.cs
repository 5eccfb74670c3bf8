using Encore.Engine;

namespace Encore.Game.Tests.Care;

/// <summary>Idols who love the player have something to tell, and wait until it was heard.</summary>
public sealed class LoveStoryTests : CareRun
{
    private readonly RiroInteractionController pia;

    public LoveStoryTests() => pia = Invite("Pia", new(2, 2));

    private RiroData Pia => pia.RiroData!;

    private bool HasStory(RiroInteractionController idol) => Wishes.currentRequest.Exists(r => r is { Type: RequestTypes.Story, isCompleted: false } && r.CharacterID == idol.RiroID);

    /// <summary>Opens the bubble, which must announce a story, and answers by the story's texts what is told.</summary>
    private string Hear()
    {
        pia.RiroRequest!.Init(Pia);
        Host.Run(3, 0.05f);
        Assert.Equal(RequestTypes.Story, pia.RiroRequest.CurrentRequest?.request.Type);
        pia.RiroRequest.OpenRequest();
        Host.Run(0.5f, 0.05f);
        return Told();
    }

    private static string Told() => Localization.GetKeys().First(static key => key.StartsWith("Talk_Sport_", StringComparison.Ordinal) && Localization.Get(key) == Line.Trim())["Talk_Sport_".Length..^1];

    [Fact]
    public void A_story_waits_through_every_draw_until_it_was_told()
    {
        Pia.GiveLoveUp(1);
        for (var i = 0; i < 3; i++) Wishes.ReloadRequest();
        Assert.True(HasStory(pia));
        Assert.Equal("First", Hear());
        HearOut();
        Wishes.ReloadRequest();
        Assert.False(HasStory(pia));
    }

    [Theory, InlineData("song"), InlineData("training"), InlineData("meal"), InlineData("favourite meal")]
    public void What_comes_between_leaves_the_story_waiting(string between)
    {
        Pia.GiveLoveUp(1);
        pia.RiroRequest!.Init(Pia);
        Host.Run(3, 0.05f);
        if (between == "song") Wishes.CareCompleted(pia);
        else if (between == "training") Wishes.AddRequestToRiro(Pia.id, RequestTypes.Envolve);
        else Feed(isFavorite: between.StartsWith("fav", StringComparison.Ordinal));
        Assert.True(HasStory(pia));
        if (!between.EndsWith("meal", StringComparison.Ordinal)) return;
        HearOut();
        Host.Run(3, 0.05f);
        Assert.True(pia.RiroRequest.CanOpen && pia.RiroRequest.Prefab!.ActiveInHierarchy);
        Assert.Equal("First", Hear());
    }

    private void Feed(bool isFavorite)
    {
        var foods = Game.consumablesDatabaseManager!.ConsumablesInventory.Items;
        pia.RiroRequest!.GiveRequestConsumable(foods.First(food => Entry("Pia").FavoriteConsumables.Contains(food) == isFavorite).id, null);
        Host.Run(5, 0.05f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_quits_hears_it_later(bool whileItIsTold)
    {
        Pia.GiveLoveUp(1);
        if (whileItIsTold)
        {
            Hear();
            pia.CleanFlowchartBlocksAndSayDialogues();
        }
        Host.LocalNow += TimeSpan.FromMinutes(6);
        AddToScene(Game.requestManager = new RequestManager());
        Host.Run(2, 0.1f);
        Assert.True(HasStory(pia));
    }

    [Fact]
    public void Stories_that_became_due_together_are_told_one_after_the_other()
    {
        // As in the save of an earlier version, which did not count them.
        Pia.loveLevel = 5;
        foreach (var story in (string[])["First", "Second", "Third"])
        {
            Wishes.ReloadRequest();
            Assert.Equal(story, Hear());
            while (Line.Length > 0)
            {
                HearOut();
                if (Scenes.Find<MenuDialog>() is { Buttons: [var answer, ..] }) Host.Click(answer.Object);
                Host.Run(1, 0.05f);
            }
            Host.Run(2, 0.05f);
        }
        Wishes.ReloadRequest();
        Assert.False(HasStory(pia));
    }

    [Fact]
    public void Missed_ones_come_up_one_idol_at_a_time()
    {
        var rocco = Invite("Rocco", new(6, 2));
        Pia.loveLevel = rocco.RiroData!.loveLevel = 3;
        for (var i = 0; i < 3; i++) Wishes.ReloadRequest();
        Assert.True(HasStory(pia) ^ HasStory(rocco));
    }

    [Fact]
    public void Who_lives_elsewhere_is_not_kept_from_concerts_by_a_story_that_nobody_can_hear()
    {
        Pia.GiveLoveUp(1);
        Pia.SetVizevaz("elsewhere");
        Wishes.ReloadRequest();
        Assert.False(HasStory(pia));
        Pia.SetVizevaz("home");
        Wishes.ReloadRequest();
        Assert.True(HasStory(pia));
    }

    [Fact]
    public void What_the_card_has_told_is_not_announced_any_more()
    {
        Pia.GiveLoveUp(1);
        Wishes.StoryTold(Pia.id, 1);
        Assert.False(HasStory(pia));
        Wishes.ReloadRequest();
        Assert.False(HasStory(pia));
    }
}
