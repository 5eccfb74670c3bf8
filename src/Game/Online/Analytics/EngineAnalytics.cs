using Encore.Engine;

namespace Encore.Game;

/// <summary>The engine's own analytics beside the backend's: events by name, into the same file.</summary>
public static class EngineAnalytics
{
    private const string Source = "engine";

    public static bool Enabled { get; set; } = true;

    /// <summary>Whether an event says how large the window is.</summary>
    public static bool DeviceStatsEnabled { get; set; } = true;

    /// <summary>Whether an event says how long its frame took.</summary>
    public static bool PerformanceReportingEnabled { get; set; } = true;

    /// <summary>While set, no event says who the player is.</summary>
    public static bool LimitUserTracking { get; set; }

    public static string UserId => LimitUserTracking ? "" : Device.Id;

    public static void CustomEvent(string name, IEnumerable<KeyValuePair<string, object>>? data = null)
    {
        if (!Enabled) return;
        List<KeyValuePair<string, object>> all = [new("user", UserId), .. data ?? []];
        if (DeviceStatsEnabled) all.AddRange(new("windowWidth", (int)Device.ScreenWidth), new("windowHeight", (int)Device.ScreenHeight));
        if (PerformanceReportingEnabled) all.Add(new("frameSeconds", Time.RealDelta));
        AnalyticsFile.Write(Source, "event", name, all);
    }
}
