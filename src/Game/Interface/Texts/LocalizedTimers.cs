namespace Encore.Game;

/// <summary>Remaining times in the player's language, such as "1d 12h".</summary>
public static class LocalizedTimers
{
    /// <summary>Up to so many seconds are shown as seconds alone, whole minutes apart.</summary>
    private const double SecondsAlone = 101;

    /// <param name="spanLeft">What remains; nothing and less give "".</param>
    /// <param name="format">Key of a text with a number format, or "" for the usual ones.</param>
    public static string GetRemainingTimeForSpan(TimeSpan spanLeft, string format = "")
    {
        if (spanLeft.TotalSeconds <= 0) return "";
        var own = format.Length > 0 ? Localization.Get(format) : null;
        string Number(double value, string usual = "0") => value.ToString(own ?? usual, SaveCulture.Instance);

        var prefix = Localization.Get("General_TimerPrefix");
        if (spanLeft.Days >= 1)
            return prefix + Number(spanLeft.Days) + Localization.Get("General_ShortDays") + Localization.Get("General_SeparatorJapan")
                + Number(spanLeft.Hours) + Localization.Get("General_ShortHours") + Localization.Get("General_SeparatorBlank");
        if (spanLeft.Hours >= 1)
            return prefix + Number(spanLeft.Hours) + Localization.Get("General_ShortHours") + Localization.Get("General_Separator")
                + Number(spanLeft.Minutes, "00") + Localization.Get("General_ShortMinutes");
        if (spanLeft.Minutes >= 1 && spanLeft.Seconds == 0)
            return prefix + Number(spanLeft.Minutes) + Localization.Get("General_ShortMinutes");
        if (spanLeft.Minutes >= 1 && spanLeft.TotalSeconds >= SecondsAlone)
            return prefix + Number(spanLeft.Minutes) + Localization.Get("General_ShortMinutes") + Localization.Get("General_Separator")
                + Number(spanLeft.Seconds, "00") + Localization.Get("General_ShortSeconds");
        return prefix + Number(spanLeft.TotalSeconds) + Localization.Get("General_ShortSeconds");
    }
}
