namespace Encore.Game;

public static class DisableAnalyticsOnStartup
{
    /// <summary>Runs once after the first scene has loaded: no event says who a minor is.</summary>
    public static void OnRuntimeMethodLoad()
    {
        if (CCPA.isMinor()) EngineAnalytics.LimitUserTracking = true;
    }
}
