using Encore.Engine;

namespace Encore.Game;

/// <summary>How far each rarity evolves.</summary>
public class RarityLevelCap : KeyedTable<string, RarityLevelCapDefinition>;

public class RarityLevelCapDefinition
{
    [Serialized] private int maxEvoLevel;

    public int MaxEvoLevel => maxEvoLevel;
}
