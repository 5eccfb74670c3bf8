/*
 * Maps an int key to an idol's coins, shards, fame, time, love, duplicates and required training;
 * the values sit in serialized private fields, so code that reads a row cannot change it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's values at each training level.</summary>
public class RiroStats : KeyedTable<int, RiroStatsDefinition>;

public class RiroStatsDefinition
{
    [Serialized] private int coins;
    [Serialized] private int shards;
    [Serialized] private int fame;
    [Serialized] private int time;
    [Serialized] private int love;
    [Serialized] private int dups;
    [Serialized] private int trainingRequired;

    public int Coins => coins;
    public int Shards => shards;
    public int Fame => fame;
    public int Time => time;
    public int Love => love;
    public int Dups => dups;
    public int TrainingRequired => trainingRequired;
}
