using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Leads from the start picture into the game: the game scene loads behind the picture while a new player is asked what must
/// be asked, and appears when everything is answered.
/// </summary>
public partial class SplashScreenController : Component
{
    /// <summary>Seconds after which only the loading itself holds up the progress bar.</summary>
    private const float UsualStart = 10.01f;
    private const float FadePerSecond = 3;
    private const string Sessions = "MySessions";

    public CanvasGroup? gameSplashImage;

    /// <summary>Where the game's own picture goes, and the logo over it.</summary>
    public SceneObject? gameSplashBackground, QXLogo;
    public AudioSource? animationAudioSource;
    public SplashProgress? progressBar;
    public AnimationEnd? animationEnd;

    /// <summary>Where questions appear, over the picture, and where the news of other titles does.</summary>
    public SceneObject? questions, fullscreenpopup;

    /// <summary>The picture's own touches and camera, which leave with it.</summary>
    public SceneObject? eventSystem, camera;
    public int sceneToLoad = 1;

    private BasicSetupData data = new();
    private SceneLoading? asynOperation;
    private double startingTime;

    /// <summary>The game scene may start now.</summary>
    public static event Action? OnStartLoading;

    /// <summary>The picture has moved into the game scene, and this run is counted.</summary>
    internal bool IsInGame { get; private set; }

    /// <summary>The question about data is for players whose clock is close to Europe's.</summary>
    private static bool IsEuropean => Device.UtcOffset.Hours is >= -2 and <= 3;

    protected override void OnCreate()
    {
        if (BasicSetupData.Current is { } found) data = found;
        else Log.Warning("BasicSetupData not found: the game starts without asking anything.");
        SetAudioMixer();
        StartRoutine(GameLoadRoutine());
        Object.SurviveSceneLoads();
    }

    private void SetAudioMixer()
    {
        if (animationAudioSource is null) return;
        animationAudioSource.Volume = Preferences.GetFloat("MUSIC", 1);
        animationAudioSource.Play();
    }

    private IEnumerator<Wait> GameLoadRoutine()
    {
        if (data.hideZFProgressBar && progressBar is not null) progressBar.Object.Active = false;
        yield return Wait.NextFrame;
        startingTime = Time.RealNow;
        StartRoutine(LoadScene());
        while (animationEnd is { animationEnded: false }) yield return Wait.NextFrame;
        ShowSplashImage();
        SetProgress(0, 0.3f);
        Preferences.SetText("UserType", IsEuropean ? "EU" : "WW");
        SetProgress(0.1f, 0.4f);

        if (data.showPopupsInNextScene)
        {
            var later = new LoadSplashPopupsController();
            Scenes.Current.Add(new SceneObject("LoadPopups") { Components = { later } });
            later.Init(this);
            OnStartLoading?.Invoke();
        }
        else yield return StartRoutine(LoadPopups());

        asynOperation!.AllowActivation = true;
        while (!asynOperation.IsDone)
        {
            SetProgress(0.65f, 1);
            yield return Wait.NextFrame;
        }
        progressBar?.Value = 1;
        if (eventSystem.IsAlive()) eventSystem.Remove();
        if (camera.IsAlive()) camera.Remove();
        yield return Wait.NextFrame;
        MergeIntoGame();
        CountSession();
        IsInGame = true;
        if (data.showPopupsInNextScene) yield break;
        while (gameSplashImage is { Alpha: > 0 })
        {
            gameSplashImage.Alpha -= FadePerSecond * Time.FixedStep;
            yield return Wait.FixedStep;
        }
        Object.Remove();
    }

    public void ShowSplashImage()
    {
        if (data.splashPicture is not { } template) return;
        var picture = template.Instantiate(gameSplashBackground ?? Object);
        QXLogo?.Active = true;
        // Who has watched the logo come in sees the rest follow it.
        if (!IsFirstStart) return;
        picture.GetOrAdd<CanvasGroup>().Alpha = 0;
        picture.FadeTo(1, 0.3f);
    }

    /// <summary>Loads the game scene beside the picture; it waits there until it may appear.</summary>
    protected virtual IEnumerator<Wait> LoadScene()
    {
        asynOperation = Scenes.LoadAdditive(sceneToLoad);
        asynOperation.AllowActivation = false;
        yield return Wait.Of(asynOperation);
    }

    private void MergeIntoGame()
    {
        var game = asynOperation!.Scene!;
        var splash = Scenes.Current;
        if (splash != game) Scenes.Merge(splash, game);
        Scenes.Current = game;
    }

    internal static bool IsFirstStart => !Preferences.Has(Sessions);

    private static void CountSession() => Preferences.SetInt(Sessions, Preferences.GetInt(Sessions, 1) + 1);

    /// <summary>Shows how far the loading has got, within the part of the bar that belongs to a step.</summary>
    private void SetProgress(float low, float high)
    {
        if (progressBar is null) return;
        var passed = (float)((Time.RealNow - startingTime) / UsualStart);
        progressBar.Value = Math.Clamp(Math.Min(asynOperation?.Progress ?? 0, passed), Math.Max(low, progressBar.Value), Math.Max(high, progressBar.Value));
    }
}
