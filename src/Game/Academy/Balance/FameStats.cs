/*
 * Gives the mailbox reward for an int key as a lower and an upper coin bound plus shards, set
 * through serialized fields and read through getters.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>What fan mail brings at each fame level.</summary>
public class FameStats : KeyedTable<int, FameStatsDefinition>;

public class FameStatsDefinition
{
    [Serialized] private int minMailboxCoins;
    [Serialized] private int maxMailboxCoins;
    [Serialized] private int shards;

    public int MinMailboxCoins => minMailboxCoins;
    public int MaxMailboxCoins => maxMailboxCoins;
    public int Shards => shards;
}
