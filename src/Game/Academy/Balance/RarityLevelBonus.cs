using Encore.Engine;

namespace Encore.Game;

/// <summary>What each level is worth to an idol of a rarity.</summary>
public class RarityLevelBonus : KeyedTable<string, RarityLevelBonusDefinition>;

public class RarityLevelBonusDefinition
{
    [Serialized] private float coinsBonus;
    [Serialized] private float shardBonus;
    [Serialized] private float fameBonus;
    [Serialized] private float loveBonus;

    public float CoinsBonus => coinsBonus;
    public float ShardBonus => shardBonus;
    public float FameBonus => fameBonus;
    public float LoveBonus => loveBonus;
}
