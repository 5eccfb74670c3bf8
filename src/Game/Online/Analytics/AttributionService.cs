namespace Encore.Game;

/// <summary>The second attribution service. While it has no key it does nothing; with one, what it is told goes into the analytics file.</summary>
public static class AttributionService
{
    private const string Source = "attribution-2";

    public static bool IsTracking { get; private set; }

    /// <param name="tracks">False stops all tracking, true resumes it.</param>
    public static void Start(bool tracks)
    {
        IsTracking = tracks && ServiceSettings.Current.attributionKey.Length > 0;
        Send("start");
    }

    public static void Send(string name, params IEnumerable<KeyValuePair<string, object>> values)
    {
        if (IsTracking) AnalyticsFile.Write(Source, "event", name, values);
    }
}
