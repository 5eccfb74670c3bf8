namespace Encore.Game;

/// <summary>Deadlines against the game clock, and a second form of remaining times without leading zeros.</summary>
public static class TimerUtils
{
    public static bool TimeHasPassed(DateTime targetTime) => TimeUtils.TimeHasPassed(targetTime);

    public static TimeSpan TimeUntil(DateTime targetTime) => TimeUtils.TimeUntil(targetTime);

    /// <summary>The share of an interval that has passed, in per cent.</summary>
    public static double GetPercentageRemainingTime(DateTime startDate, DateTime endDate) =>
        (NTimeManager.CurrentTime - startDate).TotalMilliseconds / (endDate - startDate).TotalMilliseconds * 100;

    /// <summary>As <see cref="LocalizedTimers"/>; below an hour, whole minutes have no text.</summary>
    public static string GetRaminingTimeForSpan(TimeSpan spanLeft, string format = "")
    {
        if (spanLeft.TotalSeconds < 0) return "";
        var number = format.Length > 0 ? Localization.Get(format) : "0";
        string Part(int value, string unit) => value.ToString(number, SaveCulture.Instance) + Localization.Get(unit);

        var prefix = Localization.Get("General_TimerPrefix");
        if (spanLeft.Days >= 1)
            return prefix + Part(spanLeft.Days, "General_ShortDays") + Localization.Get("General_SeparatorJapan")
                + Part(spanLeft.Hours, "General_ShortHours") + Localization.Get("General_SeparatorBlank");
        if (spanLeft.Hours >= 1)
            return prefix + Part(spanLeft.Hours, "General_ShortHours") + Localization.Get("General_Separator")
                + Part(spanLeft.Minutes, "General_ShortMinutes");
        if (spanLeft.Seconds >= 1)
            return prefix + Part(spanLeft.Minutes, "General_ShortMinutes") + Localization.Get("General_Separator")
                + Part(spanLeft.Seconds, "General_ShortSeconds");
        return "";
    }
}
