/*
 * Checks the game's clock: how the current time follows from the host's clock, a stored snapshot
 * and an offset, how saved moments that lie too far ahead are pulled back, and when scheduled work
 * runs. The tests set Host.LocalNow, so that the expected times are exact. An NTimeManager does
 * its timed work only once it is in the scene and the host runs frames, whereas the static times
 * can be read without one.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ClockTests : GameRun
{
    private static readonly DateTime Noon = new(2024, 1, 10, 12, 0, 0);

    [Fact]
    public void An_offset_moves_the_time_fully_and_the_date_by_whole_days()
    {
        Host.LocalNow = Noon;
        Assert.Equal(Noon, NTimeManager.CurrentTime);
        // The span is 47 hours. The time becomes 11:00 on 12 January, but the date moves only by
        // the span's one whole day, to 11 January.
        NTimeManager.OverwriteCurrentTime(new TimeSpan(1, 23, 0, 0));
        Assert.Equal(Noon.AddHours(47), NTimeManager.CurrentTime);
        Assert.Equal(Noon.Date.AddDays(1), NTimeManager.Today);
    }

    [Fact]
    public void A_snapshot_runs_on_in_real_time_and_an_offset_freezes_it()
    {
        Host.LocalNow = new DateTime(2025, 6, 1, 9, 0, 0);
        Preferences.SetText(NTimeManager.SnapShotDateTimeKey, ValueText.Write(Noon));
        // The pair says that it was noon in the game when the real clock stood three hours earlier
        // than now. Those three hours are added, which gives 15:00.
        Preferences.SetText(NTimeManager.SnapShotRealTimeKey, ValueText.Write(Host.LocalNow.AddHours(-3)));
        Assert.Equal(Noon.AddHours(3), NTimeManager.CurrentTime);
        // The offset counts from the snapshot's own moment and takes the place of the elapsed
        // time: 13:00, still so after five more real hours.
        NTimeManager.OverwriteCurrentTime(TimeSpan.FromHours(1));
        Assert.Equal(Noon.AddHours(1), NTimeManager.CurrentTime);
        Host.LocalNow = Host.LocalNow.AddHours(5);
        Assert.Equal(Noon.AddHours(1), NTimeManager.CurrentTime);
    }

    /// <summary>The clock went back a year ago, too. Between the two moments nobody asked for a date, and the game was not left in order.</summary>
    [Fact]
    public void A_save_knows_that_its_clock_was_ahead_of_this_one()
    {
        SaveManager.SetPersistentVariable(SaveVariables.ClockSetBack, Noon.AddYears(-1));
        AddToScene(new NTimeManager());
        Host.LocalNow = Noon;
        Host.Run(1);
        // Saves a wait that ends at 12:05 by the clock that is about to be set back.
        SaveManager.SetPersistentVariable(SaveVariables.NextRequestReload, NTimeManager.CurrentTime.AddMinutes(5));
        SaveManager.Serialize();
        var save = SaveManager.MakeBackup();

        // The same save is restored at 05:00 and again at 04:00, so the second round must not
        // profit from a correction made in the first.
        foreach (var hours in (int[])[-7, -8])
        {
            Host.LocalNow = Noon.AddHours(hours);
            SaveManager.RestoreBackup(save);
            Assert.Equal(Host.LocalNow.AddMinutes(5), ReadWait());
            Host.Run(60);
            // A minute later four minutes are left, so the corrected end stays put and does not
            // move along with each reading.
            Assert.Equal(4, TimeUtils.TimeUntil(ReadWait()).TotalMinutes, 0.01);
        }
    }

    [Fact]
    public void Earlier_versions_could_note_a_moment_that_lies_years_ahead()
    {
        Host.LocalNow = Noon;
        SaveManager.SetPersistentVariable(SaveVariables.TimeOfExit, Noon.AddDays(-1));
        // The note of a clock set back is itself three years ahead, so it cannot be used to judge
        // the wait. The wait must still come down to five minutes from now.
        SaveManager.SetPersistentVariable(SaveVariables.ClockSetBack, Noon.AddYears(3));
        SaveManager.SetPersistentVariable(SaveVariables.NextRequestReload, Noon.AddYears(3));
        Assert.Equal(Noon.AddMinutes(5), ReadWait());
    }

    /// <summary>
    /// The five minutes are the longest wait that makes sense for this variable; a moment further
    /// ahead is read as now plus that span.
    /// </summary>
    private static DateTime ReadWait() => SavedDate.Read(SaveVariables.NextRequestReload, TimeSpan.FromMinutes(5));

    [Fact]
    public void Tasks_run_on_the_main_thread_when_due_and_revoked_ones_never()
    {
        var calls = new List<string>();
        var clock = new NTimeManager();
        AddToScene(clock);
        // A named local function, because removal has to find the same delegate again. Two lambdas
        // with the same text would not be equal.
        void Revoked() => calls.Add("revoked");
        clock.ScheduleNewTask(() => calls.Add("past"), NTimeManager.CurrentTime.AddSeconds(-1));
        clock.ScheduleNewTask(() => calls.Add("later"), NTimeManager.CurrentTime.AddSeconds(90.5));
        clock.ScheduleNewTask(Revoked, NTimeManager.CurrentTime.AddSeconds(5));
        clock.RemoveActiveTask(Revoked);
        // After 80 seconds the task due at 90.5 must still be waiting; the next 11 seconds carry
        // the clock past it.
        Host.Run(80);
        Assert.Equal(["past"], calls);
        Host.Run(11);
        Assert.Equal(["past", "later"], calls);
    }

    [Fact]
    public async Task Actions_from_other_threads_run_in_the_next_frame()
    {
        var ran = 0;
        var clock = new NTimeManager();
        AddToScene(clock);
        // The increment is not atomic, so the count of eight relies on the actions being run one
        // after another by the frame, not on the pool threads that hand them in.
        await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Task.Run(() => clock.ExecuteInUpdate(() => ran++))));
        Assert.Equal(0, ran);
        Host.Step();
        Assert.Equal(8, ran);
    }

    /// <summary>
    /// Day owns blocks 0 to 13 and Night the next six, 14 to 19. Block 23 lies behind both and -1
    /// before them, so they belong to none.
    /// </summary>
    [Theory]
    [InlineData(-1, eDayPeriods.none)]
    [InlineData(0, eDayPeriods.Day)]
    [InlineData(13, eDayPeriods.Day)]
    [InlineData(14, eDayPeriods.Night)]
    [InlineData(23, eDayPeriods.none)]
    public void Periods_own_their_blocks_in_order(int block, eDayPeriods period)
    {
        var config = new TimeConfiguration
        {
            colorByPeriod = new()
            {
                [eDayPeriods.Day] = new() { blocksOnDay = 14 },
                [eDayPeriods.Night] = new() { blocksOnDay = 6 },
            },
        };
        Assert.Equal(period, config.GetPeriobByBlockIndex(block));
        // The arranged day has 24 entries even though the two periods fill only 20 of them.
        Assert.Equal(24, config.GetArrangedTimeDay().Count);
    }

    /// <summary>
    /// The shipped periods have to cover 24 blocks together, or the late hours would fall to none.
    /// </summary>
    [Fact]
    public void The_games_own_day_has_a_period_for_every_hour() =>
        Assert.All(Enumerable.Range(0, 24), block => Assert.NotEqual(eDayPeriods.none, NTimeManager.Config.GetPeriobByBlockIndex(block)));
}
