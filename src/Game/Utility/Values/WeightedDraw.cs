using Encore.Engine;

namespace Encore.Game;

/// <summary>Draws with chances in proportion to weights.</summary>
public static class WeightedDraw
{
    /// <summary>An index into the weights, or -1 if none of them counts.</summary>
    public static int Index(IReadOnlyList<int>? weights)
    {
        if (weights is null) return -1;
        var total = 0f;
        foreach (var weight in weights) total += Math.Max(weight, 0);
        var drawn = Chance.Value;
        var sum = 0f;
        // Rounding may leave a little over: the last one takes it.
        var last = -1;
        for (var i = 0; i < weights.Count; i++)
        {
            if (weights[i] <= 0) continue;
            sum += weights[i] / total;
            if (drawn <= sum) return i;
            last = i;
        }
        return last;
    }
}
