using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A kind of drop, and how likely it is.</summary>
public sealed class Tapper : TapperOdds
{
    public required RewardType type;
    public required Template rewardTapper;

    /// <summary>Made before the first is needed, while the screen is still covered.</summary>
    public int stock;

    public readonly TapperPool<RewardTapper> pool = [];
}

/// <summary>Keeps the hall's drops for their next use: those that fans throw, and those of bonus time.</summary>
public class TapperManager : Component
{
    public Tapper[] tappers =
    [
        new() { type = RewardType.Coins, rewardTapper = DropLook.Coin(), probabilitySpawn = 100, stock = 12 },
        new() { type = RewardType.Love, rewardTapper = DropLook.Heart(), probabilitySpawn = 55, stock = 8 },
    ];

    public Tapper[] bonusTappers =
    [
        new() { type = RewardType.Coins, rewardTapper = DropLook.Coin(), probabilitySpawn = 70, stock = 8 },
        new() { type = RewardType.Love, rewardTapper = DropLook.Heart(), probabilitySpawn = 25, stock = 4 },
        new() { type = RewardType.Shards, rewardTapper = DropLook.Gem(), probabilitySpawn = 5, stock = 3 },
    ];

    private readonly Random rand = TapperOdds.MakeDice();
    private double accumulatedWeights;

    public static TapperManager? Instace { get; private set; }

    protected override void OnCreate()
    {
        Instace = this;
        accumulatedWeights = TapperOdds.Accumulate(bonusTappers, static kind => kind.probabilitySpawn);
    }

    protected override void OnStart()
    {
        foreach (var kind in tappers.Concat(bonusTappers))
            while (kind.pool.Count < kind.stock) Make(kind);
        ZTGameManager.TransitionController.OnReturnToVizevaz += TakeMoney;
    }

    protected override void OnQuit() => TakeMoney();

    protected override void OnDestroy()
    {
        if (Instace == this) Instace = null;
    }

    /// <summary>
    /// A drop that is ready to be spawned. Null for kinds that do not fall here: clocks, and gems outside bonus time. Nothing falls any
    /// more when nobody could pick it up.
    /// </summary>
    public RewardTapper? GetTapperInstance(RewardType tapperType, bool bonus) =>
        !ZTGameManager.TransitionController.IsLeaving && !ZTGameManager.ConcertManager.IsOver && KindOf(tapperType, bonus) is { } kind
            ? kind.pool.FindFree() ?? Make(kind) : null;

    public RewardTapper? GetRandomBonusTapper() =>
        bonusTappers.Length > 0 ? GetTapperInstance(bonusTappers[TapperOdds.Draw(bonusTappers, accumulatedWeights, rand)].type, bonus: true) : null;

    /// <summary>A drop of that kind as often as its chance says, else null.</summary>
    public RewardTapper? TryGetTapper(RewardType type) =>
        Chance.Range(1, 100) <= KindOf(type, bonus: false)?.probabilitySpawn ? GetTapperInstance(type, bonus: false) : null;

    /// <summary>Pays the money that lies about when nobody can pick it up any more.</summary>
    public void TakeMoney()
    {
        foreach (var kind in tappers.Concat(bonusTappers))
            foreach (var drop in kind.pool)
                if (kind.type != RewardType.Love && drop is { Object.Active: true, isTappable: true }) drop.TapsCompleted();
    }

    /// <summary>Takes all drops away; they pay nothing any more.</summary>
    public void ClearSpawners()
    {
        foreach (var kind in tappers.Concat(bonusTappers))
            foreach (var drop in kind.pool) drop.Clear();
    }

    private Tapper? KindOf(RewardType type, bool bonus)
    {
        foreach (var kind in bonus ? bonusTappers : tappers)
            if (kind.type == type) return kind;
        return null;
    }

    private RewardTapper Make(Tapper kind)
    {
        kind.pool.Add(kind.rewardTapper.Instantiate<RewardTapper>(Object));
        return kind.pool[^1];
    }
}
