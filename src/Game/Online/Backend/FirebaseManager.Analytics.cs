/*
 * Builds the game's events and gives them to the backend's analytics, or queues them until
 * analyticsInitialized is set and FirebaseAnalyticsManager empties the queues. SendEvents and
 * SetUserProperty take that way, while LogDirectly goes past it. The rest reports how far the
 * player has come in the lessons, and stores the time that AppStartEvent later subtracts. Nothing
 * is sent or queued here unless CloudUtils counts the user as adult.
 */
using System.Globalization;
using Encore.Engine;
using Parameter = System.Collections.Generic.KeyValuePair<string, object>;

namespace Encore.Game;

// Where every analytics event of the game ends, and the client's own.
public partial class FirebaseManager
{
    public const int LongestQueue = 500;

    private const string LastProgressKey = "ApplicationQuitPause";

    /// <summary>What waits for the start of the analytics; the newest stay.</summary>
    internal static readonly Queue<(string Name, List<Parameter> Parameters)> FIFOEvents = new();
    internal static readonly Queue<(string Name, string Value)> FIFOProperties = new();

    public static string UserID = "";

    private static bool analyticsInitialized;
    private static string sysDeviceId = "", analyticsSesionInfo = "";

    private DateTime startingAppTime;

    public static bool AnalyticsInitialized => analyticsInitialized;

    /// <summary>The saved switch that says whether the lessons are over.</summary>
    public Guid FinishedTuto { get; } = new TutorialBlock.State(TutorialBlockStateType.Finished, (int)TutorialKeys.End).Guid;

    /// <summary>
    /// The common parameters come first, then the caller's; null counts as none. They are fixed at
    /// the call, so an event that waits in the queue still tells the time and level at which it
    /// happened.
    /// </summary>
    public static void SendEvents(string eventName, params IEnumerable<Parameter>? parameters)
    {
        if (!CloudUtils.IsUserAdult()) return;
        List<Parameter> all =
        [
            new("timeStamp", ValueText.Write(Device.LocalNow)),
            new("Level", Numbers.Plain(SaveManager.GetPersistentVariable("System", "Level", 0))),
            new("userID", UserID),
            .. parameters ?? [],
        ];
        if (analyticsInitialized)
        {
            Backend.Analytics.LogEvent(eventName, all);
            Log.Info($"Analytic: {eventName} Data: {GeneralJson.Write(all.ConvertAll(static p => string.Create(SaveCulture.Instance, $"{p.Key}={p.Value}")))}");
            return;
        }
        Enqueue(FIFOEvents, (eventName, all));
        Log.Info("analyticsInitialized = false");
    }

    public static void SetUserProperty(string property, string value)
    {
        if (!CloudUtils.IsUserAdult()) return;
        if (analyticsInitialized) Backend.Analytics.SetUserProperty(property, value);
        else Enqueue(FIFOProperties, (property, value));
    }

    /// <summary>These three pass the queue and carry no common parameters.</summary>
    public void SendEvent(string eventName, string parameter, float value) => LogDirectly(eventName, new Parameter(parameter, (double)value));

    public void EventLogin() => LogDirectly("login");

    public void GroupJoin(string group) => LogDirectly("join_group", new Parameter("group_id", group));

    public static void FTUE() => ReportLessons(complete: true);

    public void AppStartEvent()
    {
        var now = Device.LocalNow;
        // Without a stored time, now stands in for it, so time_since_last_session comes out at
        // about zero. A stored text that is no date means no appStart event at all.
        if (!DateTime.TryParse(Preferences.GetText(LastProgressKey, ValueText.Write(now)), SaveCulture.Instance, DateTimeStyles.None, out var last)) return;
        SendEvents("appStart", new("loadingTime", (now - startingAppTime).TotalSeconds), new("time_since_last_session", (now - last).TotalSeconds));
    }

    protected override void OnFocus(bool focused)
    {
        // Losing the focus is treated like quitting, since a phone may end an app in the
        // background without any further call.
        if (focused) SendEvents("OnFocusApp");
        else OnQuit();
    }

    protected override void OnQuit()
    {
        // A switch that was never saved reads as false, so the lessons then count as unfinished
        // and are reported.
        if (!SaveManager.GetPersistentVariable(FinishedTuto, false)) ReportLessons(complete: false);
    }

    private static void ReportLessons(bool complete)
    {
        // Before the first finished block there is no step to report, and the stored time stays as
        // it was.
        if (TutorialManager.LastFinishedBlock is not { } last) return;
        Preferences.SetText(LastProgressKey, ValueText.Write(Device.LocalNow));
        Preferences.SetText("tutorialTracking", "true");
        SendEvents("FTUE", new("complete", complete ? "true" : "false"), new("stepTutorial", last.order));
    }

    /// <summary>
    /// Does not look at analyticsInitialized: an event sent before the start is handed to the
    /// backend at once and is not kept for later.
    /// </summary>
    private static void LogDirectly(string eventName, params IEnumerable<Parameter> parameters)
    {
        if (CloudUtils.IsUserAdult()) Backend.Analytics.LogEvent(eventName, parameters);
    }

    private static void Enqueue<T>(Queue<T> queue, T item)
    {
        queue.Enqueue(item);
        // Checked after adding: the 501st item pushes out the oldest, which leaves 500.
        if (queue.Count > LongestQueue) queue.Dequeue();
    }
}
