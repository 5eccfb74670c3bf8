using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Tells the flying icons where the HUD's counters are. The HUD outlives scenes; the icons' controller comes anew with each.
/// </summary>
public sealed class CounterTargets : Component
{
    public SceneObject? Coins { get; init; }
    public SceneObject? Shards { get; init; }
    public SceneObject? Experience { get; init; }

    /// <summary>Season tokens have no counter in the HUD: they fly to where they are spent.</summary>
    public SceneObject? Season { get; init; }

    protected override void OnStart()
    {
        Scenes.SceneLoaded += Tell;
        Tell(Scenes.Current);
    }

    protected override void OnDestroy() => Scenes.SceneLoaded -= Tell;

    private void Tell(Scene scene)
    {
        if (Zevra.ParticleController is not { } flights) return;
        flights.ParticleTargets = [Coins, Shards, Experience, Season];
        flights.ParticleSprites = [.. Enum.GetValues<CurrencyController.CurrencyType>().Select(CurrencyIcons.Of)];
    }
}
