using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Shows one video offer after the other on the HUD.</summary>
public partial class AdsController : Component
{
    /// <summary>Seconds between two looks whether a video is to be had.</summary>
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
        if (!isEnable || CommercialScreen.IsOnAir) return;
        if (currentAdTime > 0 && IsWorthAVideo((AdType)currentAdIndex))
        {
            currentAdTime -= Time.Delta;
            return;
        }
        adsButtons[currentAdIndex].Object.Parent!.Active = false;
        do currentAdIndex = (currentAdIndex + 1) % adsButtons.Count;
        while (!IsWorthAVideo((AdType)currentAdIndex));
        ShowOffer();
    }

    private void ShowOffer()
    {
        // First: an offer that is of no use just now passes its turn on as soon as it shows.
        currentAdTime = settings.MinutesAdCycle * 60;
        adsButtons[currentAdIndex].Object.Parent!.Active = true;
    }

    private IEnumerator<Wait> WatchVideos()
    {
        while (true)
        {
            offers?.Active = IsLesson || HallVideos.IsAvailable;
            yield return Wait.Seconds(LookPause);
        }
    }
}
