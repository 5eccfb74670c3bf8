/*
 * Writes connections and ad impressions to the analytics file, and starts AttributionService on
 * the way. ConnectIfWanted starts the routine FirstConnect, which connects, subscribes to the
 * impressions, starts the second service and then sets started. From then on each return from a
 * pause connects again. What is told passes through Tell, which drops it while isOptedIn is false.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Connects the two attribution services as the player's privacy choices allow. The first one is lines in the analytics file too.</summary>
public sealed class TenjinManager : LastingSingleton<TenjinManager>
{
    private const string Source = "attribution-1";

    private bool isOptedIn;

    public static string tenjinSDKKey { get; private set; } = "";

    /// <summary>The first connection is complete.</summary>
    public static bool started { get; private set; }

    /// <summary>For when the start's questions are answered.</summary>
    public static void ConnectIfWanted()
    {
        // The pattern fails on a missing BasicSetupData as well as on an empty key; in both cases
        // no routine starts.
        if (BasicSetupData.Current is { androidTenjinSDKKey.Length: > 0 }) Instance.StartRoutine(Instance.FirstConnect(SplashScreenController.IsFirstStart, null));
    }

    /// <summary>
    /// Meant to run once: each run subscribes ReportImpression again, and an impression would then
    /// be written once per subscription.
    /// </summary>
    public IEnumerator<Wait> FirstConnect(bool firstTime, SceneObject? aTTPrePrompt)
    {
        yield return Wait.Seconds(0.1f);
        // An empty key is only logged. The routine goes on, and no event carries the key.
        if (tenjinSDKKey.Length == 0) Log.Info("Tenjin Key is null");
        Connect();
        yield return Wait.Seconds(1);
        // Without a mediation at this moment, some 1.1 seconds into the routine, nothing is
        // subscribed, and the routine does not try again.
        MonetisationStart.Mediation?.Impression += ReportImpression;
        yield return Wait.Seconds(0.3f);
        AttributionService.Start(tracks: !CCPA.isMinor());
        yield return Wait.NextFrame;
        isOptedIn = !CCPA.isMinor() && ConsentForm.Status != ConsentStatus.Required;
        started = true;
        yield return Wait.NextFrame;
    }

    protected override void OnStart()
    {
        if (BasicSetupData.Current is { } setup) tenjinSDKKey = setup.androidTenjinSDKKey;
        else Log.Warning("BasicSetupData must be created: there is no attribution key.");
    }

    protected override void OnPause(bool paused)
    {
        // Until started is set, a resume does not connect, so it cannot add a second connect event
        // while FirstConnect is still waiting.
        if (!paused && started) Connect();
    }

    private void Connect()
    {
        isOptedIn = !CCPA.isMinor();
        Tell("connect", [new("store", "googleplay")]);
    }

    private void ReportImpression(AdImpression? impression)
    {
        if (impression is not null) Tell("impression", new("placement", impression.Placement), new("revenue", impression.Revenue));
    }

    private void Tell(string name, params IEnumerable<KeyValuePair<string, object>> values)
    {
        if (isOptedIn) AnalyticsFile.Write(Source, "event", name, values);
    }
}

/// <summary>The place of a social network's tracking. It tracks nothing.</summary>
public sealed class FacebookTracking : Component
{
    public void InitCallback() => Log.Info("The social network has started");

    public void OnGameHidden(bool isGameShown) => Log.Info("The game is shown: " + isGameShown);
}
