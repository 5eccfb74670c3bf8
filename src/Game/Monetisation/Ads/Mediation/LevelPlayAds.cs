using Encore.Engine;

namespace Encore.Game;

/// <summary>Wraps the mediation service: starts it, tells it who plays, and holds a manager for each format.</summary>
public class LevelPlayAds : Component
{
    private const string TestSuiteFlag = "is_test_suite";

    public static bool initialized;

    private static LevelPlayAds? current;

    private float timeout = 1;
    private string platformAppKey = "";
    private List<AdFormat> levelPlayAdFormats = [];

    public static event Action? OnLevelPlayInitialized;

    public required IAdMediation Service { get; init; }

    public bool Initialized => initialized;

    /// <summary>The managers exist from <see cref="Init"/> on.</summary>
    public LevelPlayRewardedVideoManager? LevelPlayRewardedVideoManager { get; private set; }
    public LevelPlayInterstitialManager? LevelPlayInterstitialManager { get; private set; }
    public LevelPlayBannerManager? LevelPlayBannerManager { get; private set; }

    public void Init(List<AdFormat> formats)
    {
        if (initialized || LevelPlayRewardedVideoManager is not null) return;
        current = this;
        platformAppKey = ZevraFramework.KeysFile.Ironsource_IOSNormal;
        levelPlayAdFormats = formats;
        Service.Start(platformAppKey, levelPlayAdFormats);
        Initialize();
    }

    public static void CreateSegment(int level) => current?.Service.SetSegment(new AdSegment(
        CCPA.isMinor() ? "minorUsers" : "adultUsers", level, Preferences.GetInt(CCPA.AgeKey, 99), Preferences.GetInt("PremiumUser") != 0));

    public static void OpenTestSuite()
    {
        if (!SaveManager.GetGlobalVar<bool>(TestSuiteFlag))
        {
            Log.Info("OpenTestSuite: Ironsource isn't in debug mode");
            Toast.Show("info", "@Commercial_NoDebug");
            LogRedeemedCheats();
        }
        else if (!initialized)
        {
            Log.Info("OpenTestSuite: Ironsource isn't initialized");
            Toast.Show("info", "@Commercial_NotStarted");
        }
        else
        {
            current?.Service.LaunchTestSuite();
        }
    }

    protected override void OnEnable()
    {
        Service.Started += OnStarted;
        Service.StartFailed += OnStartFailed;
        Service.Impression += OnImpression;
    }

    protected override void OnDisable()
    {
        Service.Started -= OnStarted;
        Service.StartFailed -= OnStartFailed;
        Service.Impression -= OnImpression;
    }

    protected override void OnPause(bool paused) => Service.SetPaused(paused);

    private void Initialize()
    {
        Object.With(
            LevelPlayRewardedVideoManager = new() { Service = Service },
            LevelPlayInterstitialManager = new() { Service = Service },
            LevelPlayBannerManager = new() { Service = Service });

        if (CheatsManager.CheckSubscribeMe(out _))
        {
            SaveManager.SetGlobalVar(TestSuiteFlag, true);
            Service.SetMetadata(TestSuiteFlag, "enable");
        }
        Service.SetMetadata("AdMob_MaxContentRating", "MAX_AD_CONTENT_RATING_T");

        var isMinor = CCPA.isMinor();
        AdPrivacy.Tell(Service, isMinor);
        CreateSegment(1);
        if (!isMinor)
        {
            Service.SetUserId(RandomId.Draw());
            Preferences.SetText("ADID", "");
        }
        Service.EnableClientSideCallbacks();
        Service.SetMetadata("Facebook_IS_CacheFlag", "IMAGE");
        StartRoutine(LevelPlayRewardedVideoManager.PollAvailability());
    }

    private void OnStarted(string configuration)
    {
        Log.Info("[LevelPlayAds] : I got LevelPlayOnInitSuccess: " + configuration);
        OnLevelPlayInitialized?.Invoke();
        LevelPlayInterstitialManager?.Load();
        initialized = true;
    }

    private void OnStartFailed(AdError error)
    {
        StartRoutine(Retry());
        Log.Error("[LevelPlayAds] : I got LevelPlayOnInitFailed: " + error.Description);
    }

    private IEnumerator<Wait> Retry()
    {
        yield return Wait.RealSeconds(timeout *= 2);
        Service.Start(platformAppKey, levelPlayAdFormats);
    }

    private static void OnImpression(AdImpression? impression)
    {
        if (impression is null) return;
        QXAnalyticsAdapter.TrackAdImpressionEvent(impression.Network, impression.Placement, impression.AdUnit, impression.Revenue, impression.InstanceName);
        AttributionService.Send("ad_revenue",
        [
            new("ad_platform", HouseMediation.Network), new("currency", "USD"), new("revenue", impression.Revenue), new("ad_unit_id", impression.InstanceId),
            new("ad_unit_name", impression.InstanceName), new("impression_id", impression.AuctionId), new("network_name", impression.Network),
            new("placement_name", impression.Placement), new("ad_type", impression.AdUnit),
        ]);
        SKANValueUpdater.AdWatched();
    }

    private static void LogRedeemedCheats()
    {
        const string Line = "------------------";
        if (!Preferences.Has("CEMS"))
        {
            Log.Info("OpenTestSuite: the playerpref CEMS dont exist");
            return;
        }
        CheatsManager.CheckSubscribeMe(out var cheats);
        Log.Info(Line);
        foreach (var (name, count) in cheats) Log.Info($"The cheat \"{name}\" has been redeemed {count} time(s)");
        Log.Info(Line);
    }
}
