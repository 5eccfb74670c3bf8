using Encore.Engine;
using BonusScreen = Encore.Game.DadaZererazo.BonusScreen;
using BonusTimeLoveUI = Encore.Game.DadaZererazo.BonusTimeLoveUI;

namespace Encore.Game;

/// <summary>
/// The offer of a video after which clocks rain for a while, each of which shortens a stay at a station. What is left of that
/// time is saved, and waits while the player is busy with something else, in other scenes and for the next stay.
/// </summary>
public class AdAccelerateTime : Component
{
    private const float ShortestStay = 5, CheckDelay = 0.5f, ResumeDelay = 0.7f;

    /// <summary>The save is written after a pause in its changes: this leaves it one.</summary>
    private const float SaveInterval = SaveController.saveVarTimer + 2;

    /// <summary>Under the HUD's buttons, whose names the frame would cover.</summary>
    private const int Order = -1;

    /// <summary>Told when the last stay has ended before the time of the clocks.</summary>
    private const string Waits = "@SpeedUp_Waits";

    public SceneObject? adButton, canvasTappers;
    public BonusTimeLoveUI? bonusTime;
    public int eventDuration = 25, percentageSecondsRewarded = 10;
    public string savedDuration = SaveVariables.SpeedUpSeconds, adKey = "AD_Idols_SpeedUp";

    /// <summary>While set, clocks keep coming and taps shorten every stay.</summary>
    public bool isOnTappers;

    private float secondsLeft;

    public bool IsOnTappers => isOnTappers;

    /// <summary>The player is busy with something else: no clocks come, and the time stands still.</summary>
    internal bool IsWaiting => canvasTappers is { Active: false } || !Zevra.IsWindowInView;

    public int PercentageSecondsRewarded => percentageSecondsRewarded;

    public float SavedDuration
    {
        get => SaveManager.GetPersistentVariable(savedDuration, 0f);
        set => SaveManager.SetPersistentVariable(savedDuration, value);
    }

    private static InteractionTimer? LongestStay => Scenes.FindAll<InteractionTimer>().Where(static timer => timer.isOnTimer).MaxBy(static timer => timer.currentDuration);

    private static bool IsAway => ZTGameManager.MainHud.Transition.IsTransitioning || ConcertManager.isOnConcert;

    public void EnableButton()
    {
        if (ZTTutorialController.Finished && !isOnTappers && Zevra.Ads?.IsAdAvaible() == true) adButton?.Active = true;
    }

    public void DisableButton() => adButton?.Active = false;

    public void PressedButton()
    {
        if (LongestStay is { } stay && (stay.currentDuration - NTimeManager.CurrentTime).TotalSeconds > ShortestStay) Zevra.Ads?.ShowVideoAd(WatchAd, adKey);
        else adButton?.Get<Button>()?.Refuse();
    }

    public void WatchAd(PlacementReward reward, bool completed)
    {
        if (!completed) return;
        // Saved first: the last stay may have ended during the video.
        SavedDuration = eventDuration;
        StartTappers();
        Toast.Show("clock", isOnTappers ? "@SpeedUp_Hint" : Waits);
    }

    public void StartTappers()
    {
        if (LongestStay is not { } stay) return;
        StartTimer();
        ZTGameManager.CameraController.Center(stay.Object.WorldPosition);
        DisableButton();
    }

    public void StartTimer()
    {
        if (SavedDuration <= 0) SavedDuration = eventDuration;
        (secondsLeft, isOnTappers) = (SavedDuration, true);
        ShowRain();
        ZTGameManager.AdTappersManager.StartSpawning();
    }

    public void TimesOver()
    {
        secondsLeft = 0;
        StopAccelerate();
        CheckTimers();
    }

    /// <summary>In the hall the HUD is off; the way back looks at the stays anew.</summary>
    public void CheckTimers()
    {
        if (Object.ActiveInHierarchy) Delay(DelayToCheckTimers, CheckDelay);
    }

    public void LoadDuration()
    {
        if (Object.ActiveInHierarchy) Delay(DelayToCheckTimers, ResumeDelay);
    }

    public void DisableCanvas()
    {
        Log.Info("Disable canvas");
        if (bonusTime is not { isDoingEffect: true }) canvasTappers?.Active = false;
    }

    /// <summary>The layer of the clocks; the button is for the HUD to place.</summary>
    internal static SceneObject Declare(out SceneObject button)
    {
        var offer = new AdAccelerateTime();
        button = offer.adButton = Kit.Round("speed-up", offer.PressedButton, Looks.RoundMint).Named("SpeedUp").With(new VideoCap(offer.adKey)).Off().With(
            Kit.Frame("visitor-badge").At(Place.TopLeft(-32, -22, 54, 57)),
            Kit.Text("@SpeedUp_Button", TextStyles.Number).At(Place.Bottom(-30, 140, 34)));
        offer.canvasTappers = new SceneObject("Tappers") { Active = false, Layout = Place.Fill() }
            .With(new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = Order }).With(BonusScreen.DeclareClockRain(out var rain));
        offer.bonusTime = rain;
        return new SceneObject("SpeedUp") { Layout = Place.Fill() }.With(offer).With(offer.canvasTappers);
    }

    protected override void OnStart()
    {
        if (ZTGameManager.Instance is not { adTappersManager: { } tappers, requestManager: { } requests } || bonusTime is null) return;
        tappers.SetAdAccelerateTime(this);
        requests.OnStartTime += CheckTimers;
        requests.OnEndTime += CheckTimers;
        ZTGameManager.MainHud.Transition.OnTransitionEnd += LoadDuration;
        bonusTime.onDisableBonus += DisableCanvas;
        LoadDuration();
    }

    protected override void OnUpdate()
    {
        if (!isOnTappers || canvasTappers is null) return;
        if (IsAway)
        {
            StopAccelerate();
            return;
        }
        // All of it stands still, and the clocks that have come stay.
        if (!Zevra.IsWindowInView) return;
        if (!ZTGameManager.MainHud.IsInView)
        {
            if (canvasTappers.Active) Log.Info("Stop spawning");
            canvasTappers.Active = false;
        }
        else
        {
            if (!canvasTappers.Active) ShowRain();
            var interval = (int)(secondsLeft / SaveInterval);
            secondsLeft -= Time.Delta;
            if (secondsLeft <= 0) TimesOver();
            else if ((int)(secondsLeft / SaveInterval) != interval) SavedDuration = secondsLeft;
        }
    }

    protected override void OnQuit()
    {
        if (isOnTappers) SavedDuration = secondsLeft;
    }

    private void ShowRain()
    {
        Log.Info("Start spawning");
        canvasTappers?.Active = true;
        bonusTime?.percentageSecondsRewarded = percentageSecondsRewarded;
        bonusTime?.StartTimersBonus(secondsLeft);
    }

    private void StopAccelerate()
    {
        (isOnTappers, SavedDuration) = (false, secondsLeft);
        bonusTime?.StopTimersBonus();
        canvasTappers?.Active = false;
    }

    private void DelayToCheckTimers()
    {
        if (LongestStay is null)
        {
            DisableButton();
            if (!isOnTappers) return;
            StopAccelerate();
            Toast.Show("clock", Waits);
        }
        else if (SavedDuration <= 0)
        {
            EnableButton();
        }
        else if (!isOnTappers && !IsAway)
        {
            StartTappers();
        }
    }
}
