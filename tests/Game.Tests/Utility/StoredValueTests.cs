/*
 * Checks how dates and booleans are kept in Preferences and read back. Each test has a headless
 * host of its own, since xUnit makes a new instance per test and disposes it afterwards.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoredValueTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Code = typeof(EncoreGame).Assembly, Declare = () => { } });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_date_survives_a_restart()
    {
        var date = new DateTime(2024, 3, 1, 17, 5, 9).AddTicks(1234567);
        Assert.Equal(DateTime.MinValue, DatesManager.GetDate("SceneShuffle"));
        DatesManager.UpdateDate("SceneShuffle", date);
        Assert.Equal("SceneShuffle", Preferences.GetText("SavedDateKey_0"));
        Assert.Equal("2024-03-01 17:05:09.1234567", Preferences.GetText("SceneShuffle"));
        // Reading everything back from Preferences plays the part of the restart; the seven
        // decimals in the text keep the date exact to the tick.
        DatesManager.LoadData();
        Assert.Equal(date, DatesManager.GetDate("SceneShuffle"));
    }

    [Fact]
    public void Missing_and_damaged_dates_are_left_out()
    {
        foreach (var (i, key) in new[] { "a", "gone", "b", "broken", "a" }.Index()) Preferences.SetText($"SavedDateKey_{i}", key);
        Preferences.SetText("a", "2024-03-01 00:00:00.0000000");
        Preferences.SetText("b", "2024-03-02 00:00:00.0000000");
        Preferences.SetText("broken", "soon");
        Assert.Equal(2, DatesManager.GetDate("b").Day);
        Assert.Equal(DateTime.MinValue, DatesManager.GetDate("broken"));
        // Saving numbers the remaining keys afresh: "gone" has no date and drops out, so "b" moves
        // from 2 to 1.
        DatesManager.SaveData();
        Assert.Equal("b", Preferences.GetText("SavedDateKey_1"));
    }

    [Fact]
    public void Only_1_is_true()
    {
        // A stored 2 reads as false despite the default of true, which counts only for a missing
        // key.
        Preferences.SetInt("key", 2);
        Assert.False(AdvancedPreferences.GetBool("key", true));
        Assert.True(AdvancedPreferences.GetBool("missing", true));
        AdvancedPreferences.SetBool("key", true);
        Assert.True(AdvancedPreferences.GetBool("key"));
    }
}
