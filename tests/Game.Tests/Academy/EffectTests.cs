using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class EffectTests : AcademyRun
{
    private ParticlesManager Effects => Game.particlesManager!;

    private SceneObject Reveal(int coins)
    {
        var reveal = Effects.PlaceBDF("GiveCurrencyBFD", Vector3.Zero, 1)!;
        reveal.Get<GiveCurrencyBFD>()!.SetCurrencyReward(coins, CurrencyController.CurrencyType.Coins, frontUI: false, speed: 1);
        return reveal;
    }

    [Fact]
    public void Reveals_go_by_themselves_and_are_used_again()
    {
        var first = Reveal(3);
        var second = Reveal(4);
        Assert.NotSame(first, second);
        Effects.DesactiveAll();
        Assert.True(first.Active);
        Host.Run(1.9f);
        Assert.True(first.Active);
        Host.Run(0.2f);
        Assert.False(first.Active);
        Assert.Same(first, Reveal(5));
    }

    [Theory, InlineData(1), InlineData(300)]
    public void A_sum_can_be_read_for_a_second_and_never_says_that_nothing_was_gained(int coins)
    {
        var reveal = Reveal(coins).Get<GiveCurrencyBFD>()!;
        Assert.Equal("+1", reveal.textCurrency.Text);
        Host.Run(0.6f);
        for (var i = 0; i < 10; i++)
        {
            Assert.Equal(($"+{coins}", 1f, 0f), (reveal.textCurrency.Text, reveal.Face.Get<CanvasGroup>()!.Alpha, reveal.Face.Position.Y));
            Host.Run(0.1f);
        }
    }

    [Fact]
    public void A_reveal_that_went_early_lives_its_whole_time_when_it_is_used_again()
    {
        var reveal = Reveal(1);
        Host.Run(1);
        reveal.Active = false;
        Assert.Same(reveal, Reveal(2));
        Host.Run(1);
        Assert.True(reveal.Active);
    }

    [Fact]
    public void Effects_overlap_or_move_as_the_caller_wants()
    {
        var first = Effects.PlayParticleNotPlaying("VFX_Land", new Vector3(1, 0, 0));
        Assert.NotSame(first, Effects.PlayParticleNotPlaying("VFX_Land", Vector3.Zero));
        Effects.PlayParticleInPos("VFX_Land", new Vector3(3, 0, 0));
        Assert.Equal(3, first!.Object.WorldPosition.X);
        Effects.DesactiveAll();
        Host.Run(1);
        Assert.Same(first, Effects.PlayParticleNotPlaying("VFX_Land", Vector3.Zero));
    }

    [Fact]
    public void Unknown_names_show_nothing()
    {
        Assert.Null(Effects.PlayParticleNotPlaying("Nothing", Vector3.Zero));
        Effects.PlayParticleInPos("Nothing", Vector3.Zero);
        Effects.StopParticle("Nothing");
        Assert.Null(Effects.PlaceBDF("Nothing", Vector3.Zero, 1));
        Assert.Contains("Dont contains particle with tag Nothing", Host.Errors);
    }

    [Fact]
    public void The_last_point_that_a_level_needs_is_celebrated()
    {
        var idol = Own("Pia");
        idol.trainingLevel = idol.GetTrainingPointsRequired();
        var reveal = Effects.PlaceBDF("GiveTrainingBFD", Vector3.Zero, 1)!.Get<GiveTrainingBFD>()!;
        reveal.SetLevelChange(idol, idol.trainingLevel, idol.trainingLevel);
        Host.Run(1.5f);
        Assert.Equal(("2/2", false), (reveal.text.Text, reveal.dupesBar.Active));
        Assert.Null(Scenes.Find<BFD_LoveUp>());
        Host.Run(0.4f);
        Assert.True(Scenes.Find<BFD_LoveUp>()!.LevelUP.Active);
    }

    [Theory, InlineData(19, true), InlineData(20, false)]
    public void A_point_shows_only_while_a_level_is_left_to_train_for(int level, bool shows)
    {
        var idol = Own("Pia");
        idol.level = level;
        idol.GiveTraningLv(Vector3.Zero, showReveal: true);
        Assert.Equal(shows, Scenes.Find<GiveTrainingBFD>() is not null);
    }
}
