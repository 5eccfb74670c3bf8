using Encore.Engine;

namespace Encore.Game.TapBeat;

/// <summary>The rhythm game: counts hits and tells everybody on stage about them.</summary>
public partial class MinigameManager : Component, IOwnsBackKey
{
    public delegate void MinigameEvent();

    public static MinigameManager? Instance { get; private set; }

    public required Character character;
    public required InterstitialController interstitialController;
    public required UserIdolsDataMinigame userIdolsDataMinigame;
    public required MinigameUserSave minigameUserSave;
    public required BeatController beatController;
    public required ProgressController progressController;

    /// <summary>Where the sparks of hit notes fly.</summary>
    public required SceneObject beatVFXTarget;
    public required MinigameObjectPooler objectPooler;
    public required ParticleEmitter beatVFXTargetInterpolationDoneParticleSystem;

    public event MinigameEvent? onMissHit, onGoodHit, onPerfectHit, onComboIncrease, onComboReset, onPlay, onEnd;

    public InterstitialController InterstitialController => interstitialController;
    public UserIdolsDataMinigame DataMinigame => userIdolsDataMinigame;
    public MinigameUserSave MinigameUserSave => minigameUserSave;
    public BeatController BeatController => beatController;
    public SceneObject BeatVFXTarget => beatVFXTarget;
    public MinigameObjectPooler ObjectPooler => objectPooler;

    public int MaxCombo { get; set; }
    public int ComboCount { get; set; }
    public int GoodCount { get; set; }
    public int PerfectCount { get; set; }

    public int HitCount => GoodCount + PerfectCount;
    public int HitPoints => GoodCount + 2 * PerfectCount;

    /// <summary>From 0 to 100: a good hit is worth half a perfect one.</summary>
    public float ScorePercentage => TrackData is { notesCount: > 0 } song ? HitPoints / (2f * song.notesCount) * 100 : 0;

    /// <summary>From 0 to 1: how much of the song was hit at all.</summary>
    public float Progress => TrackData is { notesCount: > 0 } song ? (float)HitCount / song.notesCount : 0;

    public void InvokePerfectHit()
    {
        PerfectCount++;
        onPerfectHit?.Invoke();
        InvokeIncreaseCombo();
    }

    public void InvokeGoodHit()
    {
        GoodCount++;
        onGoodHit?.Invoke();
        InvokeIncreaseCombo();
    }

    public void InvokeIncreaseCombo()
    {
        ComboCount++;
        MaxCombo = Math.Max(MaxCombo, ComboCount);
        onComboIncrease?.Invoke();
    }

    public void InvokeMissHit()
    {
        onMissHit?.Invoke();
        InvokeResetCombo();
    }

    public void InvokeResetCombo()
    {
        ComboCount = 0;
        onComboReset?.Invoke();
    }

    public void PlayBeatVFXTargetInterpolationDone() => beatVFXTargetInterpolationDoneParticleSystem.Play();

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        Time.Scale = 1;
        if (Instance == this) Instance = null;
    }
}
