/*
 * Passes requests for interstitials and banners to the managers of the mediation layer, and does
 * nothing while that layer is absent. An interstitial's callbacks wait in fields until the layer's
 * events reach the private handlers below, which LoadLevelPlayEvents subscribes. Banner callbacks
 * take another way: they are handed to the banner manager itself.
 */
using Encore.Engine;

namespace Encore.Game;

// Advertisements that pay nothing: between two screens, and banners. Each callback of an interstitial runs once.
public partial class ToolAdsManager
{
    /// <summary>
    /// Null means that nobody waits for that event. A later request overwrites a callback that has
    /// not run yet.
    /// </summary>
    private Action? _onIntertitialClickCallback, _onInterstitialLoadedCallback, _onInterstitialShowedCallback;
    private Action<bool>? _onInterstitialClosedCallback;

    private LevelPlayInterstitialManager? Interstitials => Layer?.LevelPlayInterstitialManager;

    private LevelPlayBannerManager? Banners => Layer?.LevelPlayBannerManager;

    /// <summary>
    /// An argument left out clears what an earlier request stored, so a bare LoadInterstitial()
    /// drops all three waiting callbacks. Both early returns leave the stored ones untouched and
    /// call none of the new.
    /// </summary>
    public void LoadInterstitial(Action? onLoaded = null, Action? onShow = null, Action<bool>? onClose = null)
    {
        if (Interstitials is not { } interstitials) return;
        if (!LevelPlayAds.initialized)
        {
            Log.Error("Ads Manager is not initialized yet");
            return;
        }
        (_onInterstitialLoadedCallback, _onInterstitialShowedCallback, _onInterstitialClosedCallback) = (onLoaded, onShow, onClose);
        // Comes after the callbacks are stored, so that a load that reports at once still finds
        // them.
        interstitials.LoadInterstitial();
    }

    /// <summary>The callback hears true at the close. Without a ready interstitial nothing happens.</summary>
    public virtual void ShowInterstitial(Action<bool>? callback, string placement)
    {
        // Replaces the onClose given to LoadInterstitial, even with null. The loaded and shown
        // callbacks stay.
        _onInterstitialClosedCallback = callback;
        Interstitials?.ShowInterstitial(placement);
    }

    public virtual bool IsInterstitialReady() => Interstitials is { IsReady: true };

    /// <summary>
    /// Without a layer the comparison is null == true, so the answer is false.
    /// </summary>
    public bool IsInterstitialPlacementCapped(string placementName) => Interstitials?.IsCapped(placementName) == true;

    public bool IsInterstitialAvaible()
    {
        if (AdsManager is null) return false;
        if (!LevelPlayAds.initialized) Log.Info("LevelPlayad is not Initialized yet");
        return LevelPlayAds.initialized && IsInterstitialReady();
    }

    /// <summary>
    /// Loading does not touch this callback, so it may be set before or after. The first click uses
    /// it up; a later click needs a new call.
    /// </summary>
    public void SetInterstitialClickAction(Action? onClickCallback) => _onIntertitialClickCallback = onClickCallback;

    public void LoadBanner(
        Action? OnBannerLoaded, Action? OnBannerClicked, AdSize? size, BannerPosition position, string placementName, bool displayOnLoad, bool respectSafeArea)
    {
        if (Banners is not { } banners) return;
        // The settings go in before the load starts.
        banners.Configure(size, position, placementName, displayOnLoad, respectSafeArea);
        banners.Load();
        (banners.OnBannerLoaded, banners.OnBannerClicked) = (OnBannerLoaded, OnBannerClicked);
    }

    public void ShowBanner() => Banners?.ShowBanner();

    public void HideBanner() => Banners?.HideBanner();

    public void DestroyBanner() => Banners?.DestroyBanner();

    public void ToggleAutoRefresh(bool toggle)
    {
        if (toggle) Banners?.ResumeAutoRefresh();
        else Banners?.PauseAutoRefresh();
    }

    private void OnInterstitialClicked() => Take(ref _onIntertitialClickCallback)?.Invoke();

    private void OnInterstitialShown() => Take(ref _onInterstitialShowedCallback)?.Invoke();

    private void OnInterstitialLoaded() => Take(ref _onInterstitialLoadedCallback)?.Invoke();

    private void OnInterstitialClosed(bool closed) => Take(ref _onInterstitialClosedCallback)?.Invoke(closed);
}
