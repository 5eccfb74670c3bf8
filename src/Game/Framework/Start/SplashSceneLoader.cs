using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the maker's logo, on whose object it stands, while the next scene loads behind it.</summary>
public class SplashSceneLoader : Component
{
    public const string ageDesignationPref = "USER_AGE";

    /// <summary>Seconds after which the logo counts as seen, whatever has become of its animation.</summary>
    public const float LongestLogo = 5;

    public required Renderer colorScreen;

    /// <summary>Shown between the logo and the next scene. Without it the way is the short one.</summary>
    public CanvasGroup? gameSplashImage;
    public Image? progressBar;
    public int sceneToLoad = 1;

    private bool logoAnimationFinished;

    public static SplashSceneLoader? Instance { get; private set; }

    public Image? LogoRenderer => field ??= Get<Image>();

    public virtual void LoadGame() => StartRoutine(gameSplashImage is null ? EmpthyLoadRoutine() : GameLoadRoutine());

    public void CanLoadNextScene() => logoAnimationFinished = true;

    public virtual IEnumerator<Wait> GameLoadRoutine()
    {
        var loading = BeginLoading();
        for (var until = Time.RealNow + LongestLogo; !logoAnimationFinished && Time.RealNow < until;) yield return Wait.FixedStep;
        gameSplashImage!.Object.Active = true;
        Object.Scale = new Vector2(1.08f);
        yield return StartRoutine(ShrinkLogo(0.12f));
        yield return StartRoutine(FadeColor(0.15f));
        if (!Preferences.Has(ageDesignationPref)) Preferences.SetInt(ageDesignationPref, 1800);

        yield return StartRoutine(Activate(loading));
        yield return Wait.Seconds(0.5f);
        yield return Wait.NextFrame;
        while (gameSplashImage.Alpha > 0)
        {
            gameSplashImage.Alpha -= 3 * Time.FixedStep;
            yield return Wait.FixedStep;
        }
        yield return Wait.RealSeconds(0.15f);
        // The next scene may have led on to another by now.
        if (Object.Scene is { } own && own != Scenes.Current) Scenes.Merge(own, Scenes.Current);
        Object.Parent!.Remove();
    }

    public IEnumerator<Wait> EmpthyLoadRoutine()
    {
        var loading = BeginLoading();
        while (loading.Progress < 0.9f)
        {
            Log.Info(ValueText.Write(loading.Progress));
            yield return Wait.NextFrame;
        }
        yield return StartRoutine(ShrinkLogo(0.1f));
        StartRoutine(Activate(loading));
        yield return StartRoutine(FadeColor(0.06f));
    }

    protected override void OnCreate() => Instance = this;

    private SceneLoading BeginLoading()
    {
        var loading = Scenes.LoadAdditive(sceneToLoad);
        loading.AllowActivation = false;
        return loading;
    }

    private IEnumerator<Wait> Activate(SceneLoading loading)
    {
        loading.AllowActivation = true;
        while (!loading.IsDone)
        {
            progressBar?.FillAmount = loading.Progress;
            yield return Wait.NextFrame;
        }
        progressBar?.FillAmount = 1;
        Scenes.Current = loading.Scene!;
    }

    private IEnumerator<Wait> ShrinkLogo(float step)
    {
        for (var factor = 0f; factor <= 1;)
        {
            factor += step;
            Object.Scale = Vector2.Lerp(Object.Scale, Vector2.Zero, Math.Min(factor, 1));
            yield return Wait.FixedStep;
        }
    }

    private IEnumerator<Wait> FadeColor(float step)
    {
        while (colorScreen.Tint.A > 0)
        {
            colorScreen.Tint = colorScreen.Tint.WithAlpha(Math.Max(0, colorScreen.Tint.A - step));
            yield return Wait.FixedStep;
        }
    }
}
