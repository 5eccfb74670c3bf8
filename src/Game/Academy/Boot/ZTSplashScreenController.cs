using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// The short way into the academy: asks for consent and age on the start picture while the game scene loads behind it. A splash
/// scene carries this controller or the fuller <see cref="SplashScreenController"/>.
/// </summary>
public class ZTSplashScreenController : Component
{
    private const int AgeNotAsked = 999;
    private const float Poll = 0.3f, FadePerSecond = 3;

    /// <summary>The saved variables of the answers.</summary>
    public string playerAge = SaveVariables.PlayerAge, userType = SaveVariables.UserType, hasShownGDPR = SaveVariables.HasShownGDPR;

    public AudioSource? splashAudioSource;
    public Image? progressBar;
    public CanvasGroup? gameSplashImage;

    /// <summary>The panels; each leaves by deactivating itself. One that is missing is not waited for.</summary>
    public SceneObject? GDPR, ageGate;

    /// <summary>The picture's own touches, which end before those of the game begin.</summary>
    public SceneObject? eventSystem;
    public int sceneToLoad = 1;

    protected override void OnStart() => StartRoutine(LoadGame());

    private IEnumerator<Wait> LoadGame()
    {
        yield return Wait.RealSeconds(Poll);
        var loading = Scenes.LoadAdditive(sceneToLoad);
        loading.AllowActivation = false;
        yield return StartRoutine(AskForConsent());
        yield return StartRoutine(AskForAge());
        MonetisationStart.Begin();
        if (StartRoutine(ConsentForm.Ask()) is { IsRunning: true } form) yield return form;
        AttributionService.Start(tracks: !CCPA.isMinor());
        eventSystem?.Remove();

        loading.AllowActivation = true;
        while (!loading.IsDone)
        {
            SetProgress(loading.Progress);
            yield return Wait.NextFrame;
        }
        SetProgress(1);
        while (gameSplashImage is { Alpha: > 0 })
        {
            gameSplashImage.Alpha -= FadePerSecond * Time.Delta;
            yield return Wait.FixedStep;
        }
        yield return Wait.RealSeconds(0.1f);
        var game = loading.Scene!;
        if (Object.Scene is { } splash && splash != game) Scenes.Merge(splash, game);
        Object.Remove();
    }

    private IEnumerator<Wait> AskForConsent()
    {
        var isEuropean = Device.UtcOffset.Hours is >= -2 and <= 3;
        SaveManager.SetPersistentVariable(userType, isEuropean ? "EU" : "WW");
        var asks = isEuropean && SaveManager.GetPersistentVariable(hasShownGDPR, 0) == 0;
        if (asks)
        {
            GDPR?.Active = true;
            QXAnalyticsAdapter.SendEvent("EU_ShowGDPR");
        }
        while (GDPR is { Active: true }) yield return Wait.Seconds(Poll);
        if (asks) QXAnalyticsAdapter.SendEvent("EU_CloseGDPR");
    }

    private IEnumerator<Wait> AskForAge()
    {
        var age = SaveManager.GetPersistentVariable(playerAge, AgeNotAsked);
        var asks = age == AgeNotAsked;
        var player = SaveManager.GetPersistentVariable(userType, "WW");
        if (asks)
        {
            QXAnalyticsAdapter.SendEvent(player + "_ShowAgeGate");
            yield return Wait.Seconds(1);
            ageGate?.Active = true;
        }
        else Preferences.SetInt(CCPA.AgeKey, age);
        while (ageGate is { Active: true }) yield return Wait.Seconds(Poll);
        if (asks) QXAnalyticsAdapter.SendEvent(player + "_CloseAgeGate");
    }

    private void SetProgress(float value)
    {
        progressBar?.FillAmount = value;
    }
}
