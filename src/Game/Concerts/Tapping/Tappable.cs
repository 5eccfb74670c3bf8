using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Something in the world that wants a number of taps before its life is over. Its object is inactive while it waits in a
/// <see cref="TapperPool{T}"/> and is scaled from 0 to 1 and back, so its size belongs to a child.
/// </summary>
public abstract class Tappable : Component, IPointerClick, ITappedFast
{
    private const float ScaleSeconds = 1, BlendSeconds = 0.25f;

    /// <summary>The upper bound is not drawn.</summary>
    public int minTaps = 1, maxTaps = 1;
    public float minLifeTime = 3, maxLifeTime = 4;

    /// <summary>Empties with the life.</summary>
    public SpriteRing? fillProgress;

    /// <summary>Takes one of the two colours.</summary>
    public SpriteRenderer? fillSprite;
    public Color normalColor = Color.White, pauseColor = Color.White;

    /// <summary>Gets the trigger "Tap".</summary>
    public Animator? anim;
    public ParticleEmitter? tapParticles, completeParticles;

    public int tapsRequiredForReward, tapCounter;

    /// <summary>What it is worth.</summary>
    public int currentBase;
    public bool isTappable;
    public float _lifetime, timeAlive;

    /// <summary>Runs whenever it begins to leave, tapped or not.</summary>
    public Action? onDespawn;

    private bool isAging;

    /// <summary>From <see cref="normalColor"/> at 0 to <see cref="pauseColor"/> at 1.</summary>
    private float pallor;

    /// <summary>It does not age meanwhile, and turns pale.</summary>
    protected virtual bool IsPaused => false;

    /// <summary>Grows at a place and begins to age.</summary>
    public virtual void Spawn(Vector3 worldPos, float extraDuration)
    {
        MoveTo(worldPos);
        Appear(extraDuration, ages: true);
        GrowTo(1);
    }

    /// <summary>Goes on living at another place.</summary>
    public virtual void MoveTo(Vector3 place) => Object.WorldPosition = place;

    /// <summary>Shrinks, and is free for its pool then. It takes taps meanwhile, unless <see cref="isTappable"/> is cleared.</summary>
    public virtual void Despawn()
    {
        isAging = false;
        onDespawn?.Invoke();
        Object.ScaleTo(0, ScaleSeconds, Easing.OutQuart).Then(OnCompleteDespawnTween);
    }

    public virtual void OnPointerClick(PointerEvent e) => Tap();

    /// <summary>Counts one tap, however it came about.</summary>
    public virtual void Tap()
    {
        if (!isTappable) return;
        anim?.SetTrigger("Tap");
        if (++tapCounter < tapsRequiredForReward) TapsProgress();
        else TapsCompleted();
    }

    /// <summary>A tap before the last.</summary>
    public virtual void TapsProgress() => tapParticles?.Play();

    /// <summary>The last tap: call <see cref="EndLife"/>, pay, and <see cref="Despawn"/>.</summary>
    public abstract void TapsCompleted();

    /// <summary>The life is over before the last tap.</summary>
    protected virtual void Expire() => Despawn();

    /// <summary>Begins a new life where it stands, at full size and with taps and seconds drawn anew.</summary>
    /// <param name="extraDuration">Seconds on top of those drawn.</param>
    /// <param name="ages">Otherwise it stays until it is tapped.</param>
    protected void Appear(float extraDuration, bool ages)
    {
        _lifetime = Chance.Range(minLifeTime, maxLifeTime) + extraDuration;
        tapsRequiredForReward = Chance.Range(minTaps, maxTaps);
        (tapCounter, timeAlive, pallor) = (0, 0, 0);
        (isTappable, isAging) = (true, ages);
        fillSprite?.Tint = normalColor;
        fillProgress?.Amount = 1;
        Object.StopTweens();
        Object.Scale = Vector2.One;
        Object.Active = true;
    }

    protected void GrowTo(float scale)
    {
        Object.Scale = Vector2.Zero;
        Object.ScaleTo(scale, ScaleSeconds, Easing.OutElastic);
    }

    /// <summary>No more taps, no more aging, and an empty ring.</summary>
    protected void EndLife()
    {
        StopAllRoutines();
        (isTappable, isAging) = (false, false);
        fillProgress?.Amount = 0;
    }

    protected override void OnUpdate()
    {
        if (!isAging) return;
        var isPaused = IsPaused;
        if (pallor != (isPaused ? 1 : 0))
        {
            pallor = Math.Clamp(pallor + (isPaused ? 1 : -1) * Time.Delta / BlendSeconds, 0, 1);
            fillSprite?.Tint = Color.Lerp(normalColor, pauseColor, pallor);
        }
        if (isPaused) return;
        timeAlive += Time.Delta;
        fillProgress?.Amount = 1 - Math.Clamp(timeAlive / _lifetime, 0, 1);
        if (timeAlive <= _lifetime) return;
        isAging = false;
        Expire();
    }

    private void OnCompleteDespawnTween() => Object.Active = false;
}
