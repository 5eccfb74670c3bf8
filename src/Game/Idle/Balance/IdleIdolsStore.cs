using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Prices of the hall's cards, for the designers.</summary>
public class IdleIdolsStore : KeyedTable<int, IdleIdolsStoreDefinition>;

public class IdleIdolsStoreDefinition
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
