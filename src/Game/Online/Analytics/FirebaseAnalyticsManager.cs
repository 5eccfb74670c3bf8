/*
 * Switches the backend's analytics on for a user whom CloudUtils counts as adult, and empties the
 * two queues that FirebaseManager fills until then. InitializeAnalytics sets the user properties,
 * raises the caller's flag and only then sends what has waited. The engine events take another
 * path, through EngineAnalytics, and do not depend on that start.
 */
using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts the backend's analytics and hands over what has waited for that.</summary>
public sealed class FirebaseAnalyticsManager
{
    private static IAnalyticsService Service => FirebaseManager.Backend.Analytics;

    /// <summary>Neither of the two ids is told: events stay without a user.</summary>
    public void InitializeAnalytics(ref bool analyticsInitialized, string sysDeviceId, string analyticsSesionInfo)
    {
        // Leaving here keeps the caller's flag as it was, and what waits stays in the queues.
        if (!CloudUtils.IsUserAdult()) return;
        Service.CollectionEnabled = true;
        Service.SetUserProperty("sign_up_method", "Google");
        Service.UserId = FirebaseManager.UserID;
        Service.SetUserProperty("userTimeZone", TimeZoneInfo.Local.BaseUtcOffset.ToString("c", CultureInfo.InvariantCulture));
        Service.SetUserProperty("Language", LanguageDetect.GetISODevice());
        Service.SessionTimeout = TimeSpan.FromMinutes(30);
        analyticsInitialized = true;
        Log.Info("Analytics have started");
        if (SaveManager.GetPersistentVariableBase(FirebaseManager.Instance.FinishedTuto) is { } finished && !finished.GetValue<bool>())
        {
            // Removing a handler that is not there does nothing, so a second initialization does
            // not make FTUE report twice.
            finished.ChangeVariableEvent -= FirebaseManager.FTUE;
            finished.ChangeVariableEvent += FirebaseManager.FTUE;
        }
        FirebaseManager.SendEvents("OnOpenApp");
        SendPendingEvents();
        SendPendingUserProperties();
    }

    /// <summary>
    /// Oldest first. Each event keeps the timeStamp, Level and userID it got when it was queued,
    /// not those of the moment of sending.
    /// </summary>
    public static void SendPendingEvents()
    {
        while (FirebaseManager.FIFOEvents.TryDequeue(out var waiting)) Service.LogEvent(waiting.Name, waiting.Parameters);
    }

    /// <summary>
    /// In the order of queueing, so of two values for one property the later is set last.
    /// </summary>
    public static void SendPendingUserProperties()
    {
        while (FirebaseManager.FIFOProperties.TryDequeue(out var waiting)) Service.SetUserProperty(waiting.Name, waiting.Value);
    }

    public static void SendEngineAnalytics(string name) => SendEngineAnalytics(name, []);

    public static void SendEngineAnalytics(string name, Vector3 place) => SendEngineAnalytics(name, new Dictionary<string, object> { ["x"] = place.X, ["y"] = place.Y, ["z"] = place.Z });

    public static void SendEngineAnalytics(string name, Dictionary<string, object> data)
    {
        if (CloudUtils.IsUserAdult()) EngineAnalytics.CustomEvent(name, data);
    }
}
