using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The heat of the crowd, and the tappers that it brings.</summary>
public sealed class ClubTests : ShowRun
{
    public ClubTests() => EnterClub();

    private static ConcertMinigameManagerV2 Night => ConcertMinigameManagerV2.Instance!;

    [Fact]
    public void Ten_taps_fill_the_meter_and_ten_seconds_drain_it()
    {
        Assert.True(Night.hint.Active);
        for (var i = 0; i < 9; i++) Host.Click(Shows.Nowhere);
        Assert.Equal(0.9f, Night.HeatValue, 0.001f);
        Host.Press(Key.MouseRight);
        Assert.Equal(1, Night.HeatValue);
        Host.Click(Shows.Nowhere);
        Assert.Equal((1, false, false), (Night.HeatValue, Night.heatBadge.Active, Night.hint.Active));

        Assert.True(Host.RunUntil(static () => Night.HeatValue < 1));
        Host.Run(5, frame: 0.25f);
        Assert.Equal(0.5f, Night.HeatValue, 0.03f);
        Host.Run(5.5f);
        Assert.Equal((0, true), (Night.HeatValue, Night.hint.Active));
    }

    [Fact]
    public void A_cold_crowd_brings_no_tapper_and_taps_on_things_do_not_warm_it()
    {
        Host.Run(10);
        Assert.Empty(Shows.Balloons);
        Pop(Put(ConcertTapperRewards.GiftProgress));
        Host.Click(Buttons[1].Object);
        Assert.Equal((0, "3/10"), (Night.HeatValue, Tappers.giftsDisplay!.Text));
    }

    [Fact]
    public void The_combo_adds_to_the_pay_until_a_tapper_runs_out()
    {
        for (var i = 0; i < 4; i++) Tappers.AddCombo();
        var coins = Put(ConcertTapperRewards.Coins);
        (coins.comboModifier, coins.currentBase, coins.tapsRequiredForReward) = (1, 50, 2);
        Host.Run(0.3f);
        Host.Click(coins.Object.ToScreen());
        Assert.Equal(0, Tappers.CoinsCounter);
        Host.Press(Key.MouseRight);
        Assert.Equal((54, "5"), (Tappers.CoinsCounter, Tappers.comboDisplayA!.Text));
        // It was popped while it grew, and must not grow back.
        Host.Run(1.1f);
        Assert.False(coins.Object.Active);

        Assert.Same(coins, Tappers.GetTapperInstance(ConcertTapperRewards.Coins, isBonus: false));
        Assert.Equal(50, coins.currentBase);
        coins.Spawn(Tappers.GetSpawnPosition(), 0);
        Assert.True(Host.RunUntil(static () => Tappers.Combo == 0, 4.1f));
        for (var i = 0; i < 2; i++) Host.Click(coins.Object.ToScreen());
        Assert.Equal((54, false), (Tappers.CoinsCounter, Tappers.comboDisplayA.Object.ActiveInHierarchy));
    }

    [Fact]
    public void The_rewards_are_dealt_in_few_tappers_and_then_bonuses_come()
    {
        Assert.Equal((8, 0), (Night.CoinsSpawners, Night.ShardsSpawners));
        Assert.Equal(("+0", 0), (Tappers.shardsDisplay!.Text, Night.GetRewardValue(CurrencyController.CurrencyType.Cash)));
        var dealt = Deal(Night.CoinsSpawners + Night.FameSpawners);
        Assert.False(Tappers.HasSpawners());
        Assert.Equal(Night.CoinsReward, dealt.Where(static t => t.Type == ConcertTapperRewards.Coins).Sum(static t => t.currentBase), 4f);
        Assert.Equal(Night.FameReward, dealt.Where(static t => t.Type == ConcertTapperRewards.Fame).Sum(static t => t.currentBase));

        var gift = Deal(30).First(static t => t.Type == ConcertTapperRewards.GiftProgress);
        for (var i = 0; i < 6; i++) Tappers.GiveTapperReward(gift, 3);
        Assert.Equal((true, 1), (Tappers.GiftObtained, Tappers.ShardsCounter));
        Assert.DoesNotContain(Deal(60), static t => t.Type is ConcertTapperRewards.GiftProgress or ConcertTapperRewards.Charge);

        static List<ConcertTapper> Deal(int count)
        {
            var tappers = new List<ConcertTapper>();
            while (tappers.Count < count)
            {
                tappers.Add(Tappers.GetAvailableTapper()!);
                tappers[^1].Spawn(default, 0);
            }
            return tappers;
        }
    }

    [Fact]
    public void The_end_tells_which_shard_was_in_the_present()
    {
        for (var i = 0; i < Tappers.giftGoal; i++) Tappers.GiveTapperReward(Put(ConcertTapperRewards.GiftProgress), 1);
        Game.FinishGame();
        Host.Run(3);
        Assert.Equal(("+1", true), (Game.EndPopup.wonShards.Text, Game.EndPopup.present.ActiveInHierarchy));
    }

    [Theory]
    [InlineData(1920, 1080), InlineData(1400, 1080), InlineData(1080, 1920), InlineData(1080, 1400)]
    public void Tappers_keep_clear_of_the_interface_and_the_buttons(int width, int height)
    {
        Host.ScreenSize = new(width, height);
        Tappers.AddCombo();
        Host.Run(1.1f);
        SceneObject[] hud = [Night.back.Object, Night.Timer.Object, Night.fillMeter.Object, Tappers.comboDisplayA!.Object.Parent!, Tappers.giftsDisplay!.Object.Parent!.Parent!];
        var view = Camera.Main!;
        var reach = TapperKinds.Radius * height / (2 * view.OrthographicSize);
        for (var i = 0; i < 200; i++)
        {
            var place = Tappers.GetSpawnPosition();
            var pixel = view.WorldToScreen(place);
            Assert.True(new Rect(default, Host.ScreenSize).Grow(-reach).Contains(pixel));
            Assert.DoesNotContain(hud, piece => ScreenPoints.AreaOf(piece).Grow(reach).Contains(pixel));
            Assert.Null(Colliders.Near(new(place.X, place.Y), TapperKinds.Radius));
        }
    }

    [Fact]
    public void Tappers_that_a_narrower_window_would_hide_come_into_reach_with_the_taps_they_had()
    {
        Host.ScreenSize = new(2520, 1080);
        Host.Run(0.1f);
        var tappers = Enumerable.Range(0, 12).Select(static _ => Put(ConcertTapperRewards.Coins)).ToList();
        foreach (var tapper in tappers) tapper.tapCounter = 1;
        Host.ScreenSize = new(1080, 1400);
        Host.Run(0.1f);
        var reach = ScreenPoints.AreaOf(Tappers.freeArea!);
        Assert.All(tappers, tapper => Assert.Equal((true, 1), (reach.Contains(tapper.Object.ToScreen()), tapper.tapCounter)));
    }

    [Fact]
    public void After_the_end_nothing_starts_again()
    {
        var clock = Put(ConcertTapperRewards.Time);
        Fire(Buttons[0]);
        Night.FinishGame();
        var shown = Clock;
        clock.Tap();
        Tappers.ForceSpawnTappers(ConcertTapperRewards.Coins, 3);
        Night.PauseTimerAbility(1);
        Host.Run(4);
        Assert.Equal((shown, 0f), (Clock, Night.HeatValue));
        Assert.Empty(Shows.Balloons);
    }
}
