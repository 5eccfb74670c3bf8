using Encore.Engine;

namespace Encore.Game;

public delegate void OnRewardAvaible(bool available);

public delegate void OnAdHasEnded(AdPlacement placement, bool completed, string placementName, AdError? error);

/// <summary>Plays rewarded videos, and makes at most one result of each.</summary>
public class LevelPlayRewardedVideoManager : AdsServiceBase, IAdsRewardedVideo
{
    /// <summary>Seconds between the close of a video and its reward.</summary>
    public const float RewardDelay = 0.25f;

    private const float FirstPoll = 0.1f, PollStep = 5;

    private bool adPlaying, adLastCheckedReady, videoclosed;
    private Reward reward = Reward.Settled;
    private AdPlacement earned = AdPlacement.Empty;
    private string placementName = "";

    public event OnRewardAvaible? onAdAvaible;
    public event OnAdHasEnded? onVideoAdHasEnded;

    /// <summary>A video was closed before its reward. That is no result: the reward may still come.</summary>
    public event Action? onVideoLeft;

    private enum Reward { Open, Earned, Settled }

    public bool adReady => Service.Videos.IsAvailable;

    public void ShowRewardedVideo(string placement)
    {
        if (adPlaying || reward == Reward.Earned) return;
        if (!adReady)
        {
            onVideoAdHasEnded?.Invoke(AdPlacement.Empty, false, "AdNotReady", null);
            return;
        }
        (placementName, adPlaying, videoclosed, reward) = (placement, true, false, Reward.Open);
        MuteGame();
        Service.Videos.Show(placement);
    }

    public void LoadRewardedVideo()
    {
        Log.Info(Name + ", LoadRewardedVideo");
        Service.Videos.Load();
    }

    internal IEnumerator<Wait> PollAvailability()
    {
        yield return Wait.RealSeconds(FirstPoll);
        while (true)
        {
            if (adLastCheckedReady != adReady && (adLastCheckedReady = adReady)) onAdAvaible?.Invoke(true);
            yield return Wait.RealSeconds(PollStep);
        }
    }

    protected override void OnEnable()
    {
        var videos = Service.Videos;
        videos.Opened += OnOpened;
        videos.Closed += OnClosed;
        videos.Rewarded += OnRewarded;
        videos.ShowFailed += OnShowFailed;
        videos.Available += OnAvailable;
    }

    protected override void OnDisable()
    {
        var videos = Service.Videos;
        videos.Opened -= OnOpened;
        videos.Closed -= OnClosed;
        videos.Rewarded -= OnRewarded;
        videos.ShowFailed -= OnShowFailed;
        videos.Available -= OnAvailable;
    }

    /// <summary>A reward that was earned must not get lost in the moment before it comes.</summary>
    protected override void OnQuit() => Pay();

    private static void OnOpened() => Log.Info("RewardedVideoAdOpenedEvent");

    private void OnAvailable(string information)
    {
        Log.Info("AdAvailable" + information);
        onAdAvaible?.Invoke(true);
    }

    private void OnClosed()
    {
        (adPlaying, videoclosed) = (false, true);
        UnmuteGame();
        if (reward == Reward.Open) onVideoLeft?.Invoke();
    }

    private void OnShowFailed(AdError error)
    {
        (adPlaying, reward) = (false, Reward.Settled);
        UnmuteGame();
        onVideoAdHasEnded?.Invoke(AdPlacement.Empty, false, placementName, error);
    }

    private void OnRewarded(AdPlacement placement)
    {
        if (reward != Reward.Open) return;
        (adPlaying, adLastCheckedReady, reward, earned) = (false, false, Reward.Earned, placement);
        Log.Info("AdFinished");
        StartRoutine(RewardUser());
    }

    private IEnumerator<Wait> RewardUser()
    {
        while (!videoclosed) yield return Wait.NextFrame;
        yield return Wait.RealSeconds(RewardDelay);
        Pay();
    }

    private void Pay()
    {
        if (reward != Reward.Earned) return;
        reward = Reward.Settled;
        onVideoAdHasEnded?.Invoke(earned, true, placementName, null);
        FirebaseManager.SendEvents("AdRevenue", [new("Micros", earned.RewardAmount)]);
    }
}
