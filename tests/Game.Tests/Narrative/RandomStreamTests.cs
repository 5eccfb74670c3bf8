using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class RandomStreamTests : GameRun
{
    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    private static ZevraRandom.Block Open(out bool isNew) => new("Test", Day, out isNew, checkForRegenerationEveryStep: false);

    private static int[] Draw(ZevraRandom.Block stream) => [stream.Next(), stream.Next(100), (int)(stream.Value() * 1000), stream.Range(5, 50)];

    /// <summary>Saved streams hang on these very numbers.</summary>
    [Theory]
    [InlineData(123456789, 1091672793, 381850644, 1335622286, 865414785)]
    [InlineData(999999999, 843855569, 244741315, 1173851357, 1997511118)]
    [InlineData(int.MinValue, 1559595546, 1755192844, 1649316172, 1198642031)]
    public void A_seed_always_gives_the_same_numbers(int seed, params int[] numbers)
    {
        var generator = new SeededGenerator(seed);
        Assert.All(numbers, n => Assert.Equal(n, generator.Next()));
    }

    [Fact]
    public void A_stream_repeats_itself_from_any_step_and_after_a_restart()
    {
        var stream = Open(out var isNew);
        Assert.True(isNew);
        Assert.InRange(stream.Seed, 100000000, 999999999);
        stream.Next();
        var first = Draw(stream);
        Assert.Equal(5, stream.LastStep);

        stream.SetSeedStep(1);
        Assert.Equal(first, Draw(stream));

        var reopened = Open(out isNew);
        Assert.False(isNew);
        Assert.Equal((stream.Seed, 5), (reopened.Seed, reopened.LastStep));
        reopened.SetSeedStep(1);
        Assert.Equal(first, Draw(reopened));
    }

    [Fact]
    public void A_step_that_no_play_leads_to_does_not_hold_the_game_up()
    {
        var stream = Open(out _);
        stream.SetSeedStep(int.MaxValue);
        Assert.InRange(stream.LastStep, 0, 1_000_000);
    }

    [Fact]
    public void An_empty_range_costs_a_step_too()
    {
        var stream = Open(out _);
        Assert.Equal(5, stream.Range(5, 5));
        Assert.Equal(1, stream.LastStep);
    }

    [Theory]
    [InlineData(23, false)]
    [InlineData(24, true)]
    [InlineData(-1, true)]
    public void A_seed_lasts_for_its_time_unless_the_clock_goes_back(int hours, bool isNew)
    {
        Open(out _).Next();
        Host.LocalNow = Host.LocalNow.AddHours(hours);
        Assert.Equal(isNew ? 0 : 1, Open(out var drawn).LastStep);
        Assert.Equal(isNew, drawn);
    }

    [Fact]
    public void A_damaged_record_starts_afresh()
    {
        Preferences.SetText("RandomBlock_Test", "{oops");
        Assert.True(Open(out var isNew).Seed > 0 && isNew);
    }
}
