using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class BootTests : GameRun
{
    private static TransitionUIController Cover => ZTGameManager.MainHud.Transition;

    private void Enter()
    {
        Scenes.Load("main");
        Host.Step();
    }

    [Fact]
    public void The_academy_appears_with_music_once_its_rooms_are_furnished()
    {
        Enter();
        Assert.True(Cover.IsTransitioning);
        Assert.True(Host.RunUntil(() => !Cover.IsTransitioning, 5));
        Assert.NotEmpty(ZTGameManager.DecorationManager.RoomsInHouse);
        Assert.All(ZTGameManager.DecorationManager.RoomsInHouse, room => Assert.True(room.FurnitureLoaded));
        Assert.NotNull(Zevra.AudioManager!.GetAudioSourceOfAudioPlayingByName("Loop_MainTheme_Test"));
        Assert.NotNull(ZTGameManager.ProgressPassManager.TaskAlert);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Rooms_outlive_a_change_of_the_grounds()
    {
        Enter();
        Host.RunUntil(() => !Cover.IsTransitioning, 5);
        NSceneManager.ReloadCurrentSceneWithoutTransition(null, false);
        Host.Run(1);
        Assert.Single(ZTGameManager.DecorationManager.RoomsInHouse);
    }

    [Fact]
    public void The_first_lesson_begins_without_a_cover()
    {
        TutorialManager.Reset(TutorialKeys.Start);
        Enter();
        Assert.False(Cover.IsTransitioning);
        Assert.NotEmpty(ZTGameManager.DecorationManager.RoomsInHouse);
    }

    [Fact]
    public void A_second_manager_leaves_and_a_second_visit_keeps_the_first()
    {
        Enter();
        var first = ZTGameManager.Instance;
        var second = Scenes.Current.Add(new SceneObject("Second") { Components = { new ZTGameManager() } });
        Assert.False(second.IsAlive());
        Assert.Same(first, ZTGameManager.Instance);
        Enter();
        Assert.Same(first, ZTGameManager.Instance);
        Assert.Single(Scenes.FindAll<MainHudController>());
    }

    [Fact]
    public void A_clock_that_was_set_back_leaves_a_mark_for_support()
    {
        Enter();
        Assert.Equal("", TimeTravelerController.Mark);
        Host.LocalNow = Host.LocalNow.AddHours(-25);
        Enter();
        Enter();
        Assert.Equal("-(1)*", TimeTravelerController.Mark);
    }

    [Fact]
    public void The_rhythm_game_is_a_trip_from_which_everything_comes_back()
    {
        Enter();
        Host.RunUntil(() => !Cover.IsTransitioning, 5);
        var hud = ZTGameManager.MainHud;
        hud.GoToMinigame();
        Assert.True(Host.RunUntil(() => Scenes.Find<MinigameStartPopup>() is not null && !Cover.IsTransitioning, 6));
        Assert.False(hud.container!.Active);

        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Null(Scenes.Find<Information_Popup>());
        Host.Press(Key.Escape);
        Assert.True(Host.RunUntil(() => Scenes.Current.Name == "main" && !Cover.IsTransitioning, 10));
        Assert.True(hud.container.Active && hud.canvasGroup is { Alpha: 1, Interactable: true });
        Assert.Single(ZTGameManager.DecorationManager.RoomsInHouse);
        Assert.Equal(2, Scenes.FindAll<RiroInteractionController>().Count);
        Assert.False(ZTGameManager.CameraController.Locked);
        Assert.True(PopupNavigationController.AllowBackButton);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_cover_that_stays_loads_again_before_it_gives_up_the_furniture()
    {
        Enter();
        Host.RunUntil(() => !Cover.IsTransitioning, 5);
        var room = ZTGameManager.DecorationManager.RoomsInHouse[0].LayoutConfig;
        var layout = room.RoomDataJson;

        // Single long frames are no reason for anything.
        Cover.OpenActiveTransition();
        for (var i = 0; i < 20; i++) Host.Step(1);
        Assert.True(Cover.initTransition);

        Host.Run(7);
        Assert.Equal(layout, room.RoomDataJson);

        // The second try gets stuck as well.
        ZTGameManager.VizevazManager.corutingLoading!.Stop();
        Host.Run(9);
        Assert.NotEqual(layout, room.RoomDataJson);
        Assert.Equal(layout, SaveManager.GetPersistentVariable("Rooms", KeptRecord.BackupOf("Layout_3001"), ""));
    }
}
