namespace Encore.Game;

/// <summary>Rarities of idols, for the designers.</summary>
public class Idols : KeyedTable<int, IdolsDefinition>;

public class IdolsDefinition
{
    public required string Rarity { get; init; }
}
