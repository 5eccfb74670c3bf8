/*
 * Takes one idol's ability through its states: empty, charging, lit, ready, used. Setup and
 * ResetAbility both go through Open, which empties the button; TogleFill then makes it the one
 * that charges. OnUpdate adds charge until LightUp makes it ready, and the next tap starts Fire,
 * which closes it. The flags onCooldown, abilityUsed and isLit hold the state, and WantsCharge is
 * true only while the ability is neither lit, ready nor used.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's button: it charges, glows, and fires the ability of the idol's personality once.</summary>
public partial class AbilityDisplay : Component, IPointerClick
{
    /// <summary>The ring closes only when the ability is ready.</summary>
    private const float NearlyFull = 0.95f;
    private const float ReadyDelay = 0.1f, WaitingAlpha = 0.55f;

    public required SpriteRing progressBar;
    public required SpriteRenderer icon;

    /// <summary>Show while it is ready, and while it is the one that charges.</summary>
    public required SceneObject readyIndicator, arrow;
    public required Collider coll;
    public required ParticleEmitter recharge, heatUp, readyParticles, changeParticle;

    /// <summary>Knows the triggers "Open", "Ready" and "Close".</summary>
    public required Animator canvasAnim;

    public string SFX_Change = "SFX_Ability_Change", SFX_UseAbility = "SFX_Ability_Use";
    public Personality abilityType;

    /// <summary>The charge that it needs, and what is taken off the idol's level for the charge of a second.</summary>
    public float timeToSpecial = 20, levelModifier = 1.25f;

    /// <summary>
    /// While this is null, taps do nothing and no charge comes with time.
    /// </summary>
    public ConcertAbilitiesManager? manager;

    private RiroData riroData = new();
    private float timer, fillSpeedModifier = 0.25f;
    private bool onCooldown = true, abilityUsed, isLit;

    /// <summary>Charged.</summary>
    public bool IsFill => !onCooldown;
    public bool UsedAbility => abilityUsed;
    public bool IsCharging { get; private set; }
    public bool WantsCharge => onCooldown && !abilityUsed && !isLit;

    public void Setup(Personality personality, RiroData idol)
    {
        (abilityType, riroData) = (personality, idol);
        icon.Picture = AbilityScreen.IconOf(personality);
        progressBar.Tint = AbilityScreen.ColorOf(personality);
        Open();
    }

    /// <summary>Comes back, empty.</summary>
    public void ResetAbility()
    {
        // A LightUp still waiting out its delay would otherwise make the emptied button ready.
        StopAllRoutines();
        Open();
        recharge.Play();
    }

    public void TogleFill(bool fill)
    {
        // A request to fill is ignored unless the button wants charge. One that wants it but has
        // to wait is dimmed.
        arrow.Active = IsCharging = fill && WantsCharge;
        icon.Tint = Color.White.WithAlpha(WantsCharge && !IsCharging ? WaitingAlpha : 1);
    }

    /// <param name="percentage">In tenths of a full charge.</param>
    public void AddFillPercentage(float percentage) => AddCharge(timeToSpecial * percentage / 10);

    public void SetFillModifier(float newModifier) => fillSpeedModifier = newModifier;

    public void OnPointerClick(PointerEvent e) => TapRiro();

    public void TapRiro()
    {
        if (abilityUsed || manager?.game is not { ConcertInProgress: true } game) return;
        // Also true for the button that is charging already. Between lit and ready neither this
        // nor IsFill holds, so a tap only punches the icon.
        if (WantsCharge)
        {
            changeParticle.Play();
            manager.ChangeFillObjective(this);
            Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Change);
        }
        else if (IsFill && !manager.IsFiring) StartRoutine(Fire(manager, game));
        else icon.Object.PunchScale(icon.Object.Scale * 0.3f, 0.4f);
    }

    /// <summary>Goes, used or not.</summary>
    public void Close()
    {
        if (abilityUsed) return;
        (abilityUsed, coll.Enabled) = (true, false);
        TogleFill(false);
        readyParticles.Stop();
        canvasAnim.SetTrigger("Close");
    }

    protected override void OnUpdate()
    {
        if (!IsCharging) return;
        // Open sets the modifier to 1, so an idol of level 1 gains 1 + 1 - 1.25 = 0.75 a second
        // and fills 20 in about 27 seconds; level 2 gains 1.75 and needs about 11.
        if (manager is { AutoFill: true }) AddCharge(Time.Delta * (fillSpeedModifier + riroData.level - levelModifier));
        if (timer >= timeToSpecial) StartRoutine(LightUp());
    }

    private void Open()
    {
        (timer, fillSpeedModifier) = (0, 1);
        (onCooldown, abilityUsed, isLit) = (true, false, false);
        (Object.Active, coll.Enabled, readyIndicator.Active) = (true, true, false);
        progressBar.Amount = 0;
        // Comes after the flags, because TogleFill reads WantsCharge.
        TogleFill(false);
        canvasAnim.SetTrigger("Open");
    }

    private void AddCharge(float amount)
    {
        if (!WantsCharge) return;
        timer += amount;
        // Only OnUpdate of the charging button starts LightUp, so one filled by AddFillPercentage
        // while it waits stays at 0.95 until its turn.
        progressBar.Amount = Math.Clamp(timer / timeToSpecial, 0, 1) * NearlyFull;
    }

    private IEnumerator<Wait> LightUp()
    {
        (isLit, readyIndicator.Active, progressBar.Amount) = (true, true, 1);
        // Ends IsCharging, so OnUpdate does not start this routine again.
        TogleFill(false);
        readyParticles.Play();
        canvasAnim.SetTrigger("Ready");
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Ability_Ready");
        yield return Wait.Seconds(ReadyDelay);
        onCooldown = false;
        manager?.EndFill();
    }
}
