using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The online backend's client. It starts the services once the start's questions are answered: for a child not at all in that run, for
/// somebody who has opted out when that is undone.
/// </summary>
public partial class FirebaseManager : LastingSingleton<FirebaseManager>
{
    private const float Poll = 0.1f;

    private static IOnlineBackend? backend;

    /// <summary>Taken from the settings at the start.</summary>
    public bool usesRemoteConfig, usesMessaging, usesAnalytics = true, usesDatabase;
    public string topic = "TestTopic";

    private readonly FirebaseAnalyticsManager firebaseAnalyticsManager = new();

    public static IOnlineBackend Backend
    {
        get => backend ??= LocalBackend.Instance;
        internal set => backend = value;
    }

    public DependencyStatus dependencyStatus { get; private set; }

    /// <summary>Whether the backend is about to start. One that could not, or had no leave to, is not tried again in this run.</summary>
    internal bool IsStarting { get; private set; } = true;

    public AuthProvidersManager AuthProvidersManager { get; } = new();
    public FirebaseErrorHandler FirebaseErrorHandler { get; } = new();

    private static bool AreQuestionsAnswered => CCPA.IsAgeKnown && ConsentForm.Status != ConsentStatus.Required;

    public static bool IsEnabled() => !CCPA.isMinor();

    protected override void OnStart()
    {
        sysDeviceId = Device.Id;
        analyticsSesionInfo = EngineAnalytics.UserId;
        startingAppTime = Device.LocalNow;
        StartRoutine(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        while (!AreQuestionsAnswered) yield return Wait.RealSeconds(Poll);
        var settings = ServiceSettings.Current;
        (usesRemoteConfig, usesMessaging, usesAnalytics, usesDatabase) = (settings.usesRemoteConfig, settings.usesMessaging, settings.usesAnalytics, settings.usesDatabase);
        topic = settings.topic;
        FirebaseAnalyticsManager.SendEngineAnalytics("AppStart");
        InitFirebase();
        TenjinManager.ConnectIfWanted();
        if (CCPA.isMinor())
        {
            if (CCPA.IsOfAge) CCPA.Changed += StartIfOptedIn;
            yield break;
        }
        StartCloud();
        while (ZTGameManager.Instance?.mainHudController.OrNone()?.transition is not { IsTransitioning: false } || Scenes.Find<SplashProgress>() is not null)
            yield return Wait.RealSeconds(Poll);
        AppStartEvent();
    }

    private void StartIfOptedIn()
    {
        if (CCPA.isMinor()) return;
        CCPA.Changed -= StartIfOptedIn;
        InitFirebase();
        StartCloud();
    }

    private void StartCloud()
    {
        Object.Add(new PlayGamesManager());
        Object.Add(new PlayGamesSetup());
        // It has switched itself off if it was asked for while the gate was shut.
        CloudManager.Instance.Object.Active = true;
    }

    public void InitFirebase()
    {
        IsStarting = !CCPA.isMinor();
        if (!IsStarting)
        {
            // What happened before the age was known.
            FIFOEvents.Clear();
            FIFOProperties.Clear();
            return;
        }
        Backend.CheckDependencies(status =>
        {
            dependencyStatus = status;
            if (status == DependencyStatus.Available) StartServices();
            else Log.Error("Could not resolve all Firebase dependencies: " + status);
            IsStarting = false;
        });
    }

    private void StartServices()
    {
        if (usesRemoteConfig) InitializeRemoteConfig();
        if (usesMessaging) InitializeMessaging();
        if (usesAnalytics) firebaseAnalyticsManager.InitializeAnalytics(ref analyticsInitialized, sysDeviceId, analyticsSesionInfo);
        if (usesDatabase) InitializeDatabase();
        InitializeAuth();
        Log.Info("its ok: " + analyticsInitialized);
    }

    protected override void OnDestroy()
    {
        if (firebaseAuth is null || dependencyStatus != DependencyStatus.Available) return;
        firebaseAuth.StateChanged -= AuthStateChanged;
        firebaseAuth = null;
        Backend.Messaging.MessageReceived -= OnMessageReceived;
        if (usesDatabase) Backend.Database.StopListening(RecordPath);
    }
}
