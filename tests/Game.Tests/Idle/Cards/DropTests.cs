using System.Numerics;
using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class DropTests : HallRun
{
    public DropTests()
    {
        Enter();
        Stage.StopGeneratingRequest();
        Host.MovePointer(PixelOf(-7, 5));
        Host.Step();
    }

    private static TapperManager Drops => TapperManager.Instace!;

    private RewardTapper Thrown(RewardType type = RewardType.Coins, float x = 0, bool despawn = true)
    {
        var drop = Drops.GetTapperInstance(type, bonus: type == RewardType.Shards)!;
        drop.SetBaseReward(7);
        drop.SpawnDrop(new Vector3(x, -2.5f, 0), 0, despawn);
        Host.Run(0.8f);
        return drop;
    }

    private void Touch(RewardTapper drop)
    {
        Host.MovePointer(drop.Object.ToScreen());
        Host.Run(0.05f);
    }

    [Fact]
    public void Hovering_collects_what_the_line_up_is_worth_at_that_moment()
    {
        var (coin, heart, gem) = (Thrown(x: -2), Thrown(RewardType.Love), Thrown(RewardType.Shards, 2));
        Assert.Equal(new Vector3(-2, -3, 0), coin.Object.WorldPosition);
        Stage.SetMutliplier("Test", DadaZererazo.ConcertManager.DropMultiply.TargetType.Coins, DadaZererazo.ConcertManager.DropMultiply.EffectType.Reward, 3);

        foreach (var drop in (RewardTapper[])[coin, heart, gem, coin]) Touch(drop);

        Assert.Equal((3 * Stage.CoinsRewardBrut, Stage.LoveReward, 1), (Purse.Coins, DadaZererazo.ZTGameManager.BonusTimeLoveUI.CurrentAmount, Purse.Cash));
        Host.Run(1.4f);
        Assert.Same(coin, Drops.GetTapperInstance(RewardType.Coins, bonus: false));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_sweep_within_one_frame_takes_all_on_its_way()
    {
        foreach (var x in (float[])[-3, 0, 3]) Thrown(x: x);
        Host.MovePointer(PixelOf(-7, -3));
        Host.Step();

        Host.MovePointer(PixelOf(7, -3));
        Host.Step();

        Assert.Equal(3 * Stage.CoinsReward, Purse.Coins);
    }

    [Fact]
    public void A_drop_runs_out_unless_it_is_meant_to_stay_and_still_pays_while_it_shrinks()
    {
        var (staying, leaving) = (Thrown(x: -3, despawn: false), Thrown());
        var hasLeft = false;
        leaving.onDespawn = () => hasLeft = true;

        Assert.True(Host.RunUntil(() => hasLeft, 8));
        Assert.InRange(leaving.timeAlive, 6, 8.1f);
        Touch(leaving);
        Host.Run(3);

        Assert.Equal((true, false, Stage.CoinsReward), (staying.Object.Active, leaving.Object.Active, Purse.Coins));
    }

    [Fact]
    public void Drops_are_dead_under_a_popup_and_after_they_were_cleared()
    {
        var drop = Thrown();
        Hud.OpenSettings();
        Host.Run(0.5f);
        Host.Drag(PixelOf(-4, -3), PixelOf(4, -3), 0.02f);
        Zevra.PopUp!.CloseAll();
        Host.Run(0.5f);

        Drops.ClearSpawners();
        Touch(drop);

        Assert.Equal(0, Purse.Coins);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Money_that_lies_about_when_the_show_ends_with_or_without_a_last_bonus_time_is_paid(bool hasBonusTime)
    {
        StopRequests();
        if (hasBonusTime) DadaZererazo.ZTGameManager.BonusTimeLoveUI.AddLove(Stage.LoveRequired, default, "OverUI");
        Skip(Stage.TimeLeft!.Value.TotalMinutes - 0.1);
        foreach (var (type, x) in ((RewardType, float)[])[(RewardType.Coins, -3), (RewardType.Love, 0), (RewardType.Shards, 3)]) Thrown(type, x, despawn: false);
        Assert.True(Host.RunUntil(static () => Stage.IsOver, 20));
        Assert.Equal((Stage.CoinsReward, 1), (Purse.Coins, Purse.Cash));
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Money_that_lies_about_is_paid_once_to_whoever_goes_home_or_closes_the_game(bool closes)
    {
        foreach (var (type, x) in ((RewardType, float)[])[(RewardType.Coins, -3), (RewardType.Love, 0), (RewardType.Shards, 3)]) Thrown(type, x);
        var coin = Stage.CoinsReward;
        if (!closes) Host.Press(Key.Escape);
        Host.Quit();
        Assert.Equal((coin, 1), (Purse.Coins, Purse.Cash));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_video_costs_a_drop_none_of_its_life()
    {
        var drop = Thrown();

        Zevra.Ads!.ShowVideoAd(static (_, _) => { }, "AD_Coins");
        Host.WatchCommercial();

        Assert.InRange(drop.timeAlive, 0.7f, 2);
    }

    [Fact]
    public void Bonus_drops_come_by_weight_and_gems_only_then()
    {
        var drawn = Enumerable.Range(0, 2000).Select(static _ => Drops.GetRandomBonusTapper()!.Type).ToList();

        Assert.InRange(drawn.Count(static type => type == RewardType.Coins), 1320, 1480);
        Assert.InRange(drawn.Count(static type => type == RewardType.Shards), 60, 140);
        Assert.Null(Drops.GetTapperInstance(RewardType.Shards, bonus: false));
        Assert.Null(Drops.GetTapperInstance(RewardType.Time, bonus: true));
    }
}
