namespace Encore.Game.DadaZererazo;

/// <summary>Prices of the hall's cards, for the designers.</summary>
public class IdleIdolsStore : KeyedTable<int, IdleIdolsStoreDefinition>;

public class IdleIdolsStoreDefinition
{
    public required string Name { get; init; }
    public required int Price { get; init; }
    public required string Currency { get; init; }
    public required int TopAmount { get; init; }
}
