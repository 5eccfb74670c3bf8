using static Encore.Game.NSceneController.RuntimeData.State;

namespace Encore.Game.Tests;

public sealed class SelectionTests : StoryRun
{
    private int[] Selected(params int[] forced) => [.. Select(first, forced).Select(a => a.id).Order()];

    private static int Step => ZevraRandom.GetBlock(NSceneController.ActivitiesRandomBlockKey)!.LastStep;

    [Fact]
    public void One_activity_of_each_group_of_characters_stays()
    {
        Add(first, Ann);
        Add(first, Ann);
        Add(first, Ben, Cleo);
        Add(first, Cleo, Ben);
        var seen = new HashSet<string>();
        for (var i = 0; i < 40; i++) seen.Add(string.Join(' ', Selected()));
        Assert.Equal(["1001 1003", "1001 1004", "1002 1003", "1002 1004"], seen.Order());
        Assert.Equal(40 * 4, Step);
    }

    [Fact]
    public void A_character_is_in_one_place_and_the_forced_one_wins()
    {
        var duo = Add(first, Ann, Ben);
        Add(first, Ann);
        Add(first, Cleo);
        Assert.Equal([1001, 1003], Selected(duo.id));
        Assert.Equal([1002], GetFilterResult(FilterType.SameCharacters)!.removed.Select(r => r.data.id).Where(id => id != duo.id));
    }

    [Fact]
    public void A_lesson_has_the_scene_to_itself_while_something_is_forced()
    {
        var (teacher, pupil, bystander) = (Add(first, Ann), Add(first, Ben), Add(first, Cleo));
        teacher.exclusions.tutorialMembers.Add(new() { tutorialKey = TutorialKeys.Start, executionType = NTutorialActivityMemberExecutionType.Triggered, activities = [pupil] });
        TutorialManager.SetState(TutorialKeys.Start, TutorialBlockStateType.Triggered, true);
        Assert.Equal([teacher, pupil], Select(first, bystander.id));
        Assert.Equal(0, Step);
        Assert.Equal([1001, 1002, 1003], Selected());

        TutorialManager.Reset(TutorialKeys.Start);
        Assert.Equal([1001, 1002, 1003], Selected(bystander.id));
    }

    [Fact]
    public void Chances_are_drawn_only_where_there_are_any()
    {
        Add(first, Ann).exclusions.alwaysShow = false;
        var likely = Add(first, Ben).exclusions;
        (likely.alwaysShow, likely.showProbability) = (false, 100);
        Add(first, Cleo);
        Assert.Equal([1002, 1003], Selected());
        Assert.Equal(2 + 2, Step);
    }

    [Fact]
    public void Somebody_with_a_date_today_is_nowhere_else()
    {
        Add(first, Ann).exclusions.prioritizeWhenDateModifierIsInRange = true;
        Add(first, Ann, Ben);
        Add(first, Ben);
        Assert.Equal([1001, 1003], Selected());
    }

    [Fact]
    public void Activities_bring_and_keep_away_each_other()
    {
        var duet = Add(first, Ann);
        var partner = Add(first, Ben);
        var loner = Add(first, Cleo);
        duet.exclusions.requiredActivities.Add(partner);
        partner.exclusions.requiredActivities.Add(duet);
        Assert.Equal([1001, 1002, 1003], Selected());

        partner.exclusions.timeInterval = new NTimeInterval();
        Assert.Equal([1003], Selected());

        partner.exclusions.timeInterval = loner.exclusions.timeInterval;
        duet.exclusions.excludedActivities.Add(loner);
        loner.exclusions.excludedActivities.Add(duet);
        Assert.Contains(string.Join(' ', Selected()), (string[])["1001 1002", "1003"]);
        Assert.Equal([1001, 1002], Selected(duet.id));
    }

    [Fact]
    public void One_of_the_optional_partners_is_enough()
    {
        var host = Add(first, Ann);
        var picky = Add(first, Ben);
        var easy = Add(first, Cleo);
        picky.exclusions.requiredActivities.Add(Add(second));
        host.exclusions.optionalRequiredActivities.AddRange([picky, easy]);
        Assert.Equal([1001, 1003], Selected());
        easy.exclusions.timeInterval = new NTimeInterval();
        Assert.Empty(Selected());
    }

    [Fact]
    public void Companions_come_and_go_with_their_activity()
    {
        var singer = Add(first, Ann);
        var stage = Add(first);
        stage.exclusions.timeInterval = new NTimeInterval();
        singer.exclusions.overwrittenActivities.Add(stage);
        Assert.Equal([1001, 1002], Selected());
        var duo = Add(first, Ann, Ben);
        Assert.Equal([1003], Selected(duo.id));
    }

    [Fact]
    public void A_scene_does_not_do_without_its_main_character()
    {
        Add(first, Ann).exclusions.alwaysShow = false;
        first.exclusions.vipCharacters.AddRange([Ann, Ben]);
        Assert.Empty(Selected());
        Assert.Contains("There's no backup activity with Ben as character", Host.Errors);

        first.activities[0].exclusions.alwaysShow = true;
        Add(first, Ann, Cleo).exclusions.prioritizeWhenDateModifierIsInRange = false;
        var forced = Add(first, Cleo);
        Assert.Contains(1001, Selected(forced.id));
    }

    [Fact]
    public void Locked_news_wait_and_forced_activities_need_their_items()
    {
        var item = new InventoryItemData { id = 5 };
        var gift = Add(first, Ann);
        gift.exclusions.requiredItems.Add(new NActivityRequiredInventoryItem { itemData = item });
        Assert.Empty(Selected(gift.id));
        item.SetAmount(1);
        Assert.Equal([1001], Selected(gift.id));

        var news = Add(first, Ben);
        news.exclusions.timeInterval = new NTimeInterval();
        news.exclusions.prioritizeWhenAppearDateChange = true;
        news.exclusions.AppearDateRange = NDateRange.Default;
        Assert.Equal([news.id], first.runtimeData.PriorityActivities);
        Assert.Equal([1001], Selected());
    }

    [Fact]
    public void A_scene_without_activities_says_so()
    {
        Assert.Null(new NActivitiesFilter(second, null, true).AutomaticFilter(false));
        Assert.Contains(Host.Errors, e => e.EndsWith("for Scene Second", StringComparison.Ordinal));
    }
}
