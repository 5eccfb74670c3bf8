using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game.Tests;

public sealed class PurseTests : AcademyRun
{
    private readonly Label coins = new(), experience = new(), fame = new();
    private readonly SceneObject counter = new("Counter"), star = new("Star");

    private CurrencyController Purse => Game.currencyController!;

    private void ShowCounters()
    {
        AddToScene(coins, new CurrencyUIController { coinsText = coins });
        Zevra.ParticleController!.ParticleTargets = [counter, counter, star, null];
        Scenes.Current.Add(counter);
        Scenes.Current.Add(star);
    }

    private int Flying => Scenes.FindAll<CurvedAnimation>().Count;

    [Fact]
    public void Gains_fly_to_their_counter_ten_at_most()
    {
        ShowCounters();
        Purse.AddTo(CurrencyType.Coins, 0, 1, 2, "WorldUI");
        Host.Run(0.1f);
        Assert.Equal(1, Flying);
        Host.Run(3);
        Purse.AddTo(CurrencyType.Coins, 250, 1, 2, "WorldUI");
        Host.Run(0.48f);
        Assert.Equal(10, Flying);
        Assert.Equal(350, Purse.Coins);
    }

    [Fact]
    public void Without_a_counter_a_gain_is_only_added_and_experience_flies_all_the_same()
    {
        Zevra.ParticleController!.ParticleTargets = [counter, counter, star, null];
        Scenes.Current.Add(star);
        Purse.AddTo(CurrencyType.Cash, 5, 0, 0, "WorldUI");
        Host.Run(0.1f);
        Assert.Equal(0, Flying);
        Assert.Equal(15, Purse.Cash);
        Purse.AddTo(CurrencyType.Exp, 5, 0, 0, "WorldUI");
        Host.Run(0.1f);
        Assert.NotEqual(0, Flying);
    }

    [Fact]
    public void Spending_adds_a_negative_price_and_leaves_experience_alone()
    {
        Purse.SubtractFrom(CurrencyType.Cash, -3);
        Purse.SubtractFrom(CurrencyType.Exp, -3);
        Assert.Equal(7, Purse.Cash);
        Assert.Equal(0, Purse.Experience);
    }

    [Fact]
    public void Counters_wait_for_the_flight_and_fall_at_once()
    {
        Purse.Coins = 1200;
        ShowCounters();
        Assert.Equal("1,200", coins.Text);
        Purse.Coins = 1210;
        Host.Run(0.5f);
        Assert.Equal("1,200", coins.Text);
        Host.Run(0.7f);
        Assert.Equal("1,210", coins.Text);

        Purse.Coins = 1150;
        Host.Run(0.3f);
        Assert.InRange(int.Parse(coins.Text.Replace(",", ""), SaveCulture.Instance), 1151, 1209);
        // A second change goes on from where the first count was going.
        Purse.Coins = 1140;
        Assert.InRange(int.Parse(coins.Text.Replace(",", ""), SaveCulture.Instance), 1141, 1150);
        Host.Run(0.7f);
        Assert.Equal("1,140", coins.Text);
    }

    [Fact]
    public void Experience_becomes_fame_one_level_for_each_fill_of_the_bar()
    {
        var raised = 0;
        Purse.onLevelUp += () => raised++;
        AddToScene(fame, new FameUI { textFame = fame, textExp = experience });
        Host.Step();
        // The first levels need 60 and 100.
        Purse.Experience = 210;
        Assert.True(Host.RunUntil(() => Purse.Fame == 1, 3));
        Assert.Equal(150, Purse.Experience);
        Host.Run(1);
        Assert.Equal(1, Purse.Fame);
        Assert.True(Host.RunUntil(() => Purse.Fame == 2, 3));
        Host.Run(3);
        Assert.Equal((2, 50, 2), (Purse.Fame, Purse.Experience, raised));
        Assert.Equal(("2", "50/160"), (fame.Text, experience.Text));
    }

    [Fact]
    public void Beyond_the_table_every_level_needs_as_much_as_the_last_one()
    {
        Purse.Fame = 100;
        Assert.Equal(760, Purse.CurrentExpPerFame);
    }
}
