using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What an idol of the hall's collection brings, by its level.</summary>
public class RiroIdleStats : KeyedTable<int, RiroIdleStatsDefinition>;

public class RiroIdleStatsDefinition
{
    [Serialized] private int coins;
    [Serialized] private int shards;
    [Serialized] private int fame;
    [Serialized] private int love;

    public int Coins => coins;
    public int Shards => shards;
    public int Fame => fame;
    public int Love => love;
}
