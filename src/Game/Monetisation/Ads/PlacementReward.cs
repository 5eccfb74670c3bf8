namespace Encore.Game;

/// <summary>What a rewarded video answers; all empty when nothing was played.</summary>
public sealed class PlacementReward(string placementName, string type, int amount)
{
    public string PlacementName { get; } = placementName;

    /// <summary>The reward's name.</summary>
    public string Type { get; } = type;

    public double Amount { get; } = amount;
}
