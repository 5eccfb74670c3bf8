using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController;

namespace Encore.Game;

/// <summary>What a tapper pays.</summary>
public enum ConcertTapperRewards
{
    Coins = 0,
    Shards = 1,
    GiftProgress = 2,

    /// <summary>Seconds on the countdown.</summary>
    Time = 3,
    Fame = 4,

    /// <summary>Tenths of an ability.</summary>
    Charge = 5,
}

/// <summary>A balloon at a concert, which pays when it is popped in time.</summary>
public class ConcertTapper : Tappable
{
    public ConcertTapperRewards rewardType;

    /// <summary>Pays for the taps before the last, too.</summary>
    public bool rewardsOnEachTap;

    /// <summary>What it is worth as a bonus.</summary>
    public int bonusReward;

    /// <summary>What each step of the combo adds.</summary>
    public float comboModifier = 1;

    protected ConcertTappersManager? manager;

    public int TotalReward => (int)MathF.Ceiling(comboModifier * (manager?.Combo ?? 0) + currentBase);
    public ConcertTapperRewards Type => rewardType;

    protected override bool IsPaused => manager?.game is { IsPause: true };

    public void Init(ConcertTappersManager _manager)
    {
        manager = _manager;
        Object.Active = false;
    }

    public void SetBaseReward(int newReward) => currentBase = newReward;

    public void SetBonusReward() => currentBase = bonusReward;

    /// <summary>In the lesson the hand comes along.</summary>
    public override void MoveTo(Vector3 place)
    {
        base.MoveTo(place);
        if (manager?.game is not { IsTutorial: true, HeatValue: >= ConcertTappersManager.LessonHeat } game) return;
        game.HideHand();
        game.ShowHand(place, HandsType.Down, secundary: false);
    }

    public override void Tap()
    {
        if (isTappable) base.Tap();
        else Log.Info("IS NOT TAPPABLE");
    }

    public override void TapsProgress()
    {
        base.TapsProgress();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Pop3");
        if (rewardsOnEachTap) manager?.GiveTapperReward(this, TotalReward);
    }

    public override void TapsCompleted()
    {
        manager?.game?.HideHand();
        manager?.game?.StartTutorial();
        Pop();
        manager?.AddCombo();
    }

    protected override void Expire()
    {
        EndLife();
        if (manager?.game is { IsTutorial: true } lesson)
        {
            // The hand must not stay with a balloon that is gone.
            lesson.HideHand();
            lesson.StartTutorial();
        }
        manager?.LoseCombo();
        Despawn();
    }

    /// <summary>Pays and leaves.</summary>
    protected void Pop()
    {
        EndLife();
        manager?.GiveTapperReward(this, TotalReward);
        completeParticles?.Play();
        Despawn();
    }
}
