using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Shows one video offer after the other on the HUD.</summary>
public partial class AdsController : Component
{
    /// <summary>Seconds between two looks whether a video is to be had, and is good for anything.</summary>
    private const float LookPause = 0.5f;

    public BoostData settings = BoostData.Current;

    /// <summary>In the order of <see cref="AdType"/>. Each is shown and hidden by its parent.</summary>
    public readonly List<Button> adsButtons = [];

    /// <summary>Holds all offers: away while there is no video.</summary>
    public SceneObject? offers;

    /// <summary>Seconds until the next offer.</summary>
    public float currentAdTime;
    public int currentAdIndex;

    private bool isEnable;
    private double nextLook;

    /// <summary>The player can still buy something for it.</summary>
    private bool needsCoins = true, needsGems = true;

    public List<Button> AdsButtons => adsButtons;

    /// <summary>The lesson's offers need no video.</summary>
    private static bool IsLesson => !ZTTutorialController.Finished;

    public void Initialize()
    {
        DisableAds();
        if (IsLesson || ZTGameManager.ConcertManager.IsOver || adsButtons.Count == 0) return;
        isEnable = true;
        ShowOffer();
    }

    public void DisableAds()
    {
        isEnable = false;
        foreach (var button in adsButtons) button.Object.Parent!.Active = false;
    }

    public void ForceNextAd() => currentAdTime = 0;

    protected override void OnStart()
    {
        var hud = ZTGameManager.MainHudController;
        adsButtons.AddRange(hud.AdCoins!, hud.AdTime!, hud.AdPlusCoins!, hud.AdFans!);
        Initialize();
        ZTGameManager.StoresManager.OnStageComplete += DisableAds;
        StartRoutine(WatchVideos());
    }

    protected override void OnUpdate()
    {
        if (!isEnable || !Zevra.IsWindowInView || Time.Now < nextLook) return;
        if (currentAdTime > 0 && IsWorthAVideo((AdType)currentAdIndex))
        {
            currentAdTime -= Time.Delta;
            return;
        }
        ShowNext();
    }

    /// <summary>The next one that is of use. There may be none.</summary>
    private void ShowNext()
    {
        for (var i = 0; i < adsButtons.Count; i++)
        {
            adsButtons[currentAdIndex].Object.Parent!.Active = false;
            currentAdIndex = (currentAdIndex + 1) % adsButtons.Count;
            if (ShowOffer()) return;
        }
        adsButtons[currentAdIndex].Object.Parent!.Active = false;
        nextLook = Time.Now + LookPause;
    }

    private bool ShowOffer()
    {
        currentAdTime = 0;
        if (!IsWorthAVideo((AdType)currentAdIndex)) return false;
        // First: an offer may still pass its turn on as soon as it shows.
        currentAdTime = settings.MinutesAdCycle * 60;
        adsButtons[currentAdIndex].Object.Parent!.Active = true;
        return currentAdTime > 0;
    }

    private IEnumerator<Wait> WatchVideos()
    {
        while (true)
        {
            offers?.Active = IsLesson || HallVideos.IsAvailable;
            if (ZTGameManager.IsAllDataLoaded)
                (needsCoins, needsGems) = (HallWares.AreLeftFor(CurrencyController.CurrencyType.Coins), HallWares.AreLeftFor(CurrencyController.CurrencyType.Cash));
            yield return Wait.Seconds(LookPause);
        }
    }
}
