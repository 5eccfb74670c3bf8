/*
 * Writes events and user properties to the analytics file while collection is on, and marks a new
 * session after a long silence.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The backend's analytics as lines of the <see cref="AnalyticsFile"/>.</summary>
internal sealed class LocalAnalytics : IAnalyticsService
{
    private const string Source = "backend";

    private DateTime lastEvent;

    public bool CollectionEnabled { get; set; }

    public string UserId
    {
        get;
        // The id is kept even while collection is off; only its line is dropped.
        set => SetUserProperty("user_id", field = value);
    } = "";

    public TimeSpan SessionTimeout { get; set; } = TimeSpan.FromMinutes(30);

    public void SetUserProperty(string name, string value)
    {
        if (CollectionEnabled) AnalyticsFile.Write(Source, "property", name, [new("value", value)]);
    }

    public void LogEvent(string name, params IEnumerable<KeyValuePair<string, object>> parameters)
    {
        if (!CollectionEnabled) return;
        var now = Device.UtcNow;
        // Silence counts, not length: with 30 minutes, events at 0, 20 and 45 share a session, and
        // one at 76 opens another.
        if (now - lastEvent > SessionTimeout) AnalyticsFile.Write(Source, "session", DateText.Write(now));
        lastEvent = now;
        AnalyticsFile.Write(Source, "event", name, parameters);
    }
}
