using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class ReturnRewardTests : EconomyRun
{
    private static ReturnRewardPopup? Popup => Zevra.PopUp!.Top as ReturnRewardPopup;

    // The first stand earns 4 in 2.5 s: 96 a minute.
    [Theory]
    [InlineData(50, null, 0)]
    [InlineData(140, "2m / 5m", 192)]
    [InlineData(160, "3m / 5m", 288)]
    [InlineData(3600, "5m / 5m", 480)]
    public void Whole_minutes_away_are_offered_up_to_the_length_of_a_concert(int seconds, string? time, double coins)
    {
        Enter();
        HallTrip.GoHome(Host);
        TheAcademy.Concerts.Travel();
        Assert.True(Host.RunUntil(static () => DadaZererazo.ZTGameManager.Instance is not null));
        Host.LocalNow = Venue.ConcertSave.LastConcertDate.AddSeconds(seconds);
        HallTrip.Arrive(Host);
        Assert.Equal(time, Popup?.SlideText.Text);
        if (time is not null) Assert.Equal(HallMoney.Coins(coins), Popup!.AmountReward.Text);
    }

    [Fact]
    public void Only_the_video_pays_twice_the_sum_and_the_absence_is_used_up_with_it()
    {
        Enter();
        ComeBack(secondsAway: 120);
        // Who taps the cover away must not tap the reward away with it.
        Host.Click(Popup!._closeButton!.Object);
        Host.Run(1.5f);
        Host.Click(Popup!._acceptButton!.Object);
        Host.LeaveCommercial();
        Assert.Equal(0, Purse.Coins);

        Host.Click(Popup!._acceptButton!.Object);
        Host.WatchCommercial();
        Host.Run(1);
        Assert.Equal(384, Purse.Coins);
        Assert.Null(Popup);
        Assert.InRange((NTimeManager.CurrentTime - Venue.ConcertSave.LastConcertDate).TotalSeconds, 0, 3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_outlives_the_program_until_the_player_has_answered_it(bool isAnswered)
    {
        Enter();
        ComeBack(secondsAway: 120);
        var save = Venue.ConcertSave;
        var left = save.LastConcertDate;
        Host.Run(25, 0.1f);
        if (isAnswered)
        {
            Host.Click(Popup!._closeButton!.Object);
            Host.Run(1);
            Assert.Null(Popup);
        }
        Host.Quit();
        Assert.Equal(isAnswered, save.LastConcertDate > left);
    }

    [Fact]
    public void A_stage_with_a_full_list_offers_nothing()
    {
        Enter();
        while (List.Cheapest is not null) List.EnableNextUpgrade();
        ComeBack(secondsAway: 120);
        Assert.Null(Popup);
    }

    [Fact]
    public void Leaving_a_concert_that_is_over_earns_nothing()
    {
        Enter();
        Skip(5);
        Zevra.PopUp!.CloseAll();
        var hall = Venue;
        Stage.DoTransitionStage(() =>
        {
            Host.LocalNow = Host.LocalNow.AddMinutes(5);
            TransitionController.TravelTo(hall);
        });
        HallTrip.Arrive(Host);
        Assert.Null(Popup);
    }

    [Fact]
    public void The_time_is_noted_when_the_window_is_put_aside_and_when_the_program_ends()
    {
        Enter();
        var save = Venue.ConcertSave;
        Host.Paused = true;
        Assert.Equal(NTimeManager.CurrentTime, save.LastConcertDate);
        Host.Paused = false;
        Host.Run(2);
        var now = NTimeManager.CurrentTime;
        Host.Quit();
        Assert.Equal(now, save.LastConcertDate);
    }
}
