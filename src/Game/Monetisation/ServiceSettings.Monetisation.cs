namespace Encore.Game;

// The settings of commercials, gift codes and promotion.
public partial class ServiceSettings
{
    /// <summary>The formats of advertisements; these three decide on every platform.</summary>
    public bool isRewardedVideoAndroidEnabled = true, isInterstitialAndroidEnabled = true, isBannerAndroidEnabled = true;
}
