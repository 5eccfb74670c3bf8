using Encore.Engine;

namespace Encore.Game;

// When tappers come, and which.
public partial class ConcertTappersManager
{
    /// <summary>In the lesson none comes to a cooler crowd.</summary>
    public const float LessonHeat = 0.5f;

    protected const float BurstPause = 0.25f;

    /// <summary>None ever comes to a cooler crowd.</summary>
    private const float LeastHeat = 0.15f;

    /// <summary>Seconds between two tappers that charge.</summary>
    public float minWaitBetweenTappers = 4, maxWaitBetweenTappers = 7;

    /// <summary>Seconds between two tappers with rewards, and until the crowd is asked again.</summary>
    protected float waitTappers, frequencyCheck = 0.5f;

    /// <summary>Seconds that each tapper lives on top of its own, but for those of a burst.</summary>
    protected float additionalTappersLifetime;

    private readonly List<ConcertTapperRewards> openKinds = [];

    /// <summary>How many tappers were dealt.</summary>
    private int coinsSpawned, shardsSpawned, fameSpawned;

    /// <summary>Off in the lesson while its one tapper is up.</summary>
    public bool CanSpawnNew { get; private set; } = true;

    public virtual void StartSpawning()
    {
        if (game is null) return;
        waitTappers = game.TimeToSpawn;
        TakeTotals();
        StartRoutine(SpawnRewards(game));
        if (!game.IsTutorial) StartRoutine(SpawnCharges(game));
    }

    /// <summary>Sends all away but the gifts. They can be popped while they go.</summary>
    public void StopSpawning()
    {
        StopAllRoutines();
        foreach (var pool in (ReadOnlySpan<TapperPool<ConcertTapper>>)[coinsPool, shardsPool, famePool, timePool, chargePool]) pool.DespawnAll();
    }

    /// <summary>Some bonus tappers of one kind in a row, however cool the crowd is.</summary>
    public void ForceSpawnTappers(ConcertTapperRewards type, int amount)
    {
        if (game is not { ConcertInProgress: false }) StartRoutine(Burst(type, amount));
    }

    public void ChangeFrequencySpawn()
    {
        waitTappers = Math.Clamp((game?.TimeToSpawn ?? waitTappers) - 0.2f, 0.1f, 1000);
        frequencyCheck = 0.25f;
    }

    public void IncreaseLifetime(float timeToAdd) => additionalTappersLifetime += timeToAdd;

    /// <summary>Some of the concert's rewards are still to be dealt.</summary>
    public bool HasSpawners() => OpenKinds().Count > 0;

    /// <summary>One that carries a part of the concert's rewards and, when those are dealt, a bonus.</summary>
    public ConcertTapper? GetAvailableTapper()
    {
        var isLesson = game is { IsTutorial: true };
        if (OpenKinds() is { Count: > 0 } kinds)
        {
            var kind = Chance.Pick(kinds);
            // In the lesson they never run out.
            if (!isLesson) CountDealt(kind);
            return GetTapperInstance(kind, isBonus: false);
        }
        if (isLesson) return null;
        if (GiftObtained && tappers[GiftEntry].probabilityBonus > 0)
        {
            tappers[CoinEntry].probabilityBonus += tappers[GiftEntry].probabilityBonus;
            tappers[GiftEntry].probabilityBonus = 0;
            CalculateWeights();
        }
        return GetTapperInstance(tappers[GetRandomTapperIndex()].Kind, isBonus: true);
    }

    private List<ConcertTapperRewards> OpenKinds()
    {
        openKinds.Clear();
        if (coinsSpawned < game?.CoinsSpawners) openKinds.Add(ConcertTapperRewards.Coins);
        if (shardsSpawned < game?.ShardsSpawners) openKinds.Add(ConcertTapperRewards.Shards);
        if (fameSpawned < game?.FameSpawners) openKinds.Add(ConcertTapperRewards.Fame);
        return openKinds;
    }

    private void CountDealt(ConcertTapperRewards kind)
    {
        if (kind == ConcertTapperRewards.Coins) coinsSpawned++;
        else if (kind == ConcertTapperRewards.Shards) shardsSpawned++;
        else fameSpawned++;
    }

    private static bool IsHotEnough(IConcertGame concert) => Chance.Range(LeastHeat, 1) <= concert.HeatValue;

    private IEnumerator<Wait> SpawnRewards(IConcertGame concert)
    {
        while (concert.ConcertInProgress)
        {
            if ((concert.IsTutorial && concert.HeatValue < LessonHeat) || !CanSpawnNew) yield return Wait.NextFrame;
            else if (!IsHotEnough(concert)) yield return Wait.Seconds(frequencyCheck);
            else
            {
                if (GetAvailableTapper() is { } tapper) Release(tapper, concert.IsTutorial);
                yield return Wait.Seconds(waitTappers);
            }
        }
    }

    private void Release(ConcertTapper tapper, bool alone)
    {
        tapper.Spawn(GetSpawnPosition(), additionalTappersLifetime);
        if (!alone) return;
        CanSpawnNew = false;
        tapper.onDespawn = () => CanSpawnNew = true;
    }

    private IEnumerator<Wait> SpawnCharges(IConcertGame concert)
    {
        while (concert.ConcertInProgress)
        {
            var wait = frequencyCheck;
            if (IsHotEnough(concert))
            {
                if (Time.Now - prevTimeSpawn <= minWaitBetweenTappers) yield return Wait.Seconds(frequencyCheck);
                if (concert.AbilitiesManager.HasIdolsToFill())
                {
                    Release(GetTapperInstance(ConcertTapperRewards.Charge, isBonus: true), alone: false);
                    wait = Chance.Range(minWaitBetweenTappers, maxWaitBetweenTappers);
                }
            }
            yield return Wait.Seconds(wait);
        }
    }

    private IEnumerator<Wait> Burst(ConcertTapperRewards kind, int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            GetTapperInstance(kind, isBonus: true).Spawn(GetSpawnPosition(), 0);
            yield return Wait.Seconds(BurstPause);
        }
    }
}
