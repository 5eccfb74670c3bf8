using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Dresses a crowd so that no twins stand side by side.</summary>
internal static class CrowdLooks
{
    /// <summary>Any look that nobody has. In a crowd with more people than looks, one whose wearers are far away.</summary>
    /// <param name="looks">Those to choose from.</param>
    /// <param name="place">Where somebody comes to stand.</param>
    /// <param name="crowd">What the others wear, and where they stand or are about to.</param>
    public static T Pick<T>(IReadOnlyList<T> looks, Vector3 place, IEnumerable<(T? Look, Vector3 Place)> crowd) where T : class
    {
        var nearness = new float[looks.Count];
        foreach (var (worn, at) in crowd)
            for (var i = 0; i < looks.Count; i++)
                if (looks[i] == worn) nearness[i] += 1 / Vector3.DistanceSquared(at, place);
        var least = nearness.Min();
        return Chance.Pick<T>([.. looks.Where((_, i) => nearness[i] == least)]);
    }
}
