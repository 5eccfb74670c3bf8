using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A moment of the device's clock, kept among the preferences as whole Unix seconds.</summary>
internal static class UnixStamp
{
    private static long Now => (long)(Device.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static void Write(string key) => Preferences.SetText(key, Now.ToString(CultureInfo.InvariantCulture));

    /// <summary>Seconds since then; null for a stamp that is missing, unreadable or in the future.</summary>
    public static long? AgeOf(string key) =>
        long.TryParse(Preferences.GetText(key), NumberStyles.None, CultureInfo.InvariantCulture, out var stamp) && stamp <= Now ? Now - stamp : null;
}
