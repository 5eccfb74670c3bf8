/*
 * Measures how many requests come per minute as a concert ages, is paused, has its clock changed
 * or gets a crowd, and how multipliers change rewards, times and chances. Skip moves the wall
 * clock without frames and then runs one second, while Host.Run plays every frame, so the two test
 * different things. Session and Places read the hall that is loaded at that moment and are used
 * after Enter.
 */
using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

using Effect = DadaZererazo.ConcertManager.DropMultiply.EffectType;
using Target = DadaZererazo.ConcertManager.DropMultiply.TargetType;

/// <summary>How many fans come, and what their drops are worth.</summary>
public sealed class SessionTests : HallRun
{
    private static SessionManager Session => ZTGameManager.SessionManager;

    private static FanSlotController[] Places => Stage.StageController.Fans;

    [Theory]
    [InlineData("Hall"), InlineData("Park"), InlineData("Deck"), InlineData("Dome")]
    public void Fans_tire_before_any_concert_ends_with_one_note_and_a_boost_brings_them_back(string venue)
    {
        Enter(venue, idols: 0);
        // An empty stage can show a note of its own, which would be mistaken for the one about
        // tired fans.
        Hud.InfoNoteController.HidePopup();
        Skip(1);
        var rested = Session.RequestPerMinute;
        Assert.False(Hud.InfoNoteController.isEnabled);

        // With the minute skipped before, this leaves about one minute of the concert: 1 + 3 of 5,
        // for example.
        Skip(Venue.concertDuration - 2);
        Host.Run(2.5f);
        Assert.Equal((true, "@FansEndSession"), (Hud.InfoNoteController.isEnabled, Hud.InfoNoteController.tmpro!.Text));
        Assert.InRange(Session.RequestPerMinute, 1, 0.7f * rested);
        Host.Run(6);
        Assert.False(Hud.InfoNoteController.isEnabled);

        Stage.SetCrowConcert(5);
        Assert.Equal(rested, Session.RequestPerMinute);
        Host.Run(2);
        Assert.False(Hud.InfoNoteController.isEnabled);
    }

    [Fact]
    public void After_a_pause_fans_keep_coming_and_are_as_tired_as_before()
    {
        Enter("Dome", level: 12);
        Skip(5);
        Host.Run(1);
        var tired = Session.RequestPerMinute;
        Host.Paused = true;
        // Two minutes pass on the clock during the pause, and the unchanged rate shows that they
        // do not tire the fans.
        Skip(2);
        Host.Paused = false;
        Assert.Equal(tired, Session.RequestPerMinute);

        Host.Run(70, frame: 0.1f);
        Assert.InRange(Session.RequestPerMinute, tired - 10, tired - 1);
        Assert.Contains(Places, static place => place.HasRequest);
    }

    [Fact]
    public void Fans_keep_coming_when_the_clock_is_set_back()
    {
        Enter();
        Skip(-60);
        Host.Run(120, frame: 0.1f);

        Assert.Equal(50, Session.RequestPerMinute);
        Assert.True(Host.RunUntil(static () => Places.Any(static place => place.HasRequest)));
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(0.305, 52)]
    [InlineData(0.5, 5)]
    [InlineData(75.5, 5)]
    public void The_chance_of_coins_swings_within_each_minute(double minute, int chance) =>
        Assert.Equal(chance, StageSettings.Current.concertCurves.coinsCurve.At(minute));

    [Fact]
    public void Multipliers_add_and_one_of_the_same_name_replaces_the_other()
    {
        Enter();
        var (coins, love) = (Stage.CoinsRewardBrut, Stage.LoveRewarBrut);
        Stage.SetMutliplier("a", Target.Coins, Effect.Reward, 2);
        Stage.SetMutliplier("b", Target.Coins, Effect.Reward, 5);
        // This has the name and effect of the entry before, so it replaces the value 5 with 2
        // while the target stays coins. Coins then count 1 + (2 - 1) + (2 - 1) = 3 times, and love
        // is unchanged. The next call differs in effect and stands beside it.
        Stage.SetMutliplier("b", Target.Love, Effect.Reward, 2);
        Stage.SetMutliplier("b", Target.Coins, Effect.Time, 3);
        Stage.SetMutliplier("c", Target.BonusTime, Effect.Time, 4);
        Assert.Equal((3 * coins, love, 3f), (Stage.CoinsReward, Stage.LoveReward, Stage.ExtraTimeTappers));
        Assert.Equal(4, Stage.ExtraTimeBonusTime);

        Stage.RemoveMultiplier("b", Effect.Reward);
        Assert.Equal((2 * coins, 3f), (Stage.CoinsReward, Stage.ExtraTimeTappers));

        Stage.SetBaseChance(RewardType.Coins, 30);
        Stage.SetMinChance(RewardType.Coins, 30);
        Stage.SetMutliplier("d", Target.Coins, Effect.Chance, 1.5f);
        Assert.Equal(52, Stage.CurrentCoinsChace);
    }

    [Fact]
    public void A_crowd_fills_every_place_for_its_time_and_queues_none_twice()
    {
        Enter();
        var open = Places.Count(static place => place.IsActive);
        Host.Run(2);
        Stage.SetCrowConcert(10);
        Host.Run(1);
        Stage.SetCrowConcert(10);
        Assert.All(Places, static place => Assert.True(place.IsActive && place.HasRequest));

        for (var second = 0; Stage.IsInCrowEffect; second++)
        {
            // Two crowds of ten seconds add up to twenty, one of which has passed before the loop.
            // The crowd is therefore active up to second 18, may be either at 19 and must be over
            // from 20 on.
            Assert.Equal(second < 20, Stage.CrowActive || second == 19);
            var queued = Scenes.FindAll<StoreController>().SelectMany(static stand => stand.Fans).ToList();
            // The strict comparison also counts, so a fan that stands in two queues, or twice in
            // one, fails it.
            Assert.Equivalent(Places.Where(static place => place.HasRequest).Select(static place => place.Object.Id), queued.Select(static place => place.Object.Id), strict: true);
            Assert.InRange(second, 0, 101);
            Host.Run(1, frame: 0.05f);
        }
        Assert.Equal(open, Places.Count(static place => place.IsActive));
    }
}
