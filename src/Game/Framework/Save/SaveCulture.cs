using System.Globalization;

namespace Encore.Game;

/// <summary>How saved numbers and dates are written, whatever the machine's own language.</summary>
public static class SaveCulture
{
    public static readonly CultureInfo Instance = Make();

    /// <summary>Makes it this thread's culture: default number and date texts all over the game rely on it.</summary>
    public static void Install() => CultureInfo.CurrentCulture = Instance;

    private static CultureInfo Make()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.DateTimeFormat.ShortDatePattern = "yyyy-MM-dd";
        culture.DateTimeFormat.LongTimePattern = "HH:mm:ss.fffffff";
        culture.DateTimeFormat.FullDateTimePattern = "yyyy-MM-ddTHH:mm:ss.fffffff";
        return CultureInfo.ReadOnly(culture);
    }
}
