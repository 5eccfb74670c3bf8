namespace Encore.Game;

/// <summary>The service that picks and plays advertisements. All its events come on the main thread.</summary>
public interface IAdMediation
{
    /// <summary>Carries the service's description of its configuration.</summary>
    event Action<string>? Started;
    event Action<AdError>? StartFailed;
    event Action<AdImpression?>? Impression;

    IRewardedVideos Videos { get; }

    void Start(string appKey, IReadOnlyList<AdFormat> formats);
    void SetMetadata(string key, string value);
    void SetConsent(bool consent);
    void SetSegment(AdSegment segment);
    void SetUserId(string id);
    void EnableClientSideCallbacks();
    void SetPaused(bool paused);
    void LaunchTestSuite();
    IInterstitial CreateInterstitial(string adUnit);
    IBanner CreateBanner(BannerRequest request);
}

public interface IRewardedVideos
{
    event Action? Opened, Closed;

    /// <summary>The reward was earned; this may come before or after <see cref="Closed"/>.</summary>
    event Action<AdPlacement>? Rewarded;
    event Action<AdError>? ShowFailed;
    event Action<string>? Available;

    bool IsAvailable { get; }

    void Load();
    void Show(string placement);
    bool IsCapped(string placement);

    /// <summary>Null for a placement that the service does not know.</summary>
    AdPlacement? Find(string placement);
}

public interface IInterstitial
{
    event Action<string>? Loaded;
    event Action<AdError>? LoadFailed;
    event Action? Displayed, Clicked, Closed;

    bool IsReady { get; }

    void Load();
    void Show(string placement);
    bool IsCapped(string placement);
}

public interface IBanner
{
    /// <summary>The text describes the advertisement, or the error.</summary>
    event Action<BannerEvent, string>? Happened;

    void Load();
    void Show();
    void Hide();
    void Destroy();
    void PauseAutoRefresh();
    void ResumeAutoRefresh();
}
