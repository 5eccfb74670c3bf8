/*
 * Builds a record for each title of the current title table, and finds one by its enum value or by
 * the running product's name. AppsData makes a new list at each read, so changes to a returned
 * list are lost.
 */
namespace Encore.Game;

public enum MakerApp { NoodleKnights = 0, PuddlePost = 10, MothLantern = 20, TinyTramTown = 30 }

public sealed record InstalledAppData(string iosBundleId, string androidBundleId, MakerApp appEnumName)
{
    public string AndroidString => androidBundleId;

    public string iOSString => appEnumName.ToString();
}

/// <summary>The store identifiers of the maker's other titles.</summary>
public static class InstalledApps
{
    public static List<InstalledAppData> AppsData => TitleTable.Current.titles.ConvertAll(static title => new InstalledAppData(title.package, title.package, title.app));

    public static InstalledAppData? GetAppData(MakerApp value) => AppsData.Find(row => row.appEnumName == value);

    /// <summary>
    /// Empty for a value that the table lacks.
    /// </summary>
    public static string GetAppBundle(MakerApp value) => GetAppData(value)?.iOSString ?? "";

    /// <summary>
    /// Blanks and case do not count: a product called "Moth Lantern" finds MothLantern. Null if no
    /// title matches.
    /// </summary>
    public static InstalledAppData? GetCurrentAppData() =>
        AppsData.Find(static row => row.iOSString.Equals(AppInfo.ProductName.Replace(" ", "", StringComparison.Ordinal), StringComparison.OrdinalIgnoreCase));
}
