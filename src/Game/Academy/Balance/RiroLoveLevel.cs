namespace Encore.Game;

/// <summary>Love for each level, for the designers; the game reads <see cref="RiroLoveLevelCap"/>.</summary>
public class RiroLoveLevel : KeyedTable<int, RiroLoveLevelDefinition>;

public class RiroLoveLevelDefinition
{
    public required int LoveRequired { get; init; }
}
