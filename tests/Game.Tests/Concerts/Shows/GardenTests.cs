using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class GardenTests : ShowRun
{
    private static ConcertMinigameManager Hearts => Scenes.Find<ConcertMinigameManager>()!;

    private FanInteractionController Raise()
    {
        for (var i = 0; i < 200 && !Game.Fans.Any(static fan => fan.CanTap); i++) Host.Click(Shows.Nowhere);
        return Game.Fans.First(static fan => fan.CanTap);
    }

    [Theory]
    [InlineData(0, 3, "00:25"), InlineData(3, 12, "00:29"), InlineData(20, 24, "00:35")]
    public void Fame_brings_fans_and_fans_bring_time(int fame, int fans, string clock)
    {
        Purse.Fame = fame;
        Enter(Garden, Personality.Sport);
        Assert.Equal((fans, clock), (Game.Fans.Count, Clock));
    }

    [Theory]
    [InlineData(7, 3, "2 2 2 1"), InlineData(5, 2, "2 2 1"), InlineData(7, 2, "4 3"), InlineData(3, 12, "1 1 1")]
    public void The_main_reward_rises_in_shares(int total, int most, string shares)
    {
        var idol = ZTGameManager.UserIdolsManager.MyIdols[0];
        Garden.concertRewards[0].Amount = total - idol.GetFame();
        Scenes.SceneLoaded += _ => Scenes.Find<ConcertGame>()?.MaxSpawners = most;
        Host.Enter(Garden, idol.Entry);
        Tappers.StopSpawning();
        var caught = new List<int>();
        while (Game.MainRewardCount < total && caught.Count < 10)
        {
            var before = Game.MainRewardCount;
            // A near miss counts.
            Host.Click(Raise().Object.ToScreen(FanBubble.Middle + new Vector2(0, 0.8f)));
            caught.Add(Game.MainRewardCount - before);
        }
        Assert.Equal(shares, string.Join(' ', caught));

        for (var i = 0; i < 60; i++) Host.Click(Shows.Nowhere);
        Assert.DoesNotContain(Game.Fans, static fan => fan.HasBubble);
        Assert.Equal((false, $"{total}/{total}"), (Game.IsOver, Hearts.loveFill!.textReward!.Text));
    }

    [Fact]
    public void The_widest_window_is_filled_and_shows_the_stage_once()
    {
        Host.ScreenSize = new(3840, 1080);
        Enter(Garden, Personality.Sport);
        var pieces = Scenes.Find("Backdrop")!.GetAllInChildren<SpriteRenderer>();
        Assert.Single(pieces, static piece => piece.Picture!.Name == "show_garden");
        var view = Camera.Main!.VisibleArea;
        for (var x = view.Left; x <= view.Right; x++)
            Assert.Contains(pieces, piece => Math.Abs(piece.Object.WorldPosition.X - x) <= piece.Picture!.Size.X / 2 * ShowScenery.Scale);
    }

    [Fact]
    public void In_the_largest_crowd_no_twins_stand_side_by_side()
    {
        const float Neighbours = 1.3f * ShowScenery.Scale;
        Purse.Fame = 20;
        Enter(Garden, Personality.Sport);
        var fans = Scenes.FindAll<FanController>();
        Assert.All(fans, fan => Assert.Single(fans, other => HairOf(other) == HairOf(fan) && Vector3.Distance(other.Object.WorldPosition, fan.Object.WorldPosition) < Neighbours));

        static int HairOf(FanController fan) => fan.Object.GetInChildren<CharacterFigure>()!.ItemIn(FigureZone.Hair);
    }

    [Fact]
    public void The_show_waits_while_the_player_looks_at_another_window()
    {
        Enter(Garden, Personality.Sport);
        Host.Click(Shows.Nowhere);
        Host.Run(1);
        var clock = Clock;
        foreach (var asks in (bool[])[false, true])
        {
            if (asks) Host.Press(Key.Escape);
            Host.Focused = false;
            Host.Run(60, frame: 0.1f);
            Host.Focused = true;
            Host.Run(0.01f);
            Assert.Equal((clock, asks ? 0 : 1), (Clock, Time.Scale));
        }
        Host.Press(Key.Escape);
        Assert.True(Host.RunUntil(static () => Game.Timer.SecondsLeft < 0.01f, 40));
        Host.Focused = false;
        Host.Run(5);
        Host.Focused = true;
        Assert.True(Host.RunUntil(static () => Game.EndPopup.Object.Active, 3));
    }

    [Fact]
    public void A_heart_waits_in_a_pause_and_comes_back_when_it_is_ignored()
    {
        Enter(Garden, Personality.Sport);
        var fan = Raise();
        Game.PauseTimerAbility(6);
        Host.Run(5.9f);
        Assert.True(fan.CanTap);
        Assert.True(Host.RunUntil(() => !fan.CanTap, 6));
        Host.Click(fan.Object.ToScreen(FanBubble.Middle));
        Assert.Equal(0, Game.MainRewardCount);
        Assert.True(Host.RunUntil(() => fan.CanTap, 1.7f));
    }

    [Fact]
    public void Tappers_deal_the_coins_and_their_fame_counts_with_the_hearts()
    {
        Enter(Garden, Personality.Sport);
        Assert.Equal((30 + Game.Idols[0].RiroData.GetCoins(), 0, 0.6f), (Game.CoinsReward, Game.FameReward, Game.HeatValue));
        Assert.True(Buttons[0].IsCharging);
        // The bar counts the fame.
        Assert.Equal(["coin", "shard", "gift"], Game.managerTapper.counters!.Children.Where(static counter => counter.Active).Select(static counter => counter.Children[0].Get<Image>()!.Picture!.Path.Split('/')[^1]));
        Host.Click(Raise().Object.ToScreen(FanBubble.Middle));
        Pop(Put(ConcertTapperRewards.Fame));
        Assert.Equal(2, ConcertManager.WinningsOf(Garden).Fame);
        Assert.Equal((true, "+1"), (Tappers.fameDisplay!.Object.ActiveInHierarchy, Tappers.fameDisplay.Text));

        Fire(Buttons[0]);
        Host.Run(10);
        Assert.Equal((1, true), (Game.HeatValue, Game.Fans.All(static fan => fan.Anim.Speed > 1)));
        Host.Run(1);
        Assert.Equal((0.6f, true), (Game.HeatValue, Game.Fans.All(static fan => fan.Anim.Speed == 1)));
    }

    [Fact]
    public void Only_the_first_visit_says_what_to_tap()
    {
        Enter(Garden, Personality.Sport);
        Assert.True(Game.hint.Active);
        LeaveShow();
        Host.WaitForHome();
        Enter(Garden, Personality.Sweet);
        Assert.False(Game.hint.Active);
    }

    [Fact]
    public void The_sound_of_caught_hearts_climbs_and_falls()
    {
        Enter(Garden, Personality.Sport);
        Assert.Equal([1, 2, 3, 2, 1, 2, 3], Enumerable.Range(0, 7).Select(static _ => Hearts.IndexSound).ToArray());
    }
}
