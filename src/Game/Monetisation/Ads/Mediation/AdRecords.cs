namespace Encore.Game;

public enum AdFormat { Banner, Interstitial, Rewarded }

public enum AdSize { Banner, LargeBanner, MediumRectangle, Leaderboard }

public enum BannerPosition { TopCenter = 1, BottomCenter = 2 }

public enum BannerEvent { Loaded, LoadFailed, Clicked, Displayed, DisplayFailed, Collapsed, LeftApplication, Expanded }

/// <summary>A place in the game at which a video is offered, with the reward that the service holds for it.</summary>
public sealed record AdPlacement(string Name, string RewardName, int RewardAmount)
{
    /// <summary>What the service plays for a placement that it does not know.</summary>
    public const string Default = "DefaultRewardedVideo";

    public static AdPlacement Empty { get; } = new("", "", 0);
}

public sealed record AdError(int Code, string Description);

public sealed record AdSegment(string Name, int Level, int Age, bool IsPaying);

public sealed record AdImpression(string Network, string Placement, string AdUnit, double Revenue, string InstanceName, string InstanceId, string AuctionId);

public sealed record BannerRequest(string AdUnit, AdSize Size, BannerPosition Position, string? Placement, bool DisplayOnLoad, bool RespectSafeArea);
