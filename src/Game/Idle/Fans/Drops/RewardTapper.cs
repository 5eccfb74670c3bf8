using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A coin, heart, gem or clock that lies about for a while. Touching it is enough; no button is needed.</summary>
public partial class RewardTapper : Tappable, IPointerEnter
{
    private const float FeedbackScale = 0.7f, ClickSeconds = 0.3f;

    public RewardType rewardType;

    /// <summary>Fell in bonus time, and not from a fan's hand.</summary>
    public bool isBonus;

    /// <summary>In rising order: more money looks like more.</summary>
    public IconPerReward[] iconsPerRewards = [];

    /// <summary>Sound names; "" is silent.</summary>
    public string Tap_SFX = "", RewardSFX = "", DropSFX = "", SpawnSFX = "";

    public required SpriteRenderer spriteIcon;
    public required ParticleEmitter spawnParticle;

    /// <summary>Where it can be touched.</summary>
    public required Collider area;

    public sealed record IconPerReward(int Reward, Picture Sprite);

    public RewardType Type => rewardType;

    /// <summary>Neither a video nor a lesson costs the player any drops. Those of bonus time stand still with it; fans throw on, so theirs would pile up.</summary>
    protected override bool IsPaused => CommercialScreen.IsOnAir || TheAcademy.HoldsPlayer || (isBonus && !Zevra.IsSceneInView);

    /// <summary>What upgrades add to its life. Clocks fall in the academy, where there are none.</summary>
    private static float ExtraLife => ZTGameManager.Instance is null ? 0 : ZTGameManager.ConcertManager.ExtraTimeTappers;

    public void SetBaseReward(int newReward)
    {
        currentBase = newReward;
        foreach (var icon in iconsPerRewards)
            if (icon.Reward <= newReward) spriteIcon.Picture = icon.Sprite;
    }

    public override void Spawn(Vector3 worldPos, float extraDuration)
    {
        base.Spawn(worldPos, extraDuration + ExtraLife);
        area.Enabled = true;
        ShowLanded(true);
        Play(SpawnSFX);
        spawnParticle.Play();
    }

    public void OnPointerEnter(PointerEvent e) => Tap();

    public override void Tap()
    {
        if (!isTappable || Zevra.PopUp?.IsAnyPopupOpen() == true) return;
        Play(Tap_SFX);
        base.Tap();
    }

    public override void TapsCompleted()
    {
        EndLife();
        completeParticles?.Play();
        if (rewardType == RewardType.Time) Shorten();
        else Pay();
        // The pointer takes it on its way; the player's click, a moment later, is still meant for it and not for what lies behind.
        Delay(Despawn, ClickSeconds);
        // In bonus time that click heats the hall. Not at once: the press that took it is still on it, and heats nothing.
        if (rewardType != RewardType.Time && ZTGameManager.BonusTimeLoveUI.isDoingEffect) Delay(LetPointerThrough, 0);
    }

    public override void Despawn()
    {
        spawnParticle.Clear();
        spawnParticle.Stop();
        base.Despawn();
    }

    /// <summary>Takes it away unpaid, also if it is still in the air or was leaving already.</summary>
    public void Clear()
    {
        if (!Object.Active || !isTappable) return;
        EndLife();
        LetPointerThrough();
        Despawn();
    }

    private void LetPointerThrough() => area.Enabled = false;

    private void Pay()
    {
        var (amount, at) = (Worth(), Object.WorldPosition);
        var money = rewardType == RewardType.Coins ? CurrencyController.CurrencyType.Coins : CurrencyController.CurrencyType.Cash;
        if (rewardType == RewardType.Love) ZTGameManager.BonusTimeLoveUI.AddLove(amount, at, "OverUI");
        else ZTGameManager.CurrencyController.AddTo(money, amount, at.X, at.Y, "WorldUI");
        if (rewardType == RewardType.Coins) ZTGameManager.ConcertManager.CoinsTaken += amount;
        Play(RewardSFX);
        GiveCurrencyBFD.Show(spriteIcon.Object.WorldPosition, FeedbackScale)?.SetCurrencyReward(amount, rewardType);
    }

    /// <summary>What the line-up brings at this moment; in the lesson, what the drop was given.</summary>
    private int Worth() => !ZTTutorialController.Finished ? currentBase : rewardType switch
    {
        RewardType.Coins => ZTGameManager.ConcertManager.CoinsReward,
        RewardType.Love => ZTGameManager.ConcertManager.LoveReward,
        _ => 1,
    };

    /// <summary>A clock's worth is in per cent. With no stay to shorten it just goes.</summary>
    private void Shorten()
    {
        if (InteractionTimer.CutFromAny(currentBase)) Play(RewardSFX);
    }

    private static void Play(string sound)
    {
        if (sound.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}
