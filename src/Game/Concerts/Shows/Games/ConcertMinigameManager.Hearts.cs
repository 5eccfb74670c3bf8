using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController;

namespace Encore.Game;

// Taps raise hearts, and catch them.
public partial class ConcertMinigameManager
{
    private const float TimePerTap = 0.025f, SlowCooldown = 2.5f;

    /// <summary>Bursts where a heart is caught, and under any finger but the first.</summary>
    public required ParticleEmitter particleTap, secondTap;

    /// <summary>Seconds that a bubble lives, and that its fan rests after it.</summary>
    public float minDuration = 3, maxDuration = 5, couldown = 1;

    /// <summary>So far beside a bubble a tap still catches it.</summary>
    public float radiusTouch = 2.5f;

    private readonly Collider[] hits = new Collider[5];

    /// <summary>What one bubble holds, what all bubbles so far have held, and what was caught of it.</summary>
    private int spawnerValue, currentHearts, rewardCount;

    /// <summary>A heart rises when the taps have added up to 1.</summary>
    private float valuePerTap, tapValue;
    private Routine? waitingHeartFan;
    private int indexSound;
    private bool isIncrement = true;

    /// <summary>How much of the main reward there is to catch.</summary>
    public int TotalReward { get; private set; }

    public ParticleEmitter ParticleTouch => particleTap;

    /// <summary>Each reading gives the next of 1, 2, 3, 2, 1 and so on.</summary>
    public int IndexSound
    {
        get
        {
            indexSound += isIncrement ? 1 : -1;
            isIncrement = indexSound < (isIncrement ? 3 : 2);
            return indexSound;
        }
    }

    /// <param name="Position">In pixels.</param>
    /// <param name="Index">Which finger.</param>
    public void onTouch(Vector3 Position, int Index)
    {
        var place = InWorld(Position.AsVector2());
        if (RipeNear(place) is not { } fan)
        {
            AnswerTap(Index == 0 ? normalTap : secondTap, place, TimePerTap);
            Charge();
            return;
        }
        particleTap.Object.WorldPosition = place;
        fan.RemoveBubble();
        managerTapper.AddCombo();
        if (!IsTutorial) return;
        HideHand();
        ShowHand(Anywhere, HandsType.Select, secundary: true);
    }

    /// <summary>A bubble was caught.</summary>
    public void ObtainReward()
    {
        if (rewardCount >= TotalReward) return;
        rewardCount += Math.Min(spawnerValue, TotalReward - rewardCount);
        loveFill?.SetReward(rewardCount);
        hint.Active = false;
        GetRewards();
        if (!IsTutorial) return;
        if (rewardCount > 2) ReportOnce("T_HalfConcert");
        if (rewardCount == TotalReward) FinishGame();
    }

    public void SendAnalytic() => ReportOnce("T_FirstTapParticle");

    public void IncreaseFameFrequiency() => couldown = SlowCooldown;

    protected override void OnPress(Press press)
    {
        if (!IsOver) onTouch(new(press.Position, 0), press.Index);
    }

    private FanInteractionController? RipeNear(Vector3 place)
    {
        var count = Colliders.AllNear(place.AsVector2(), radiusTouch, hits);
        for (var i = 0; i < count; i++)
            if (hits[i].Get<FanInteractionController>() is { HasBubble: true, CanTap: true } fan) return fan;
        return null;
    }

    private void Charge()
    {
        // The lesson shows one heart at a time.
        var waits = waitingHeartFan is { IsRunning: true } || (IsTutorial && rewardCount < currentHearts);
        if (waits || currentHearts >= TotalReward || fansInteractions.Count == 0) return;
        tapValue += valuePerTap;
        if (tapValue < 1) return;
        tapValue -= 1;
        currentHearts += Math.Min(spawnerValue, TotalReward - currentHearts);
        waitingHeartFan = StartRoutine(RaiseHeart());
        if (IsTutorial) HideHand();
    }

    private IEnumerator<Wait> RaiseHeart()
    {
        FanInteractionController fan;
        do
        {
            fan = Chance.Pick(fansInteractions);
            yield return Wait.NextFrame;
        }
        while (fan.HasBubble);
        fan.GenerateBuble(Chance.Range(minDuration, maxDuration), couldown);
    }
}
