namespace Encore.Game.Tests;

public sealed class StoreModifierTests : GameRun
{
    [Theory]
    [InlineData(Modifier.hour, 22, 2, "2024-05-04 23:30", "2024-05-05 02:59:59")]
    [InlineData(Modifier.hour, 22, 2, "2024-05-04 01:10", "2024-05-04 02:59:59")]
    [InlineData(Modifier.hour, 22, 2, "2024-05-04 03:00", null)]
    // From Friday to Monday, asked on a Sunday.
    [InlineData(Modifier.day, 5, 1, "2024-05-05 10:00", "2024-05-06 23:59:59")]
    [InlineData(Modifier.day, 5, 1, "2024-05-08 10:00", null)]
    // February 29 and the day after it.
    [InlineData(Modifier.date, 60, 60, "2024-02-29 10:00", "2024-02-29 23:59:59")]
    [InlineData(Modifier.date, 60, 60, "2023-03-01 10:00", null)]
    [InlineData(Modifier.date, 61, 61, "2023-03-01 10:00", "2023-03-01 23:59:59")]
    [InlineData(Modifier.date, 350, 5, "2023-01-03 10:00", "2023-01-05 23:59:59")]
    [InlineData(Modifier.date, 350, 366, "2024-01-01 10:00", null)]
    [InlineData(Modifier.date, 50, 62, "2023-02-20 10:00", "2023-03-02 23:59:59")]
    [InlineData(Modifier.year, 2024, 2026, "2026-05-04 10:00", "2026-12-31 23:59:59")]
    // Years before the last one set no end.
    [InlineData(Modifier.year, 2024, 2026, "2025-05-04 10:00", "2025-05-04 10:00")]
    [InlineData(Modifier.year, 2024, 2026, "2027-05-04 10:00", null)]
    public void A_window_knows_when_it_closes(Modifier kind, int from, int to, string date, string? end)
    {
        var now = Host.LocalNow = DateTime.Parse(date, SaveCulture.Instance);
        var window = new NTimeModifier { lapses = { new(kind, from, to) } };
        Assert.Equal(end is not null, window.Evaluate(now));
        if (end is not null) Assert.Equal(DateTime.Parse(end, SaveCulture.Instance), now + window.TicksToConclude(now));
    }

    [Fact]
    public void Any_lapse_of_a_kind_and_all_kinds_must_hold()
    {
        var window = new NTimeModifier();
        window.AddDays(1, 2);
        window.AddDays(4, 6);
        window.AddHours(10, 12);
        bool IsOpen(int day, int hour)
        {
            var now = Host.LocalNow = new DateTime(2024, 5, 5 + day, hour, 0, 0);
            return window.Evaluate(now);
        }
        Assert.Equal([true, false, true, false], [IsOpen(2, 11), IsOpen(3, 11), IsOpen(4, 12), IsOpen(5, 13)]);
    }

    [Theory]
    [InlineData(Modifier.day, 6, 6), InlineData(Modifier.date, 58, 61), InlineData(Modifier.year, 2022, 2022)]
    public void What_a_window_remembers_never_changes_its_answer(Modifier kind, int from, int to)
    {
        foreach (var hours in new NewGenericTimeInfo?[] { null, new(Modifier.hour, 22, 2) })
        {
            var remembering = Make();
            // Forth over the turn of the year and the end of February, and back, as with a clock that is set.
            foreach (var step in Enumerable.Range(0, 3200).Concat(Enumerable.Range(0, 3200).Reverse()))
            {
                var date = new DateTime(2022, 12, 29).AddMinutes(30 * step);
                Assert.True(Make().Evaluate(date) == remembering.Evaluate(date), date.ToString(SaveCulture.Instance));
            }

            NTimeModifier Make() => new() { lapses = hours is null ? [new(kind, from, to)] : [new(kind, from, to), hours] };
        }
    }

    [Fact]
    public void No_discount_pays_the_buyer() =>
        Assert.Equal([0, 20], new NEconomyModifier { costAdditive = true, costAdditiveAmount = -30 }.GetPrices([10, 50]));

    [Theory]
    [InlineData(operation.equal, "100", true)]
    [InlineData(operation.equal, "100.0", false)]
    [InlineData(operation.different, "100.0", true)]
    [InlineData(operation.greater, "99.5", true)]
    [InlineData(operation.greater, "", false)]
    [InlineData(operation.greaterEqual, "100", true)]
    [InlineData(operation.less, "100", false)]
    [InlineData(operation.lessEqual, "many", false)]
    public void Numbers_are_compared_as_numbers(operation operation, string value, bool holds) =>
        Assert.Equal(holds, new NewGenericVarInfo(Guid.Parse(SaveVariables.Coins), operation, value).Evaluate());

    [Fact]
    public void Dates_are_compared_with_dates_or_with_now()
    {
        var date = Guid.Parse(SaveVariables.NextMailboxUnlock);
        SaveManager.SetPersistentVariable(date, Host.LocalNow.AddHours(1));
        Assert.True(new NewGenericVarInfo(date, operation.greater, "0").Evaluate());
        Assert.False(new NewGenericVarInfo(date, operation.less, "0").Evaluate());
        Assert.True(new NewGenericVarInfo(date, operation.less, "2030-01-01").Evaluate());
        Assert.True(new NewGenericVarInfo(date, operation.equal, date).Evaluate());
        Assert.False(new NewGenericVarInfo { variable = "nothing" }.Evaluate());
    }

    [Fact]
    public void A_modifier_needs_its_time_and_its_conditions()
    {
        var sale = new NEconomyModifier { costPriceMultiplier = 0.9f };
        Assert.Equal([89, 45], sale.GetPrices([100, 51]));
        sale.variable.AddVariable(Guid.Parse(SaveVariables.Coins), operation.less, "50");
        Assert.False(sale.Evaluate(Host.LocalNow));
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 10);
        Assert.True(sale.Evaluate(Host.LocalNow));
    }
}
