using Encore.Engine;

namespace Encore.Game;

public static class AnalyticsHelper
{
    /// <summary>Counts an event without parameters, unless the engine's analytics are off.</summary>
    public static void CustomEvent(string customEventName)
    {
        if (!EngineAnalytics.Enabled) return;
        EngineAnalytics.CustomEvent(customEventName);
        Log.Info($"{customEventName} - Ok");
    }
}
