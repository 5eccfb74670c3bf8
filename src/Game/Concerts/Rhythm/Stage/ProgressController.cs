using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>The bar that leads to the three rewards.</summary>
public class ProgressController : StageListener
{
    /// <summary>How much of a song must be hit for each reward.</summary>
    public const float FirstReward = 0.33f, SecondReward = 0.66f, ThirdReward = 1;

    public required ProgressBar fillImage;

    /// <summary>The third reward: shards if the song still has some today, else coins.</summary>
    public required SceneObject coins, shards;

    public void RefreshRewards()
    {
        var givesShards = MinigameManager.Instance!.GiveShards;
        shards.Active = givesShards;
        coins.Active = !givesShards;
        fillImage.Value = 0;
    }

    public void OnHit() => fillImage.Value = MinigameManager.Instance!.Progress;

    protected override void OnStart()
    {
        fillImage.Value = 0;
        base.OnStart();
    }

    protected override void Listen(MinigameManager manager)
    {
        manager.onGoodHit += OnHit;
        manager.onPerfectHit += OnHit;
        RefreshRewards();
    }

    protected override void StopListening(MinigameManager manager)
    {
        manager.onGoodHit -= OnHit;
        manager.onPerfectHit -= OnHit;
    }
}
