/*
 * Passes the game's events to QXAnalyticsAdapter, whose check of the player still applies.
 */
namespace Encore.Game;

/// <summary>The game's own analytics call.</summary>
public static class ZTAnalytics
{
    public static void Send(string name) => Send(name, []);

    public static void Send(string name, Dictionary<string, object>? parameters)
    {
        // An empty name or null parameters drop the event silently.
        if (name.Length > 0 && parameters is not null) QXAnalyticsAdapter.SendEvent(name, parameters);
    }
}
