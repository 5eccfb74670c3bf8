using Encore.Engine;

namespace Encore.Game;

public enum eDayPeriods
{
    none = 0,
    Sunrrise = 1,
    Day = 2,
    Night = 3,
}

/// <summary>How one period of the day is shown, and how many hour blocks it owns.</summary>
public class TimeManagementUI
{
    public Color periodColor = Color.White;
    public Color textColor = Color.Black;
    public int blocksOnDay = 1;
    public eDayPeriods ownerPeriod;
}

public class TimeManagementUIDictionary : SerializableDictionary<eDayPeriods, TimeManagementUI>;

/// <summary>The day's division into hour blocks and periods.</summary>
public class TimeConfiguration : DataAsset
{
    private static readonly DateTime BlockOrigin = new(2000, 1, 1);

    /// <summary>Seconds in a minute of the day cycle.</summary>
    public int minuteDuration = 60;
    public int hourDurationInMinutes = 60;

    /// <summary>Hour blocks in a day.</summary>
    public int dayDuration = 24;
    public List<string> dayPeriodNames = ["Day", "Night"];

    /// <summary>The periods, in the order in which they own their blocks.</summary>
    public TimeManagementUIDictionary colorByPeriod = [];

    /// <summary>Length of an hour block in seconds.</summary>
    public int blockDuration => minuteDuration * hourDurationInMinutes;
    public int dayLenght => dayDuration;
    public List<string> DayPeriodNames => dayPeriodNames;

    public int GetBlocksPerPeriod(eDayPeriods period) =>
        colorByPeriod.GetValueOrDefault(period)?.blocksOnDay ?? 0;

    public eDayPeriods GetPeriobByBlockIndex(int index)
    {
        if (index < 0 || index > dayDuration) return eDayPeriods.none;
        var start = 0;
        foreach (var (period, display) in colorByPeriod)
        {
            start += Math.Max(display.blocksOnDay, 0);
            if (index < start) return period;
        }
        return eDayPeriods.none;
    }

    /// <summary>One entry for each hour block; blocks without a period are filled up in grey.</summary>
    public List<TimeManagementUI> GetArrangedTimeDay()
    {
        var day = new List<TimeManagementUI>();
        foreach (var (period, display) in colorByPeriod)
        {
            display.ownerPeriod = period;
            for (var i = 0; i < display.blocksOnDay; i++) day.Add(display);
        }
        while (day.Count < dayDuration) day.Add(new TimeManagementUI { textColor = new Color(0.5f, 0.5f, 0.5f) });
        return day;
    }

    /// <summary>The hour block of a date; dates before 2000 give negative blocks.</summary>
    public int GetCurrentTimePeriod(DateTime referenceTime)
    {
        var hours = (int)((referenceTime - BlockOrigin).TotalMinutes / hourDurationInMinutes);
        return dayDuration == 0 ? hours : hours % dayDuration;
    }
}
