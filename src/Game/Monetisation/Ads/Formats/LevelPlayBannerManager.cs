using Encore.Engine;

namespace Encore.Game;

/// <summary>Holds the settings of the next banner, and at most one banner.</summary>
public class LevelPlayBannerManager : AdsServiceBase, IAdsBanner
{
    public Action? OnBannerLoaded, OnBannerClicked;

    private IBanner? bannerAd;

    public AdSize AdSize { get; set; } = AdSize.Banner;
    public BannerPosition BannerPosition { get; set; } = BannerPosition.TopCenter;
    public string? PlacementName { get; set; }
    public bool DisplayOnLoad { get; set; } = true;
    public bool RespectSafeArea { get; set; } = true;

    public void Configure(AdSize? size, BannerPosition position, string? placementName, bool displayOnLoad, bool respectSafeArea) =>
        (AdSize, BannerPosition, PlacementName, DisplayOnLoad, RespectSafeArea) = (size ?? AdSize.Banner, position, placementName, displayOnLoad, respectSafeArea);

    public void Load()
    {
        DestroyBanner();
        bannerAd = Service.CreateBanner(
            new BannerRequest(ZevraFramework.KeysFile.LevelPlay_Banner_AdUnit_Android, AdSize, BannerPosition, PlacementName, DisplayOnLoad, RespectSafeArea));
        bannerAd.Happened += Hear;
        bannerAd.Load();
    }

    public void ShowBanner() => bannerAd?.Show();

    public void HideBanner() => bannerAd?.Hide();

    public void PauseAutoRefresh() => bannerAd?.PauseAutoRefresh();

    public void ResumeAutoRefresh() => bannerAd?.ResumeAutoRefresh();

    public void DestroyBanner()
    {
        bannerAd?.Happened -= Hear;
        bannerAd?.Destroy();
        bannerAd = null;
    }

    protected override void OnDisable() => bannerAd?.Happened -= Hear;

    protected override void OnDestroy() => DestroyBanner();

    private void Hear(BannerEvent happened, string detail)
    {
        var line = $"[LevelPlayBannerManager]: I got BannerOnAd{happened}Event With ";
        if (happened == BannerEvent.LoadFailed) Log.Error(line + "Error " + detail);
        else Log.Info(line + (happened == BannerEvent.DisplayFailed ? "AdInfoError " : "AdInfo ") + detail);

        if (happened == BannerEvent.Loaded) OnBannerLoaded?.Invoke();
        else if (happened == BannerEvent.Clicked) OnBannerClicked?.Invoke();
    }
}
