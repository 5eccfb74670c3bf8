using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Lets clocks pop up in the academy, each of which shortens a stay at a station. It outlives scene loads; its clocks
/// do not.
/// </summary>
public class AdTappersManager : ConcertTappersManager
{
    /// <summary>What a clock takes off as long as no offer says otherwise.</summary>
    private const int UsualPercent = 10;

    /// <summary>Half the width and height of the area around an idol.</summary>
    public float horizontalLimit = 2, verticalLimit = 1;

    private Routine? shower;

    /// <summary>The offer of a video after which clocks keep coming.</summary>
    public AdAccelerateTime? AdAccelerateTime { get; private set; }

    internal static AdTappersManager Declare() => new()
    {
        tappers = [TapperKinds.Clock()],
        boundsSize = new Rect(-2.4f, -2, 4.8f, 4),
        clearance = 0.55f,
        minWaitBetweenTappers = 1.5f,
        maxWaitBetweenTappers = 2.5f,
    };

    /// <summary>Forgets the clocks of the academy that was left.</summary>
    public void Initialize() => coinsPool.Clear();

    public void SetAdAccelerateTime(AdAccelerateTime adAccelerateTime) => AdAccelerateTime = adAccelerateTime;

    /// <summary>Clocks come all over the view for as long as the offer's bonus lasts. A second call begins anew.</summary>
    public override void StartSpawning()
    {
        shower?.Stop();
        shower = StartRoutine(SpawnInView());
    }

    /// <summary>One to three clocks around an idol.</summary>
    public void ForceSpawnTappersTarget(RiroInteractionController idol) =>
        StartRoutine(SpawnForceWithDelayTarget(ConcertTapperRewards.Time, idol.Object, Chance.Range(1, 4)));

    /// <summary>The player is about to leave this academy.</summary>
    public void ForceStop()
    {
        StopSpawning();
        AdAccelerateTime.OrNone()?.DisableButton();
    }

    public Vector3 GetSpawnPositionTarget(SceneObject target)
    {
        var reach = new Vector2(horizontalLimit, verticalLimit);
        return FreePlaceIn(new Rect(target.WorldPosition.AsVector2() - reach, 2 * reach));
    }

    /// <summary>A clock, whatever is asked for.</summary>
    public override ConcertTapper GetTapperInstance(ConcertTapperRewards tapperType, bool isBonus, bool isExtra = false)
    {
        prevTimeSpawn = Time.Now;
        return coinsPool.FindFree() ?? Make(tappers[0], coinsPool);
    }

    public override void GiveTapperReward(ConcertTapper tapper, int amount)
    {
        if (tapper.Type != ConcertTapperRewards.Time) return;
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_TickTock");
        InteractionTimer.CutFromAny(AdAccelerateTime?.percentageSecondsRewarded ?? UsualPercent);
    }

    private IEnumerator<Wait> SpawnForceWithDelayTarget(ConcertTapperRewards type, SceneObject target, int amount)
    {
        // An idol's object is replaced when it gets up.
        for (var i = 0; i < amount && target.IsAlive() && !PictureCameraController.cameraStatus; i++)
        {
            GetTapperInstance(type, isBonus: false).Spawn(GetSpawnPositionTarget(target), 0);
            yield return Wait.Seconds(BurstPause);
        }
    }

    private IEnumerator<Wait> SpawnInView()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.While(static () => ZTGameManager.Instance?.cameraController.OrNone() is { IsFocusing: true });
        while (AdAccelerateTime is { isOnTappers: true } offer)
        {
            if (offer.IsWaiting)
            {
                yield return Wait.NextFrame;
                continue;
            }
            if (Time.Now - prevTimeSpawn <= minWaitBetweenTappers) yield return Wait.Seconds(frequencyCheck);
            if (Camera.Main is { } view) boundsSize = new Rect(view.Object.WorldPosition.AsVector2() - boundsSize.Size / 2, boundsSize.Size);
            GetTapperInstance(ConcertTapperRewards.Time, isBonus: false).Spawn(GetSpawnPosition(), additionalTappersLifetime);
            yield return Wait.Seconds(Chance.Range(minWaitBetweenTappers, maxWaitBetweenTappers));
        }
    }
}
