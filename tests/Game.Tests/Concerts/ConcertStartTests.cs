using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ConcertStartTests : ConcertRun
{
    private void GoOnStage(params string[] names)
    {
        Concerts.RiroOrders = [null, .. names.Select(Entry)];
        Concerts.LoadShow(Venue);
    }

    [Fact]
    public void Idols_leave_for_a_concert_in_town_until_it_is_over()
    {
        var pia = Own("Pia");
        pia.MoveAtVizevaz(true, Home.id);
        Game.requestManager!.AddRequestToRiro(pia.id, RequestTypes.Concert);
        // It has sat down to work since it was chosen.
        pia.MoveAtStation(true);
        pia.SetDateBussy(Host.LocalNow.AddHours(1));
        var revealed = false;
        Concerts.LoadEvent(Venue, [pia], () => revealed = true);
        Assert.Equal((true, false, "Square"), (pia.isInConcert, pia.isAtHome, pia.concertStageId));
        Assert.Equal((false, DateTime.MinValue), (pia.isAtStation, pia.DateBussy));
        Assert.Equal(0, Game.requestManager.RiroRequestCount(pia.id, getAll: true));
        Assert.Equal(Host.LocalNow.AddMinutes(2), Save.ConcertDate);
        Assert.False(Save.IsReady);
        Assert.True(revealed);
        Host.LocalNow = Host.LocalNow.AddMinutes(2);
        Assert.True(Save.IsReady);
    }

    [Fact]
    public void Too_few_idols_start_nothing()
    {
        Venue.MinIdols = 2;
        GoOnStage("Pia");
        Assert.True(Game.mainHudController!.PopUpInfo.isEnabled);
        Assert.Equal((false, DateTime.MinValue), (Concerts.IsOnConcert, Save.CooldownDate));
        GoOnStage("Pia", "Honey");
        Assert.True(Concerts.IsOnConcert);
    }

    [Fact]
    public void Each_start_is_followed_by_a_longer_rest_until_a_new_day_of_play()
    {
        Venue.Couldowns = [60, 300, 900];
        Assert.Equal([60, 300, 900, 900], Enumerable.Range(0, 4).Select(_ => Rest()));
        Concerts.ResetCooldownPos();
        Assert.Equal(60, Rest());
        // A shorter ladder than before.
        Save.currentCooldownPos = 7;
        Assert.Equal(900, Rest());

        TutorialManager.Reset(TutorialKeys.End);
        Concerts.SetCooldownResetTime(Venue);
        Assert.True(Venue.ConcertAvaliable());
        Assert.Equal(2, Save.currentCooldownPos);
    }

    [Fact]
    public void Whoever_leaves_the_list_without_a_concert_ends_the_wish_for_one()
    {
        var left = 0;
        Concerts.OpenShow(null, () => left++);
        Host.Run(0.5f);
        Host.Click(Scenes.Find<Concert_Popup2>()!.CloseButton!.Object);
        Host.Run(0.5f);
        Assert.Equal(1, left);
        Concerts.OpenShow(null, () => left++);
        Host.Run(0.5f);
        Host.Press(Key.Escape);
        Host.Run(0.5f);
        Assert.Equal((2, false), (left, Zevra.PopUp!.IsAnyPopupOpen()));
    }

    private double Rest()
    {
        Concerts.SetCooldownResetTime(Venue);
        return (Save.CooldownDate - Host.LocalNow).TotalSeconds;
    }
}
