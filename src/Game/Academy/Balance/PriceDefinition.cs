namespace Encore.Game;

/// <summary>What a thing costs, and how many of it somebody can own.</summary>
public abstract class PriceDefinition
{
    public string Name { get; init; } = "";
    public int Price { get; init; }
    public string Currency { get; init; } = "";
    public string Tag { get; init; } = "";
    public int TopAmount { get; init; }
}
