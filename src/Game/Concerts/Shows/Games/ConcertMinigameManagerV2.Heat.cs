using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The heat of the crowd, and all that follows it.
public partial class ConcertMinigameManagerV2
{
    private const float DrainStep = 0.1f, PunchSize = 2, PunchSeconds = 0.5f;

    /// <summary>Ten tenths are a little more than 1.</summary>
    private const float Rounding = 1e-4f;

    /// <summary>The least seconds between two sounds of a kind.</summary>
    public sealed record SFX_Times(float timePerTap, float timePerCrowd, float timePerHeavyCrowd, float timePerFireWorks);

    public int tapsToFill = 10, secondsToEmpty = 10;

    /// <summary>Taps lead no higher; an ability may.</summary>
    public float maxHeatValue = 1;

    /// <summary>From the meter's value to the heat.</summary>
    public AnimationCurve emissionLerp = AnimationCurve.Between(0, 1, 1, Easing.Linear);

    public required FillMeter fillMeter;

    /// <summary>Flames and the face of the idol who lit them, while the meter is over-full.</summary>
    public required SceneObject overHeat, heatBadge;
    public required Image imgRiroHeat;

    /// <summary>Come as thick, and shine as bright, as the crowd is hot.</summary>
    public required ParticleEmitter areaParticles;
    public required IReadOnlyList<Renderer> lights;

    public string heavyCrowd = "SFX_Crowd_Heavy", ligthCrowd = "SFX_Crowd_Light", fireWorks = "SFX_Fireworks";
    public SFX_Times timesSFX = new(0.05f, 4, 6, 3);

    private float tapValue, heatValue, defaulEmission, sinceDrain;
    private double prevCrowd = double.NegativeInfinity, prevHeavyCrowd = double.NegativeInfinity, prevFireWorks = double.NegativeInfinity;
    private bool isDraining;

    public override float HeatValue => heatValue;

    public override void FillHeatMetter(float heatValue, int RiroID)
    {
        tapValue = heatValue;
        if (idols.Find(idol => idol.RiroData.id == RiroID)?.RiroData.Entry is { } entry)
        {
            imgRiroHeat.Picture = entry.Portrait;
            heatBadge.PunchScale(PunchSize, PunchSeconds);
            fillMeter.Object.PunchScale(PunchSize, PunchSeconds);
        }
        ShowHeat();
    }

    private void HeatUp(Vector3 place)
    {
        AnswerTap(normalTap, place, timesSFX.timePerTap);
        var raised = tapValue + 1f / tapsToFill;
        if (raised <= maxHeatValue + Rounding) tapValue = Math.Min(raised, maxHeatValue);
        ShowHeat();
    }

    /// <summary>In steps of its own length, so that slow frames do not keep the crowd warm.</summary>
    private void Drain()
    {
        for (sinceDrain += Time.Delta; sinceDrain >= DrainStep && ConcertInProgress; sinceDrain -= DrainStep)
        {
            tapValue = Math.Max(0, tapValue - DrainStep / secondsToEmpty);
            timeElpse += DrainStep;
            ShowHeat();
        }
    }

    private void ShowHeat()
    {
        var isOverFull = tapValue > maxHeatValue + Rounding;
        heatValue = emissionLerp.At(Math.Clamp(tapValue, 0, 1));
        overHeat.Active = heatBadge.Active = isOverFull;
        hint.Active = heatValue <= 0 && !IsTutorial;
        fillMeter.SetProgress(heatValue, isOverFull);
        areaParticles.RateScale = defaulEmission * heatValue;
        for (var i = 0; i < lights.Count; i++) lights[i].Tint = Color.White.WithAlpha(heatValue);

        if (heatValue >= 0.5f) Sound(ligthCrowd, ref prevCrowd, timesSFX.timePerCrowd);
        if (heatValue >= 0.8f) Sound(heavyCrowd, ref prevHeavyCrowd, timesSFX.timePerHeavyCrowd);
        if (heatValue >= 0.25f) Sound(fireWorks, ref prevFireWorks, timesSFX.timePerFireWorks);
        if (isDraining && heatValue < 0.7f && managerTapper.CanSpawnNew) StartTutorial();
    }

    private static void Sound(string name, ref double last, float gap)
    {
        if (Time.Now - last <= gap) return;
        last = Time.Now;
        Zevra.AudioManager?.PlaySoundOneShotByName(name);
    }
}
