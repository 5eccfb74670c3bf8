using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SceneTests : StoryRun
{
    public SceneTests()
    {
        foreach (var root in ZevraObjects.Declare()) Scenes.Current.Add(root);
        for (var i = 0; i < 8; i++)
        {
            Add(first, Ann);
            Add(first, Ben);
            Add(second, Cleo);
        }
    }

    private void Enter(int id, params int[] forced)
    {
        NSceneManager.ChangeToScene(id, [.. forced]);
        Host.Run(2);
    }

    [Fact]
    public void The_first_scene_stands_at_once_and_others_come_behind_the_wipe()
    {
        var ready = 0;
        NSceneManager.OnSceneIsReady += () => ready++;
        NSceneManager.ChangeToScene(1, null);
        Assert.Equal(1, NSceneManager.CurrentScene!.SceneData!.id);
        Assert.Equal(2, Scenes.Find("Activities")!.Children.Count);

        NSceneManager.ChangeToScene(2, null);
        Host.Run(0.7f);
        Assert.Equal(1, NSceneManager.CurrentScene.SceneData.id);
        Assert.False(PointerEvents.Current.IsAlive() && PointerEvents.Current.IsActiveAndEnabled);
        Host.Run(1.5f);
        Assert.Equal(2, NSceneManager.CurrentScene.SceneData!.id);
        Assert.Equal(1, ready);
        Assert.Single(Scenes.Find("Activities")!.Children);
        Assert.Equal(0, Zevra.Transitions!.fadeValue);
        Assert.True(PointerEvents.Current!.IsActiveAndEnabled);
        Assert.Equal(2, NSceneManager.LastLoadedSceneId);
    }

    [Fact]
    public void The_same_visitors_are_there_until_the_hour_is_over()
    {
        Host.LocalNow = new DateTime(2025, 6, 2, 10, 5, 0);
        NSceneController.RuntimeData.RegenerateSeed();
        Enter(1);
        var visitors = Shown;
        for (var i = 0; i < 5; i++)
        {
            Enter(2);
            Enter(1);
            Assert.Equal(visitors, Shown);
        }
        var seed = NSceneController.RuntimeData.GenerationSeed;
        Host.LocalNow = new DateTime(2025, 6, 2, 11, 0, 0);
        Enter(2);
        Assert.NotEqual(seed, NSceneController.RuntimeData.GenerationSeed);
    }

    [Fact]
    public void A_reload_draws_on_and_the_next_visit_repeats_it()
    {
        Enter(1);
        var seen = new HashSet<string>();
        for (var i = 0; i < 12; i++)
        {
            seen.Add(string.Join(' ', Shown));
            NSceneManager.ReloadCurrentSceneWithoutTransition(null, false);
        }
        Assert.True(seen.Count > 1);
        var visitors = Shown;
        Enter(2);
        Enter(1);
        Assert.Equal(visitors, Shown);
    }

    [Fact]
    public void Forced_activities_stay_until_the_hour_is_over()
    {
        Host.LocalNow = new DateTime(2025, 6, 2, 10, 5, 0);
        Enter(1, 1003);
        Assert.Contains(1003, Shown);
        Assert.Equal(1003, NSceneManager.CurrentScene!.FocusedActivity!.data!.id);
        Enter(2);
        Enter(1);
        Assert.Contains(1003, Shown);
        Host.LocalNow = new DateTime(2025, 6, 2, 12, 0, 0);
        Enter(2);
        Assert.Empty(first.runtimeData.OverwrittenActivities);
    }

    [Fact]
    public void Activities_join_the_running_scene_in_place_of_others_with_their_characters()
    {
        Enter(1);
        var ben = Shown.Single(id => id % 2 == 0);
        var newcomer = Shown.Contains(1001) ? 1003 : 1001;
        NSceneManager.CurrentScene!.LoadAcitivitiesWithoutTransition([newcomer]);
        Assert.Equal(new[] { newcomer, ben }.Order(), Shown);
        Enter(2);
        Enter(1);
        Assert.Equal(new[] { newcomer, ben }.Order(), Shown);
    }

    [Fact]
    public void Activities_that_were_on_their_way_do_not_follow_into_another_scene()
    {
        Enter(1);
        NSceneManager.CurrentScene!.LoadActivitiesWithoutReload([1001]);
        NSceneManager.ChangeToSceneWithoutTransition(2, null, focusActivity: false);
        Host.Run(2);
        Assert.Single(NSceneManager.CurrentScene.activitiesRoot!.Children);
        Assert.Equal(0, Zevra.Transitions!.fadeValue);
    }

    [Fact]
    public void What_others_put_below_activities_survives_a_reload()
    {
        var idol = new SceneObject("Idol");
        Scenes.Current.Add(new SceneObject("Activities") { Children = { idol } });
        Enter(1);
        Enter(1);
        Assert.True(idol.IsAlive());
        Assert.Single(Scenes.Current.Roots, r => r.Name == "Activities");
        Assert.Equal(3, idol.Parent!.Children.Count);
    }

    [Fact]
    public void A_wait_activity_replaces_every_scene_until_it_is_over()
    {
        var nap = first.activities[4];
        Assert.False(NSceneController.RuntimeData.OverwrittenWaitActivity.Overwrite(nap.id, TimeSpan.FromHours(1)));
        nap.exclusions.appearMode = ActivityAppearMode.OnlyShowThis;
        Assert.True(NSceneController.RuntimeData.OverwrittenWaitActivity.Overwrite(nap.id, TimeSpan.FromHours(1)));
        Enter(2);
        Assert.Equal([nap.id], Shown);
        Assert.Equal("""{"id":1005,"end":false}""", NSceneController.RuntimeData.OverwrittenWaitActivity.OverwrittenWaitActivityData);

        NSceneController.RuntimeData.OverwrittenWaitActivity.EndOverwrite();
        Enter(2);
        Assert.Equal([nap.id], Shown);
        Host.LocalNow = Host.LocalNow.AddHours(1);
        Enter(2);
        Assert.Equal(2, NSceneManager.CurrentScene!.SceneData!.id);
    }

    [Fact]
    public void Scene_objects_have_a_say_in_what_is_loaded()
    {
        Assets.Declare("Test/Picky", static () => new SceneObject { Components = { new OnlyAnn() } });
        first.sceneObjects.Add(Assets.Load<Template>("Test/Picky"));
        Enter(1);
        Assert.Equal([1001], Shown);
        // Also when visitors come and go while the player stays.
        Host.LocalNow += TimeSpan.FromHours(1);
        Assert.True(NGameManager.CheckForSceneReload());
        Assert.Equal([1001], Shown);
        Enter(2);
        Assert.Null(Scenes.Find<OnlyAnn>());
        Assert.Single(Shown);
    }

    private sealed class OnlyAnn : NSceneObject
    {
        public override List<int>? OnSceneLoadStart(List<int>? overwrittenActivities) => [1001];

        public override bool OnlyLoadOverwrittenActivities() => true;
    }

    [Fact]
    public void A_failing_change_still_uncovers_the_screen()
    {
        Enter(1);
        NSceneManager.OnSceneLoadStart += static (_, _) => throw new InvalidOperationException("broken");
        Enter(2);
        Assert.Equal(0, Zevra.Transitions!.fadeValue);
        Assert.True(PointerEvents.Current!.IsActiveAndEnabled);
        NSceneManager.ChangeToScene(99, null);
        Assert.Contains("Scene with id 99 not found.", Host.Errors);
    }

    [Fact]
    public void A_new_game_begins_in_the_first_scene()
    {
        Assert.Equal(1, NSceneManager.LastLoadedSceneId);
        Assert.Equal(NTimeManager.CurrentTime, NSceneManager.LastSceneShuffleDate);
        second.exclusions.locked = true;
        Enter(2);
        Assert.Equal(1, NSceneManager.LastLoadedSceneId);
    }

    [Theory]
    [InlineData("012_Garden", 12)]
    [InlineData("Garden", -1)]
    [InlineData("12Garden", -1)]
    [InlineData("99999999999_Garden", -1)]
    public void Scene_names_begin_with_their_number(string name, int id) => Assert.Equal(id, NSceneData.GetIdFromSceneName(name));
}
