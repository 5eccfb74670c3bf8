/*
 * Checks windows of time written as JSON: whether a moment lies in one, when it opens next, and
 * where it starts and ends. The constants each hold one group, and the cases join them with commas
 * before Window wraps them into a record. Groups are alternatives, while the lapses flagged inside
 * one group must hold together. Numbers depend on the mode: plain lists count months and weekdays
 * from 0, ranges count them from 1, and days of the month start at 1 in both.
 */
using System.Globalization;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class CalendarTests : GameRun
{
    /// <summary>As authors write windows.</summary>
    private static NDateModifier Window(string groups) => PlainRecord.Read<NDateModifier>($$"""{"groups":[{{groups}}]}""");

    /// <summary>
    /// The invariant culture keeps the dates in the cases from being read differently on another
    /// machine.
    /// </summary>
    private static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// In a plain list January is 0, so 11 is December.
    /// </summary>
    private const string December = """{"lapseFlags":"Month","internalMonth":{"lapse":[11]}}""";
    /// <summary>
    /// In a plain list Monday is 0, so 6 is Sunday.
    /// </summary>
    private const string Sundays = """{"lapseFlags":"WeekDay","internalWeekDay":{"lapse":[6]}}""";
    /// <summary>
    /// In a range January is 1, so this runs from November through February. A start greater than
    /// the end wraps around the new year.
    /// </summary>
    private const string Winter = """{"lapseFlags":"Month","internalMonth":{"mode":"Range","lapse":[11,2]}}""";
    private const string Night = """{"lapseFlags":"Hour","internalHour":{"mode":"Range","lapse":[22,2]}}""";
    /// <summary>
    /// In a range Monday is 1, so 5 to 7 is Friday to Sunday, and 7 to 2 in the next constant wraps
    /// from Sunday to Tuesday.
    /// </summary>
    private const string Weekend = """{"lapseFlags":"WeekDay","internalWeekDay":{"mode":"Range","lapse":[5,7]}}""";
    private const string AroundSunday = """{"lapseFlags":"WeekDay","internalWeekDay":{"mode":"Range","lapse":[7,2]}}""";
    private const string PayDays = """{"lapseFlags":"MonthDay","internalMonthDay":{"mode":"Range","lapse":[25,5]}}""";
    /// <summary>
    /// The years written here do not count: the span goes from 20 December to 5 January in any
    /// year, though its end is written earlier than its start.
    /// </summary>
    private const string Holidays = """{"lapseFlags":"Date","internalDate":{"fromDate":"2023-12-20","toDate":"2023-01-05"}}""";
    private const string Christmas = """{"lapseFlags":"Date","internalDate":{"fromDate":"2023-12-25","toDate":"2023-12-25"}}""";
    private const string DecemberNights = """{"lapseFlags":"Month, Hour","internalMonth":{"lapse":[11]},"internalHour":{"mode":"Range","lapse":[22,2]}}""";

    /// <summary>
    /// No groups at all, or a group without flags, leaves the window open. A range of hours
    /// includes its whole last hour, so 22 to 2 still holds at 02:59 and ends at 03:00.
    /// </summary>
    [Theory]
    [InlineData("", "2025-06-02", "")]
    [InlineData("{}", "2025-06-02", "")]
    [InlineData(December, "2025-12-01 2025-12-31T23:59:59", "2025-11-30 2026-01-01")]
    [InlineData(December + "," + Sundays, "2025-12-03 2025-06-01", "2025-06-02")]
    [InlineData(Winter, "2025-11-01 2025-12-15 2026-02-28", "2025-10-31 2026-03-01")]
    [InlineData(Night, "2025-06-02T22:00 2025-06-02T23:59 2025-06-02T00:30 2025-06-02T02:59", "2025-06-02T03:00 2025-06-02T21:59")]
    [InlineData(Weekend, "2025-06-06 2025-06-07 2025-06-08", "2025-06-05 2025-06-09")]
    [InlineData(AroundSunday, "2025-06-08 2025-06-09 2025-06-10", "2025-06-07 2025-06-11")]
    [InlineData(PayDays, "2025-03-31 2025-04-01 2025-04-05", "2025-04-06 2025-04-24")]
    [InlineData(Holidays, "2025-12-25 2026-01-03", "2026-01-10 2025-12-19")]
    [InlineData(Christmas, "2024-12-25 2025-12-25", "2024-12-24 2024-12-26")]
    [InlineData(DecemberNights, "2025-12-03T23:00", "2025-12-03T12:00 2025-06-03T23:00")]
    public void A_window_is_open_when_one_of_its_groups_holds(string groups, string open, string closed)
    {
        var window = Window(groups);
        Assert.All(open.Split(' '), d => Assert.True(window.TimeInRange(Date(d)), d));
        // Some cases name no closed date; dropping empty entries keeps an empty text from being
        // parsed as one.
        Assert.All(closed.Split(' ', StringSplitOptions.RemoveEmptyEntries), d => Assert.False(window.TimeInRange(Date(d)), d));
    }

    [Fact]
    public void A_cycle_of_days_counts_from_the_first_of_all()
    {
        // Two days of waiting and one of showing make a cycle of three, so days 2 and 5 are open,
        // counted from DateTime.MinValue. The five added hours show that the time of day has no
        // influence.
        var lapse = new NDaysEventLapse { waitDays = 2, showDays = 1 };
        for (var day = 0; day < 7; day++) Assert.Equal(day % 3 == 2, lapse.TimeInRange(DateTime.MinValue.AddDays(day).AddHours(5)));
    }

    /// <summary>
    /// The result is a moment, not a span. It keeps the time of day plus one hour, 15:00 giving
    /// 16:00, but a search begun at 23:00 returns its own start. With several groups the earliest
    /// opening wins, and a group that can never hold, such as 31 February, must not stop the search
    /// from reaching the next one.
    /// </summary>
    [Theory]
    [InlineData("""{"lapseFlags":"WeekDay","internalWeekDay":{"lapse":[5]}}""", "2025-06-04T15:00", "2025-06-07T16:00")]
    [InlineData("""{"lapseFlags":"WeekDay","internalWeekDay":{"lapse":[5]}}""", "2025-06-04T23:00", "2025-06-04T23:00")]
    [InlineData(December, "2025-06-04T15:00", "2025-12-01T16:00")]
    [InlineData(Christmas, "2025-06-04T15:00", "2025-12-25T16:00")]
    [InlineData(Christmas + "," + Sundays, "2025-12-26T15:00", "2025-12-28T16:00")]
    [InlineData("""{"lapseFlags":"Month, MonthDay","internalMonth":{"lapse":[5]},"internalMonthDay":{"lapse":[3]}}""", "2025-06-04T15:00", "2026-06-03T16:00")]
    [InlineData("""{"lapseFlags":"Month, MonthDay","internalMonth":{"lapse":[1]},"internalMonthDay":{"lapse":[31]}},""" + December, "2025-06-04T15:00", "2025-12-01T16:00")]
    public void The_next_opening_is_found(string groups, string from, string next) =>
        Assert.Equal(Date(next), Window(groups).TimeRemaining(Date(from)));

    [Fact]
    public void Ends_are_found_on_days_that_the_month_of_the_window_lacks()
    {
        // Today's day, the 31st, does not exist in February, so it has to be cut down to the 28th
        // and must not throw or spill into March.
        Host.LocalNow = new DateTime(2025, 1, 31, 12, 0, 0);
        var february = Window("""{"lapseFlags":"Month","internalMonth":{"lapse":[1]}}""");
        Assert.Equal(new DateTime(2025, 2, 28), february.GetStartDate());
        Assert.Equal(new DateTime(2025, 2, 28, 23, 59, 59), february.FindNearestEndDate());
    }

    [Fact]
    public void A_span_of_time_reads_back_to_the_tick()
    {
        // The 67 extra ticks and the greatest possible date would both be lost in a text that
        // keeps whole seconds only. Unreadable text gives a range starting at DateTime.MinValue
        // and no exception.
        var range = new NDateRange(new DateTime(2025, 1, 2, 3, 4, 5).AddTicks(67), DateTime.MaxValue);
        var read = NDateRange.FromString(range.ToString());
        Assert.Equal((range.startDate, range.endDate), (read.startDate, read.endDate));
        Assert.Equal(DateTime.MinValue, NDateRange.FromString("garbage").startDate);
    }
}
