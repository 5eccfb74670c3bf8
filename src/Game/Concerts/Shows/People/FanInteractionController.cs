using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;
using static Encore.Game.ZiraReduvazo.ZTTutorialController;

namespace Encore.Game;

/// <summary>A fan who cheers and, in the garden, sends up hearts. It has nothing to say when it is tapped.</summary>
public class FanInteractionController : NInteractionController
{
    /// <summary>The part of its life in which a bubble grows.</summary>
    private const float Growing = 0.1f;
    private const float LessonCooldown = 0.25f;

    private static readonly string[] RipeSounds = ["SFX_HeartParticle1", "SFX_HeartParticle2"];

    public required Animator Anim;
    public required FanBubble bubble;

    /// <summary>Around the bubble, and on only while there is one.</summary>
    public required Collider collider;

    private ConcertMinigameManager? manager;
    private float cooldown, HeartDuration;
    private Routine? waitDuration, WaitingToGenNew;

    /// <summary>A bubble is up, or the fan still rests after one.</summary>
    public bool HasBubble { get; set; }

    /// <summary>The bubble is ripe.</summary>
    public bool CanTap { get; private set; }

    public void Init(ConcertMinigameManager concertManager, CurrencyType type)
    {
        manager = concertManager;
        bubble.Hold(type);
    }

    public override void OnPointerClick(PointerEvent eventData) { }

    public void GenerateBuble(float duration, float newCooldown)
    {
        if (HasBubble || manager is null) return;
        (HasBubble, CanTap, collider.Enabled) = (true, false, true);
        (HeartDuration, cooldown) = (duration, manager.IsTutorial ? LessonCooldown : newCooldown);
        waitDuration = StartRoutine(Live(manager));
        if (!manager.IsTutorial) return;
        manager.HideHand();
        manager.ShowHand(new Vector3(collider.Bounds.Center, 0), HandsType.Down, secundary: false);
    }

    /// <summary>Catches a ripe bubble.</summary>
    public void RemoveBubble()
    {
        if (!HasBubble || !CanTap || manager is null) return;
        if (manager.IsTutorial) manager.SendAnalytic();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_SpeedUp" + Numbers.Plain(manager.IndexSound));
        manager.ParticleTouch.Play();
        DropBubble();
        WaitingToGenNew = StartRoutine(Rest(repeats: false));
        manager.ObtainReward();
    }

    /// <summary>Takes the bubble away, and with it whatever was to follow.</summary>
    public void DropBubble()
    {
        waitDuration?.Stop();
        WaitingToGenNew?.Stop();
        Burst();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        collider.Enabled = false;
    }

    // The animator below has begun by now.
    protected override void OnStart() => Anim.Play(Chance.Pick(Anim.Controller!.Layers[0].States).Name, from: Chance.Value);

    private IEnumerator<Wait> Live(ConcertMinigameManager game)
    {
        for (var age = 0f; age < HeartDuration; age += game.IsPause ? 0 : Time.Delta)
        {
            var growth = age / (Growing * HeartDuration);
            bubble.Show(growth, HeartDuration - age);
            if (growth >= 1 && !CanTap)
            {
                CanTap = true;
                Zevra.AudioManager?.PlaySoundOneShotByName(Chance.Pick(RipeSounds));
            }
            yield return Wait.NextFrame;
        }
        Burst();
        if (game.IsTutorial) game.HideHand();
        WaitingToGenNew = StartRoutine(Rest(repeats: true));
    }

    /// <param name="repeats">The bubble was not caught, and comes again: no heart is ever lost.</param>
    private IEnumerator<Wait> Rest(bool repeats)
    {
        yield return Wait.Seconds(cooldown);
        HasBubble = false;
        if (repeats) GenerateBuble(HeartDuration, cooldown);
    }

    private void Burst()
    {
        (CanTap, collider.Enabled) = (false, false);
        bubble.Hide();
    }
}
