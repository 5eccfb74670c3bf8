using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps dates by their names.</summary>
public static class DateEvents
{
    private const string NameKey = "SavedTime_Key_";

    public static readonly Dictionary<string, DateTime> dates = [];
    public static bool DataLoaded;

    /// <summary>A name that has no date answers the first date there is.</summary>
    public static DateTime GetDate(string name)
    {
        Load();
        return dates.GetValueOrDefault(name);
    }

    public static void UpdateDatePair(string name, DateTime date)
    {
        Load();
        dates[name] = date;
        SaveDates();
    }

    /// <summary>Adds a date, unless the name has one.</summary>
    public static void AddDatePair(string name, string text) => dates.TryAdd(name, StringToDate(text));

    public static void LoadDateData()
    {
        dates.Clear();
        for (var i = 0; Preferences.GetText(KeyOf(i)) is { Length: > 0 } name; i++)
            if (Preferences.GetText(name) is { Length: > 0 } date) AddDatePair(name, date);
        DataLoaded = true;
    }

    public static void SaveDates()
    {
        var i = 0;
        foreach (var (name, date) in dates)
        {
            Preferences.SetText(KeyOf(i++), name);
            Preferences.SetText(name, DateToString(date));
        }
        // Names beyond the last one would be read again.
        for (; Preferences.GetText(KeyOf(i)) is { Length: > 0 }; i++) Preferences.Delete(KeyOf(i));
    }

    public static string DateToString(DateTime date) => date.ToString(SaveCulture.Instance);

    /// <summary>A text that is no date is long past.</summary>
    public static DateTime StringToDate(string text) =>
        DateTime.TryParse(text, SaveCulture.Instance, DateTimeStyles.AssumeLocal, out var date) ? date : DateTime.MinValue;

    private static void Load()
    {
        if (!DataLoaded) LoadDateData();
    }

    private static string KeyOf(int index) => string.Create(CultureInfo.InvariantCulture, $"{NameKey}{index}");
}
