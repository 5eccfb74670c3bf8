using Encore.Engine;

namespace Encore.Game;

/// <summary>Counts the advertisements that this device has shown, for attribution.</summary>
public static class SKANValueUpdater
{
    private const string Key = "AdsWatched";

    public static void AdWatched() => Preferences.SetInt(Key, Preferences.GetInt(Key) + 1);
}
