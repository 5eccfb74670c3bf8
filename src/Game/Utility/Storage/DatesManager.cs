using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Dates that outlive the run, by name. A name is a key of the preferences and must not be in use there for anything else.
/// </summary>
public static class DatesManager
{
    private const string IndexKey = "SavedDateKey_";

    private static Dictionary<string, DateTime>? dates;

    /// <summary>The earliest possible date stands for "never".</summary>
    public static DateTime GetDate(string key) => Loaded().GetValueOrDefault(key, DateTime.MinValue);

    public static void UpdateDate(string key, DateTime date)
    {
        Loaded()[key] = date;
        SaveData();
    }

    public static void LoadData()
    {
        var found = dates = [];
        for (var n = 0; Preferences.Has(IndexKeyOf(n)); n++)
        {
            var key = Preferences.GetText(IndexKeyOf(n));
            if (found.ContainsKey(key) || !Preferences.Has(key)) continue;
            if (DateTime.TryParse(Preferences.GetText(key), SaveCulture.Instance, DateTimeStyles.AssumeLocal, out var date)) found.Add(key, date);
            else Log.Warning($"The date \"{key}\" cannot be read.");
        }
    }

    public static void SaveData()
    {
        var n = 0;
        foreach (var (key, date) in Loaded())
        {
            Preferences.SetText(IndexKeyOf(n++), key);
            Preferences.SetText(key, date.ToString(SaveCulture.Instance));
        }
    }

    private static Dictionary<string, DateTime> Loaded()
    {
        if (dates is null) LoadData();
        return dates!;
    }

    private static string IndexKeyOf(int n) => string.Create(CultureInfo.InvariantCulture, $"{IndexKey}{n}");
}
