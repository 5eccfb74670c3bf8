using Encore.Engine;

namespace Encore.Game;

/// <summary>What a thing costs, and how many of it somebody can own.</summary>
public abstract class PriceDefinition
{
    [Serialized] private string name = "";
    [Serialized] private int price;
    [Serialized] private string currency = "";
    [Serialized] private string tag = "";
    [Serialized] private int topAmount;

    public string Name => name;
    public int Price => price;
    public string Currency => currency;
    public string Tag => tag;
    public int TopAmount => topAmount;
}
