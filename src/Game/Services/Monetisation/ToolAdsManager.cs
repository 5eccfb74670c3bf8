namespace Encore.Game;

/// <summary>What a rewarded video answers.</summary>
public sealed record PlacementReward(string placementName, string rewardType, int rewardAmount);

/// <summary>
/// Rewarded videos. No video service is connected yet, so none is ever available and every request ends at once without a
/// reward; buttons that offer a video hide themselves.
/// </summary>
public class ToolAdsManager : ZevraToolManager
{
    public virtual bool IsAdAvaible => false;

    public override void Init() => BeginInit();

    /// <summary>The callback gets the flag "completed"; callers grant their reward only when it is set.</summary>
    public virtual void ShowVideoAd(Action<PlacementReward, bool> callback, string placementName) =>
        callback(new PlacementReward(placementName, "", 0), false);

    /// <summary>Makes a picture between two screens ready; the callbacks are not called, as none ever is.</summary>
    public virtual void LoadInterstitial(Action? loaded = null, Action? shown = null, Action? closed = null)
    {
    }

    /// <summary>The callback hears whether it was closed as it should be.</summary>
    public virtual void ShowInterstitial(Action<bool> callback, string placementName) => callback(false);
}
