using Encore.Engine;

namespace Encore.Game;

/// <summary>An entry of a list of things to tap, from which one is drawn by weight.</summary>
public abstract class TapperOdds
{
    public string name = "";
    public float probabilitySpawn;

    /// <summary>The chances of this entry and of all before it.</summary>
    public double weight;

    /// <summary>Dice of a list's own, which a test can still foresee.</summary>
    public static Random MakeDice() => new(Chance.Range(0, int.MaxValue));

    /// <summary>Sets the weights, and answers the sum of all chances.</summary>
    public static double Accumulate<T>(IEnumerable<T> entries, Func<T, float> chance) where T : TapperOdds
    {
        var sum = 0d;
        foreach (var entry in entries) entry.weight = sum += chance(entry);
        return sum;
    }

    /// <summary>The index of an entry; 0 if there is none.</summary>
    public static int Draw(IReadOnlyList<TapperOdds> entries, double accumulatedWeights, Random dice)
    {
        var drawn = dice.NextDouble() * accumulatedWeights;
        for (var i = 0; i < entries.Count; i++)
            if (drawn <= entries[i].weight) return i;
        return 0;
    }
}
