using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts the mediation layer with the formats that are switched on.</summary>
public class AdsManager : Component
{
    public LevelPlayAds? levelPlayAds;

    public LevelPlayAds? LevelPlayAd => levelPlayAds;

    protected override void OnCreate()
    {
        levelPlayAds = Get<LevelPlayAds>() ?? new LevelPlayAds { Service = new HouseMediation() };
        if (!levelPlayAds.HasObject) Object.Components.Add(levelPlayAds);

        var settings = ServiceSettings.Current;
        List<AdFormat> formats = [];
        if (settings.isRewardedVideoAndroidEnabled) formats.Add(AdFormat.Rewarded);
        if (settings.isInterstitialAndroidEnabled) formats.Add(AdFormat.Interstitial);
        if (settings.isBannerAndroidEnabled) formats.Add(AdFormat.Banner);

        if (formats.Count == 0) Log.Error("No LevelPlay Ad Format is enabled");
        else levelPlayAds.Init(formats);
    }
}
