using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SpeedUpTests : GameRun
{
    private readonly AdAccelerateTime offer;

    public SpeedUpTests()
    {
        ScreenTable.EnterAcademy(Host);
        offer = Scenes.Find<AdAccelerateTime>()!;
        Assert.False(offer.adButton!.Active);
        Work(0);
    }

    private static InteractionTimer Stay => Scenes.FindAll<InteractionTimer>().Find(static timer => timer.isOnTimer)!;

    private void Work(int idol)
    {
        Assert.True(Scenes.FindAll<RiroInteractionController>()[idol].OptionsController!.GoToStation(StationType.Work));
        Assert.True(Host.RunUntil(static () => Stay is not null));
        Stay.currentDuration = NTimeManager.CurrentTime.AddHours(1);
        Host.Run(1);
    }

    private void Pass(float seconds) => Host.Run(seconds, frame: 0.25f);

    [Fact]
    public void It_runs_for_its_time_waits_under_a_popup_and_offers_itself_again()
    {
        Host.Click(offer.adButton!);
        Host.WatchCommercial();
        Pass(10);
        Assert.Equal((true, false), (offer.bonusTime!.isDoingEffect, offer.adButton!.Active));

        ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup");
        Pass(20);
        Assert.False(offer.bonusTime.isDoingEffect);
        Host.Press(Key.Escape);
        Pass(14);
        Assert.True(offer.IsOnTappers && offer.bonusTime.isDoingEffect);
        Pass(2.5f);
        Assert.Equal((false, 0, true), (offer.IsOnTappers, offer.SavedDuration, offer.adButton.Active));
        Host.AssertNoErrors();
    }

    [Fact]
    public void It_does_not_hold_the_save_back()
    {
        offer.StartTappers();
        Pass(2);
        ZTGameManager.CurrencyController.Coins = 98765;
        Pass(8);
        Assert.True(offer.IsOnTappers);
        Assert.Contains("98765", SaveManager.MakeBackup());
    }

    [Fact]
    public void A_click_on_a_clock_does_not_reach_the_button_behind_it()
    {
        offer.StartTappers();
        Assert.True(Host.RunUntil(static () => Scenes.Find<DadaZererazo.RewardTapper>() is not null));
        var clock = Scenes.Find<DadaZererazo.RewardTapper>()!;
        Host.Run(1);
        var place = Stay.videoButton!.ToScreen(Stay.videoButton!.LocalRect.Center);
        clock.Object.WorldPosition = Camera.Main!.ScreenToWorld(place);
        var end = Stay.currentDuration;
        // A mouse is over the clock before it is pressed.
        Host.MovePointer(place);
        Host.Run(0.2f);
        Host.Click(place);
        Host.Run(0.5f);
        Assert.False(CommercialScreen.IsOnAir);
        Assert.True(Stay.currentDuration < end);
    }

    [Fact]
    public void It_goes_on_when_the_academy_is_loaded_anew()
    {
        Host.Click(offer.adButton!);
        Host.WatchCommercial();
        Pass(5);
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(() => Scenes.Find<AdAccelerateTime>() is { IsOnTappers: true } next && next != offer));
        Assert.InRange(Scenes.Find<AdAccelerateTime>()!.SavedDuration, 18, 21);
    }

    [Fact]
    public void It_waits_while_the_player_is_at_a_song()
    {
        Host.Click(offer.adButton!);
        Host.WatchCommercial();
        Pass(5);
        ZTGameManager.MainHud.GoToMinigame();
        Pass(15);
        Assert.False(offer.IsOnTappers);

        ZTGameManager.MainHud.ReturnToVizevaz();
        Assert.True(Host.RunUntil(() => offer.IsOnTappers));
        Assert.InRange(offer.SavedDuration, 18, 21);
        Assert.DoesNotContain(Host.Entries, static entry => entry.Level != LogLevel.Info);
    }

    [Fact]
    public void A_stay_that_ends_during_the_video_leaves_the_time_to_the_next_one()
    {
        var (stay, now) = (Stay, NTimeManager.CurrentTime);
        Host.Click(offer.adButton!);
        stay.FinishedTimer();
        Host.WatchCommercial();
        Pass(2);
        Assert.Equal((false, 25), (offer.IsOnTappers, offer.SavedDuration));

        stay.StartTimer(now.AddHours(1), now, StationType.Work, null);
        Pass(1);
        Assert.True(offer.IsOnTappers);
    }

    [Fact]
    public void A_stay_that_ends_under_the_clocks_leaves_the_rest_to_the_next_one()
    {
        var (stay, now) = (Stay, NTimeManager.CurrentTime);
        stay.currentDuration = now.AddSeconds(10);
        Host.Click(offer.adButton!);
        Host.WatchCommercial();
        Pass(6);
        Assert.Equal((false, "@SpeedUp_Waits"), (offer.IsOnTappers, Toast.Showing));
        Assert.InRange(offer.SavedDuration, 20, 24);

        stay.StartTimer(now.AddHours(1), now, StationType.Work, null);
        Pass(1);
        Assert.True(offer.IsOnTappers);
    }

    [Fact]
    public void It_waits_while_the_player_is_busy_with_something_else()
    {
        offer.StartTappers();
        Pass(2);
        var camera = Scenes.Find<PictureCameraController>(includeInactive: true)!;
        camera.ShowCamera();
        Pass(30);
        Assert.Equal((true, false), (offer.IsOnTappers, offer.canvasTappers!.Active));
        camera.HideCamera();
        Pass(1);
        Assert.True(offer.canvasTappers.Active);
        ZTGameManager.MainHud.OpenDecorationPopup();
        // Those that hover already go after a while.
        Pass(15);
        Assert.Empty(Scenes.FindAll<AdConcertTapper>());
        Zevra.PopUp!.CloseAll();
        Pass(1);
        Scenes.Find<MailboxController>()!.OpenMailbox();
        Pass(2);
        Assert.False(offer.canvasTappers.Active);
        Pass(20);
        Assert.True(offer.IsOnTappers);
    }

    [Fact]
    public void It_waits_with_all_its_clocks_while_the_player_looks_at_another_window()
    {
        offer.StartTappers();
        Pass(4);
        var clocks = Clocks();
        Assert.True(clocks.Count > 3);
        Host.Focused = false;
        Pass(30);
        Assert.Equal(clocks, Clocks());
        Host.Focused = true;
        Pass(1);
        Assert.True(offer.IsOnTappers && offer.canvasTappers!.Active);

        static List<Tappable> Clocks() => Scenes.FindAll<Tappable>().FindAll(static clock => clock.isTappable);
    }
}
