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
}
