using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The online backend's client. No backend is connected yet: events wait in their queue and nothing leaves the machine.
/// </summary>
public class FirebaseManager : Singleton<FirebaseManager>
{
    private const int LongestQueue = 500;

    private static readonly Queue<(string Name, List<KeyValuePair<string, object>> Parameters)> waiting = new();

    public static bool analyticsInitialized { get; private set; }

    public static void SendEvents(string eventName, params IEnumerable<KeyValuePair<string, object>> parameters)
    {
        if (CCPA.isMinor()) return;
        List<KeyValuePair<string, object>> all =
        [
            new("timeStamp", Device.LocalNow.ToString("G", SaveCulture.Instance)),
            new("Level", SaveManager.GetPersistentVariable("System", "Level", 0)),
            new("userID", ""),
            .. parameters,
        ];
        waiting.Enqueue((eventName, all));
        if (waiting.Count > LongestQueue) waiting.Dequeue();
        Log.Info("Event waits for the backend: " + eventName);
    }
}
