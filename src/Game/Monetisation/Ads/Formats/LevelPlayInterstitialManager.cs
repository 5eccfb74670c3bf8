using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps one interstitial loaded, and loads the next after each close or failure.</summary>
public class LevelPlayInterstitialManager : AdsServiceBase, IAdsInterstitial
{
    private IInterstitial? interstitialAd;
    private float timeoutInterstitial = 1;

    /// <summary>True at a close, false when a load has failed.</summary>
    public event Action<bool>? onInterstitialClosed;
    public event Action? onInterstitialLoaded, onInterstitialOpened, onInterstitialClicEvent;

    public bool IsReady => interstitialAd is { IsReady: true };

    public bool IsCapped(string placement) => interstitialAd?.IsCapped(placement) == true;

    public void Load()
    {
        if (interstitialAd is not null) return;
        interstitialAd = Service.CreateInterstitial(ZevraFramework.KeysFile.LevelPlay_Interstitial_AdUnit_Android);
        interstitialAd.Loaded += OnLoaded;
        interstitialAd.LoadFailed += OnLoadFailed;
        interstitialAd.Displayed += OnDisplayed;
        interstitialAd.Clicked += OnClicked;
        interstitialAd.Closed += OnClosed;
        interstitialAd.Load();
    }

    public void LoadInterstitial()
    {
        Log.Info(Name + ", LoadInterstitial");
        interstitialAd?.Load();
    }

    public void ShowInterstitial(string placement)
    {
        Log.Info($"Interstitial is ready: {IsReady} and Interstitial placement is capped: {IsCapped(placement)}  ShowInsterstitial");
        if (IsReady) interstitialAd!.Show(placement);
    }

    protected override void OnDisable()
    {
        if (interstitialAd is null) return;
        interstitialAd.Loaded -= OnLoaded;
        interstitialAd.LoadFailed -= OnLoadFailed;
        interstitialAd.Displayed -= OnDisplayed;
        interstitialAd.Clicked -= OnClicked;
        interstitialAd.Closed -= OnClosed;
    }

    private void OnLoaded(string information)
    {
        Log.Info("[LevelPlayInterstitialManager] : " + information);
        timeoutInterstitial = 1;
        onInterstitialLoaded?.Invoke();
    }

    private void OnLoadFailed(AdError error)
    {
        Log.Error($"[LevelPlayInterstitialManager] : {error.Code} {error.Description}");
        onInterstitialClosed?.Invoke(false);
        StartRoutine(TryLoadInterstitial());
    }

    private IEnumerator<Wait> TryLoadInterstitial()
    {
        yield return Wait.RealSeconds(timeoutInterstitial *= 2);
        LoadInterstitial();
    }

    private void OnDisplayed()
    {
        Log.Info("InterstitialAdShowSucceededEvent");
        MuteGame();
        onInterstitialOpened?.Invoke();
    }

    private void OnClicked()
    {
        Log.Info("InterstitialAdClickedEvent");
        onInterstitialClicEvent?.Invoke();
    }

    private void OnClosed()
    {
        Log.Info("InterstitialAdClosedEvent");
        UnmuteGame();
        LoadInterstitial();
        onInterstitialClosed?.Invoke(true);
    }
}
