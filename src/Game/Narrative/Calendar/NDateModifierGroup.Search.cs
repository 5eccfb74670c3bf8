namespace Encore.Game;

// When a group opens and closes.
public partial class NDateModifierGroup
{
    /// <summary>The months that can come into question, in the order in which they come from the current one on.</summary>
    public List<int> GetFullMonthLapse(int currentMonth)
    {
        var allowed = Has(NDateLapseFlags.Month) ? internalMonth.GetFullLapse()
            : Has(NDateLapseFlags.Date) ? internalDate.GetFullMonthLapse()
            : null;
        return [.. Enumerable.Range(0, 12).Select(i => (currentMonth - 1 + i) % 12 + 1).Where(m => allowed?.Contains(m) ?? true)];
    }

    public List<int> GetFullHourLapse(int currentHour) =>
        Has(NDateLapseFlags.Hour) ? internalHour.GetFullLapse() : [.. Enumerable.Range(0, 24).Select(i => (currentHour + i) % 24)];

    public List<int> GetFullDayLapse(int month, int year)
    {
        var days = DateTime.DaysInMonth(year, month);
        if (Has(NDateLapseFlags.MonthDay)) return internalMonthDay.GetFullLapse().FindAll(d => d <= days);
        return Has(NDateLapseFlags.Date) ? internalDate.GetFullDayLapse(month, days) : [.. Enumerable.Range(1, days)];
    }

    public int FindFirstUpcomingDay(int currentDateDay, int year, int month) =>
        Has(NDateLapseFlags.MonthDay) ? internalMonthDay.GetFirstUpcomingDay(year, month) : currentDateDay;

    public int FindLastUpcomingDay(int currentDateDay, int year, int month) =>
        Has(NDateLapseFlags.MonthDay) ? internalMonthDay.GetLastUpcomingDay(year, month) : currentDateDay;

    /// <summary>
    /// Finds the next day on which the group opens, at an hour later than the one asked from: the day itself counts only when it is
    /// asked from midnight.
    /// </summary>
    public bool FindMostNearestDateTo(DateTime date, out DateTime nearestDate)
    {
        var months = GetFullMonthLapse(date.Month);
        var hours = GetFullHourLapse(date.Hour);
        var weekDays = GetWeekdays();
        foreach (var month in months)
        {
            var year = month < date.Month ? date.Year + 1 : date.Year;
            var days = GetFullDayLapse(month, year);
            // A single day of a single month that has passed comes again next year.
            if (months.Count == 1 && days.Count == 1 && month == date.Month && days[0] < date.Day) year++;
            foreach (var day in days)
            {
                if (day < 1 || day > DateTime.DaysInMonth(year, month)) continue;
                var candidate = new DateTime(year, month, day);
                // The list of days runs to the end of the month in which a span begins, even if it ends there too.
                if (candidate < date || !Holds(internalDate, candidate)) continue;
                if (Has(NDateLapseFlags.WeekDay) && !weekDays.Contains(NWeekDayLapse.WeekDayOf(candidate))) continue;
                var later = hours.FindIndex(h => h > date.Hour);
                if (later < 0) continue;
                nearestDate = candidate.AddHours(hours[later]);
                return true;
            }
        }
        nearestDate = DateTime.MinValue;
        return false;
    }

    /// <summary>The end of the group's window that comes next, to the second.</summary>
    public DateTime FindLastUpcomingDate()
    {
        var now = NTimeManager.CurrentTime;
        var month = Has(NDateLapseFlags.Month) ? internalMonth.GetLastUpcomingMonth() : now.Month;
        var day = FindLastUpcomingDay(now.Day, now.Year, ValidMonth(month));
        var hour = Has(NDateLapseFlags.Hour) ? internalHour.GetLastUpcomingHour() : 23;
        if (Has(NDateLapseFlags.Date)) (month, day) = internalDate.GetLastUpcomingDate();
        var end = At(now.Year, month, day, hour).Add(new TimeSpan(0, 59, 59));
        return end < now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond)) ? end.AddYears(1) : end;
    }

    /// <summary>The beginning of the group's window in the present year.</summary>
    public DateTime FindStartDate()
    {
        var now = NTimeManager.CurrentTime;
        var month = Has(NDateLapseFlags.Month) ? internalMonth.GetFirstUpcomingMonth() : now.Month;
        var day = FindFirstUpcomingDay(now.Day, now.Year, ValidMonth(month));
        var hour = Has(NDateLapseFlags.Hour) ? internalHour.GetFirstUpcomingHour() : 0;
        if (Has(NDateLapseFlags.Date)) (month, day) = internalDate.GetFirstUpcomingDate();
        return At(now.Year, month, day, hour);
    }

    public List<WeekDay> GetWeekdays() => Has(NDateLapseFlags.WeekDay) ? internalWeekDay.GetFullLapse() : [];

    public TimeSpan GetTimeRemainingFromDate(DateTime date) => TimeSpan.Zero;

    /// <summary>Today's day may be none of the window's month: the 31st is taken back to its last one.</summary>
    private static DateTime At(int year, int month, int day, int hour)
    {
        month = ValidMonth(month);
        return new DateTime(year, month, Math.Clamp(day, 1, DateTime.DaysInMonth(year, month)), Math.Clamp(hour, 0, 23), 0, 0);
    }

    private static int ValidMonth(int month) => Math.Clamp(month, 1, 12);
}
