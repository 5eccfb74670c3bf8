using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AbilityTests : ShowRun
{
    private static string Charging => string.Concat(Buttons.Select(static button => button.IsCharging ? 'c' : button.UsedAbility ? 'u' : button.IsFill ? 'r' : '-'));

    [Fact]
    public void Buttons_charge_one_after_the_other_past_a_gap_in_the_line_up()
    {
        Enter(Club, Personality.Sport, null, Personality.Sad, Personality.Smart);
        Assert.Equal("c--", Charging);
        Host.Run(25.5f, frame: 0.1f);
        Assert.InRange(Buttons[0].progressBar.Amount, 0.9f, 0.95f);
        Host.Run(1.5f);
        Assert.Equal(("rc-", 1f), (Charging, Buttons[0].progressBar.Amount));

        Pop(Put(ConcertTapperRewards.Charge));
        Host.Click(Buttons[2].Object);
        Assert.Equal("r-c", Charging);
        Assert.InRange(Buttons[1].progressBar.Amount, 0.28f, 0.34f);

        // The last is ready before its turn, and is passed over when that comes.
        Ready(Buttons[2]);
        Assert.Equal("rcr", Charging);
        Ready(Buttons[1]);
        Assert.Equal(("rrr", false), (Charging, Game.AbilitiesManager.HasIdolsToFill()));
        Assert.Null(Game.AbilitiesManager.FillPercentageFirts(3));
    }

    [Theory]
    [InlineData(Personality.Sassy, ConcertTapperRewards.Coins, 3)]
    [InlineData(Personality.Smart, ConcertTapperRewards.Time, 5)]
    [InlineData(Personality.Sexy, ConcertTapperRewards.Fame, 3)]
    public void An_ability_brings_tappers_while_the_game_stands_still(Personality personality, ConcertTapperRewards kind, int count)
    {
        Enter(Club, personality, Personality.Sport);
        Fire(Buttons[0]);
        var shown = Clock;
        Host.Run(1.2f);
        Assert.True(Game.AbilitiesManager.actionCallLabel.Object.ActiveInHierarchy);
        Assert.Equal(Localization.Get("ConcertAbility_" + personality), Game.AbilitiesManager.actionCallLabel.Text);
        Host.Click(Shows.Nowhere);
        Host.Run(1.1f);
        Assert.Equal((shown, 0f), (Clock, Game.HeatValue));
        Assert.All(Shows.Balloons, static tapper => Assert.Equal(0, tapper.timeAlive));
        Host.Run(0.5f);
        Assert.Equal(Enumerable.Repeat(kind, count), Shows.Balloons.Select(static tapper => tapper.Type));
        Assert.Equal((false, false), (Game.IsPause, Buttons[0].Object.Active));
    }

    [Fact]
    public void Sport_overheats_the_meter_for_as_long_as_a_full_one_lasts()
    {
        EnterClub();
        var club = ConcertMinigameManagerV2.Instance!;
        Fire(Buttons[0]);
        Host.Run(12);
        Assert.Equal((true, true, 1f), (club.heatBadge.Active, club.fillMeter.overFull, club.HeatValue));
        Assert.Same(Game.Idols[0].RiroData.Entry!.icon, club.imgRiroHeat.Picture);
        Host.Run(1);
        Assert.Equal((false, false), (club.heatBadge.Active, club.fillMeter.overFull));
    }

    [Fact]
    public void Sad_holds_the_clock_while_taps_count_and_a_second_one_adds_its_seconds()
    {
        Enter(Club, Personality.Sad, Personality.Sad);
        Ready(Buttons[1]);
        Fire(Buttons[0]);
        var shown = Clock;
        Host.Click(Buttons[1].Object);
        Assert.False(Buttons[1].UsedAbility);

        Host.Run(2.55f);
        Host.Click(Buttons[1].Object);
        Host.Click(Shows.Nowhere);
        Assert.Equal(0.1f, Game.HeatValue, 0.001f);
        // The first hold began after 1.5 seconds.
        Host.Run(4.6f);
        Assert.Equal((true, shown), (Game.IsPause, Clock));
        Game.AddTimeToConcert(10);
        Host.Run(0.1f);
        Assert.True(Game.IsPause);
        Assert.True(Host.RunUntil(static () => !Game.IsPause, 0.5f));
        Assert.True(string.CompareOrdinal(Clock, shown) > 0);
    }

    [Fact]
    public void Added_time_does_not_end_the_pause_of_an_ability()
    {
        EnterClub();
        Ready(Buttons[0]);
        Game.AddTimeToConcert(2);
        Host.Click(Buttons[0].Object);
        Host.Run(2);
        Assert.True(Game.IsPause);
    }

    [Fact]
    public void Sweet_brings_back_the_others_but_no_other_sweet()
    {
        Enter(Club, Personality.Sweet, Personality.Sport, Personality.Sassy, Personality.Sweet);
        foreach (var button in Buttons) Ready(button);
        foreach (var button in Buttons)
        {
            Host.Click(button.Object);
            Host.Run(2.6f);
        }
        Assert.Equal("uc-u", Charging);
        Assert.Equal([false, true, true, false], Buttons.Select(static button => button.Object.Active));
        Assert.Equal(0.19f, Buttons[2].progressBar.Amount, 0.001f);
    }
}
