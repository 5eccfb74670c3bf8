namespace Encore.Game;

/// <summary>How far each rarity evolves.</summary>
public class RarityLevelCap : KeyedTable<string, RarityLevelCapDefinition>;

public class RarityLevelCapDefinition
{
    public required int MaxEvoLevel { get; init; }
}
