using Encore.Engine;

namespace Encore.Game.VedudovivorManager;

/// <summary>Covers and uncovers the whole screen with a wipe; meanwhile the player's touches are ignored.</summary>
public class TransitionController : Component
{
    public const string MaterialPath = "FadeMaterial/TransitionShaderWithTexture";

    /// <summary>0: the screen is clear; 1: it is covered.</summary>
    public float fadeValue;

    /// <summary>Fades leave the wipe's direction alone.</summary>
    public bool pingPong;

    /// <summary>The first <see cref="TransitionTexture"/>.</summary>
    public Picture? textureToStartWith;

    private Routine? fadeRoutine;
    private SceneObject? eventSystemObj;
    private ScreenMaterial? fadeMaterial;

    public delegate void FadeInEvent();

    public delegate void FadeOutEvent();

    public event FadeInEvent? EndFadeIn;

    public event FadeOutEvent? EndFadeOut;

    public ScreenMaterial? FadeMaterial
    {
        get => fadeMaterial;
        set
        {
            fadeMaterial = value;
            fadeMaterial?.Set("_Threshold", fadeValue);
        }
    }

    /// <summary>The shape in which the wipe opens and closes; null is the star.</summary>
    public Picture? TransitionTexture
    {
        get => fadeMaterial?.GetPicture("_TranTex");
        set => fadeMaterial?.Set("_TranTex", value);
    }

    public Picture? PatternTexture
    {
        get => fadeMaterial?.GetPicture("_PatternTex");
        set => fadeMaterial?.Set("_PatternTex", value);
    }

    public float FadeBorder
    {
        get => fadeMaterial?.GetFloat("_FadeBorder") ?? 0;
        set => fadeMaterial?.Set("_FadeBorder", value);
    }

    public bool Negative
    {
        get => fadeMaterial?.GetFloat("_Negative") > 0;
        set => fadeMaterial?.Set("_Negative", value ? 1 : 0);
    }

    public Color TransitionColor
    {
        get => fadeMaterial?.GetColor("_Color") ?? default;
        set => fadeMaterial?.Set("_Color", value);
    }

    public bool UseColor
    {
        get => fadeMaterial?.GetFloat("_UseColor") > 0;
        set => fadeMaterial?.Set("_UseColor", value ? 1 : 0);
    }

    protected override void OnCreate()
    {
        FadeMaterial ??= Assets.Find<ScreenMaterial>(MaterialPath);
        fadeMaterial?.Set("_Cutoff", fadeValue);
        TransitionTexture = textureToStartWith;
    }

    /// <summary>Covers the screen in so many seconds. A fade that still runs stops, without its callback.</summary>
    public void FadeIn(float speed, Action? FadeInFinished = null) => Start(speed, covers: true, FadeInFinished);

    /// <summary>Uncovers the screen in so many seconds.</summary>
    public void FadeOut(float speed, Action? FadeOutFinished = null) => Start(speed, covers: false, FadeOutFinished);

    /// <summary>Covers the screen at once; touches are not ignored.</summary>
    public void ForceTransition() => SetFade(1);

    private void Start(float seconds, bool covers, Action? finished)
    {
        fadeRoutine?.Stop();
        fadeRoutine = StartRoutine(Fade(seconds, covers, finished));
    }

    private IEnumerator<Wait> Fade(float seconds, bool covers, Action? finished)
    {
        yield return Wait.EndOfFrame;
        IgnoreTouches();
        if (!pingPong) Negative = covers;

        var progress = covers ? 0f : 1f;
        while (covers ? fadeValue < 1 : fadeValue > 0)
        {
            var step = seconds > 0 ? Time.Delta / seconds : 1;
            progress += covers ? step : -step;
            SetFade(Math.Clamp(progress, 0, 1));
            yield return Wait.NextFrame;
        }

        // The callback may start the next fade, which ends this routine: then that one gives the touches back.
        if (covers) EndFadeIn?.Invoke();
        else EndFadeOut?.Invoke();
        finished?.Invoke();
        yield return Wait.NextFrame;
        AllowTouches();
    }

    private void SetFade(float value)
    {
        fadeValue = value;
        fadeMaterial?.Set("_Threshold", value);
    }

    private void IgnoreTouches()
    {
        if (!eventSystemObj.IsAlive()) eventSystemObj = PointerEvents.Current.OrNone()?.Object;
        eventSystemObj?.Active = false;
    }

    private void AllowTouches()
    {
        if (!eventSystemObj.IsAlive()) return;
        eventSystemObj.Active = true;
        // Scenes that were loaded beside others brought their own.
        foreach (var other in Scenes.FindAll<PointerEvents>())
            if (other.Object != eventSystemObj) other.Object.Remove();
    }
}
