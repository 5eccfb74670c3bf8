using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>Keeps the tappers of a concert: makes them, finds places for them, and counts what they paid.</summary>
public partial class ConcertTappersManager : Component
{
    /// <summary>The places of two kinds in <see cref="tappers"/>.</summary>
    private const int CoinEntry = 0, GiftEntry = 2;

    /// <summary>How often a place is drawn before one that is taken will do.</summary>
    private const int PlaceTries = 24;

    /// <summary>Coins, shards, gift, fame, charge and time, in this order.</summary>
    public required Tapper[] tappers;

    /// <summary>None in the academy.</summary>
    public IConcertGame? game;

    /// <summary>Where the middles of tappers may lie.</summary>
    public Rect boundsSize;

    /// <summary>The part of the window that the interface leaves free; <see cref="boundsSize"/> follows it.</summary>
    public SceneObject? freeArea;

    /// <summary>So far tappers keep from each other, from buttons in the world and from the edges of the free area.</summary>
    public float clearance;

    protected readonly TapperPool<ConcertTapper> coinsPool = [];
    private readonly TapperPool<ConcertTapper> shardsPool = [], giftsPool = [], famePool = [], timePool = [], chargePool = [];

    /// <summary>When the last tapper was handed out.</summary>
    protected double prevTimeSpawn = double.NegativeInfinity;

    private double accumulatedWeights;
    private Random? rand;

    public void CalculateWeights() => accumulatedWeights = TapperOdds.Accumulate(tappers, static entry => entry.probabilityBonus);

    public int GetRandomTapperIndex() => TapperOdds.Draw(tappers, accumulatedWeights, rand ??= TapperOdds.MakeDice());

    public Vector3 GetSpawnPosition()
    {
        FitBounds();
        return FreePlaceIn(boundsSize);
    }

    /// <summary>A tapper that is not on show. One that is used again is worth what it was, unless it comes as a bonus.</summary>
    public virtual ConcertTapper GetTapperInstance(ConcertTapperRewards tapperType, bool isBonus, bool isExtra = false)
    {
        var pool = PoolOf(tapperType);
        var tapper = pool.FindFree();
        if (tapper is null)
        {
            tapper = Make(Array.Find(tappers, entry => entry.Kind == tapperType)!, pool);
            if (CurrencyOf(tapperType) is { } currency) tapper.SetBaseReward(game?.GetRewardValue(currency) ?? 0);
        }
        if (isBonus) tapper.SetBonusReward();
        prevTimeSpawn = Time.Now;
        return tapper;
    }

    protected override void OnCreate()
    {
        LoseCombo();
        UpdateRewardDisplays();
        CalculateWeights();
    }

    /// <summary>In the next frame, when interface and camera have taken their places.</summary>
    protected override void OnResize()
    {
        if (freeArea is not null) Delay(BringIntoReach, 0);
    }

    protected ConcertTapper Make(Tapper kind, TapperPool<ConcertTapper> pool)
    {
        var tapper = kind.concertTapper.Instantiate<ConcertTapper>();
        tapper.Init(this);
        pool.Add(tapper);
        return tapper;
    }

    protected Vector3 FreePlaceIn(Rect area)
    {
        var taken = Layers.Mask(WorldLayers.UI);
        for (var tries = 1; ; tries++)
        {
            var place = new Vector2(Chance.Range(area.Left, area.Right), Chance.Range(area.Bottom, area.Top));
            if (tries == PlaceTries || Colliders.Near(place, clearance, taken) is null) return new(place, 0);
        }
    }

    private void BringIntoReach()
    {
        FitBounds();
        foreach (var kind in tappers) PoolOf(kind.Kind).BringInto(boundsSize, GetSpawnPosition);
    }

    private void FitBounds()
    {
        if (freeArea is null || Camera.Main is not { } view) return;
        boundsSize = Rect.FromCorners(Corner(freeArea.LocalRect.Min), Corner(freeArea.LocalRect.Max)).Grow(-clearance);

        Vector2 Corner(Vector2 local) => view.ScreenToWorld(freeArea.ToScreen(local)).AsVector2();
    }

    private static CurrencyType? CurrencyOf(ConcertTapperRewards kind) => kind switch
    {
        ConcertTapperRewards.Coins => CurrencyType.Coins,
        ConcertTapperRewards.Shards => CurrencyType.Cash,
        ConcertTapperRewards.Fame => CurrencyType.Exp,
        _ => null,
    };

    private TapperPool<ConcertTapper> PoolOf(ConcertTapperRewards kind) => kind switch
    {
        ConcertTapperRewards.Coins => coinsPool,
        ConcertTapperRewards.Shards => shardsPool,
        ConcertTapperRewards.GiftProgress => giftsPool,
        ConcertTapperRewards.Fame => famePool,
        ConcertTapperRewards.Time => timePool,
        _ => chargePool,
    };
}
