using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What lies over the screen during bonus time. Its texts are written only when they change.</summary>
public sealed class BonusOverlay : Component
{
    private const float SmallestFlame = 72, LargestFlame = 116;

    /// <summary>What the hall has and the rain of clocks has not.</summary>
    public Label? textMultiplier;
    public FillMeter? Heat;
    public SceneObject? Flame, Hands;

    public required Label textDuration;
    public required ParticleEmitter normalTap;
    public required ParticleEmitter[] areaParticles;

    private int shownSeconds, shownHundredths;
    private bool reminds;

    public void FadeIn(float seconds)
    {
        if (!Object.Active) Get<CanvasGroup>()!.Alpha = 0;
        (shownSeconds, shownHundredths) = (-1, -1);
        Object.Active = true;
        Object.FadeTo(1, seconds, Easing.Linear);
    }

    public void FadeOut(float seconds)
    {
        foreach (var effect in areaParticles) effect.Stop();
        Remind(false);
        Object.FadeTo(0, seconds, Easing.Linear);
    }

    public void Hide()
    {
        foreach (var effect in areaParticles)
        {
            effect.Stop();
            effect.Clear();
        }
        Remind(false);
        Object.StopTweens();
        Object.Active = false;
    }

    public void Celebrate()
    {
        foreach (var effect in areaParticles) effect.Play();
    }

    /// <param name="share">1 is as many as at the beginning.</param>
    public void SetFireworks(float share)
    {
        foreach (var effect in areaParticles) effect.RateScale = share;
    }

    public void ShowSeconds(float left)
    {
        var seconds = Math.Max(0, (int)left);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        textDuration.Text = Localization.GetFormat("Hall_Seconds", seconds);
    }

    public void ShowMultiplier(float multiplier)
    {
        var hundredths = (int)MathF.Round(multiplier * 100);
        if (textMultiplier is null || hundredths == shownHundredths) return;
        if (hundredths > shownHundredths) textMultiplier.Object.Parent!.PunchScale(0.2f, 0.5f);
        shownHundredths = hundredths;
        textMultiplier.Counts = true;
        textMultiplier.Text = "x" + Numbers.Format(hundredths / 100f, "0.00");
    }

    /// <summary>Two hands tap for as long as the player does not.</summary>
    public void Remind(bool shown)
    {
        if (reminds == shown) return;
        reminds = shown;
        Hands?.FadeTo(shown ? 1 : 0, 0.25f);
    }

    public void Ripple(Vector2 pixel)
    {
        if (!Object.ActiveInHierarchy) return;
        normalTap.Object.WorldPosition = new Vector3(pixel / Canvas.PixelsPerUnit, 0);
        normalTap.Emit(1);
    }

    protected override void OnDisable() => Hands?.Get<CanvasGroup>()?.Alpha = 0;

    /// <summary>The flame rides on the end of the heat and grows with it.</summary>
    protected override void OnUpdate()
    {
        if (Heat is null || Flame is null) return;
        var size = float.Lerp(SmallestFlame, LargestFlame, Heat.currentfill) / LargestFlame;
        Flame.Position = new Vector3(Heat.progressFill.Object.Size.X * (Heat.currentfill - 0.5f), 0, 0);
        Flame.Scale = new Vector2(size, size * (1 + 0.05f * MathF.Sin((float)Time.Now * 14)));
    }
}
