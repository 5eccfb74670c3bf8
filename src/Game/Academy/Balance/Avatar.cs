using Encore.Engine;

namespace Encore.Game;

/// <summary>Prices of the avatar's clothes, for the designers.</summary>
public class Avatar : KeyedTable<int, AvatarDefinition>;

public class AvatarDefinition
{
    [Serialized] private string name = "";
    [Serialized] private int price;
    [Serialized] private string currency = "";
    [Serialized] private int topAmount;

    public string Name => name;
    public int Price => price;
    public string Currency => currency;
    public int TopAmount => topAmount;
}
