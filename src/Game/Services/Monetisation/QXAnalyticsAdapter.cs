namespace Encore.Game;

/// <summary>Hands analytics events to the online backend, behind the privacy gate.</summary>
public static class QXAnalyticsAdapter
{
    public static void SendEvent(string eventName) => SendEvent(eventName, []);

    public static void SendEvent(string eventName, Dictionary<string, object> data)
    {
        if (!CCPA.isMinor()) FirebaseManager.SendEvents(eventName, data);
    }
}
