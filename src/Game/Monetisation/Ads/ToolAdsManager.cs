using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The one door to advertising. Every scene has a facade of its own; the mediation layer behind it stays. Without a layer
/// nothing is available, and nothing happens.
/// </summary>
public partial class ToolAdsManager : ZevraToolManager
{
    /// <summary>Shown from the request of a video until its result.</summary>
    public SceneObject? loaderObject;

    private Action<PlacementReward, bool>? _videoEndCallback;
    private bool itsSubscribed;

    public event OnRewardAvaible? onVideoAdAvaible;

    public AdsManager? AdsManager => MonetisationStart.Ads;

    private LevelPlayAds? Layer => AdsManager?.LevelPlayAd;

    private LevelPlayRewardedVideoManager? Videos => Layer?.LevelPlayRewardedVideoManager;

    public override void Init()
    {
        if (!BeginInit()) return;
        ListenToOfferwall();
        LevelPlayAds.OnLevelPlayInitialized += LoadLevelPlayEvents;
        // That event comes once a run, and most scenes come after it.
        if (LevelPlayAds.initialized) LoadLevelPlayEvents();
    }

    public virtual bool IsAdAvaible() => Videos is { adReady: true };

    /// <summary>False when the placement has had its videos for today.</summary>
    public bool IsAdCappedAvailable(string placementName) => Layer?.Service.Videos.IsCapped(placementName) != true;

    /// <summary>The amount of a placement's reward; -1 for one that is not known.</summary>
    public int GetRewardVideoAd(string placementName) => Layer?.Service.Videos.Find(placementName)?.RewardAmount ?? -1;

    /// <summary>
    /// Asks for a rewarded video. The callback runs at most once, and grants its reward only when it hears true. It does not run
    /// when the player leaves early, or when a later request takes its place.
    /// </summary>
    public virtual void ShowVideoAd(Action<PlacementReward, bool>? callback, string placementName)
    {
        _videoEndCallback = callback;
        if (AdsManager is null) return;
        SaveManager.SetGlobalVar("LastVideoAdShown", NTimeManager.CurrentTime);
        loaderObject?.Active = true;
        Log.Info("ADS SHOWING: " + placementName);
        if (Videos is not { } videos)
        {
            OnVideoHasFinished(AdPlacement.Empty, false, "AdNotReady", null);
            return;
        }
        // The service may play before it has reported its start.
        LoadLevelPlayEvents();
        videos.ShowRewardedVideo(placementName);
    }

    public void LoadLevelPlayEvents()
    {
        if (itsSubscribed || Videos is not { } videos || Interstitials is not { } interstitials) return;
        videos.onAdAvaible += AnnounceVideo;
        videos.onVideoAdHasEnded += OnVideoHasFinished;
        videos.onVideoLeft += HideLoader;
        interstitials.onInterstitialClicEvent += OnInterstitialClicked;
        interstitials.onInterstitialOpened += OnInterstitialShown;
        interstitials.onInterstitialClosed += OnInterstitialClosed;
        interstitials.onInterstitialLoaded += OnInterstitialLoaded;
        itsSubscribed = true;
    }

    // Before the scene's screens start: they ask for videos only once.
    protected override void OnCreate() => MonetisationStart.BeginUnlessAsking();

    protected override void OnDisable()
    {
        LevelPlayAds.OnLevelPlayInitialized -= LoadLevelPlayEvents;
        StopListeningToOfferwall();
        if (!itsSubscribed || Videos is not { } videos || Interstitials is not { } interstitials) return;
        videos.onAdAvaible -= AnnounceVideo;
        videos.onVideoAdHasEnded -= OnVideoHasFinished;
        videos.onVideoLeft -= HideLoader;
        interstitials.onInterstitialClicEvent -= OnInterstitialClicked;
        interstitials.onInterstitialOpened -= OnInterstitialShown;
        interstitials.onInterstitialClosed -= OnInterstitialClosed;
        interstitials.onInterstitialLoaded -= OnInterstitialLoaded;
        itsSubscribed = false;
    }

    private void AnnounceVideo(bool available) => onVideoAdAvaible?.Invoke(available);

    private void HideLoader() => loaderObject?.Active = false;

    private void OnVideoHasFinished(AdPlacement placement, bool completed, string placementName, AdError? error)
    {
        var reward = new PlacementReward(placement.Name == AdPlacement.Default ? placementName : placement.Name, placement.RewardName, placement.RewardAmount);
        HideLoader();

        var (status, id) = error is not null ? ("Error", "-1") : completed ? ("Completed", "1") : ("Cancelled", "0");
        FirebaseManager.SendEvents("AdPlacement_Video",
            [new("PlacementName", reward.PlacementName), new("Error", error?.Description ?? "0"), new("Status", status), new("StatusID", id)]);

        Take(ref _videoEndCallback)?.Invoke(reward, completed);
        LevelPlayAds.CreateSegment(2);
        if (completed) QXAnalyticsAdapter.SendEvent("AdWatched", new() { ["placement"] = reward.PlacementName });
    }

    /// <summary>Drops a callback before it runs, so that it can make the next request.</summary>
    private static T? Take<T>(ref T? callback) where T : Delegate => Interlocked.Exchange(ref callback, null);
}
