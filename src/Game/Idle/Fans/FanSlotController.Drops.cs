using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// A served fan throws a coin and a heart, if the chances will.
public partial class FanSlotController
{
    /// <summary>A search ends with the last point, even if that is not a good one.</summary>
    private const int Tries = 20;

    /// <summary>From the place: where drops may land, and where they may not.</summary>
    public Rect boundDrop, boundIgnore;

    /// <summary>The least distance between a fan's coin and its heart.</summary>
    public float distancePerDrop;

    public Rect BoundDrop => InWorld(boundDrop);
    public Rect BoundIgnore => InWorld(boundIgnore);

    /// <summary>A point for a drop, away from another one's if there is one.</summary>
    public Vector3 FindDropPoint(Vector3? taken = null)
    {
        var (area, ignored) = (BoundDrop, BoundIgnore);
        for (var tries = 1; ; tries++)
        {
            var point = new Vector3(Chance.Range(area.Left, area.Right), Chance.Range(area.Bottom, area.Top), 0);
            var isFree = !ignored.Contains(point.AsVector2()) && (taken is not { } other || Vector3.Distance(point, other) > distancePerDrop);
            if (isFree || tries == Tries) return point;
        }
    }

    /// <summary>Throws a drop for sure; null for a kind that fans do not throw.</summary>
    /// <param name="type">Its kind.</param>
    /// <param name="worth">Its base reward.</param>
    /// <param name="point">Where it lands.</param>
    /// <param name="despawn">Otherwise it stays until it is taken.</param>
    public RewardTapper? ThrowTo(RewardType type, int worth, Vector3 point, bool despawn)
    {
        if (TapperManager.Instace?.GetTapperInstance(type, bonus: false) is not { } drop) return null;
        drop.SetBaseReward(worth);
        drop.Object.WorldPosition = Object.WorldPosition;
        drop.SpawnDrop(point, 0, despawn);
        return drop;
    }

    private void ThrowDrops()
    {
        var coin = Throw(RewardType.Coins, Stage.CoinsRewardBrut, Stage.CurrentCoinsChace, null);
        Throw(RewardType.Love, Stage.LoveRewarBrut, Stage.CurrentLoveChace, coin);
    }

    /// <summary>Answers where it lands. A chance of 0 still is one in a hundred.</summary>
    private Vector3? Throw(RewardType type, int worth, int chance, Vector3? taken)
    {
        if (worth < 1 || Chance.Range(0, 100) > chance) return null;
        var point = FindDropPoint(taken);
        return ThrowTo(type, worth, point, despawn: true) is null ? null : point;
    }

    private Rect InWorld(Rect area) => area with { Min = area.Min + Object.WorldPosition.AsVector2() };
}
