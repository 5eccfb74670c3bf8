using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How far a card evolves, by its rarity.</summary>
public class IdleRarity : ArrayTable<IdleRarityDefinition>;

public class IdleRarityDefinition
{
    [Serialized] private string rarity = "";
    [Serialized] private int maxEvoLevel;

    public string Rarity => rarity;
    public int MaxEvoLevel => maxEvoLevel;
}
