using Encore.Engine;

namespace Encore.Game;

/// <summary>Draws the looks of a crowd so that no twins come in together.</summary>
internal static class CrowdLooks
{
    private static readonly List<int> drawn = [];

    /// <summary>Any of them but those that were drawn last, which are up to two thirds.</summary>
    public static T Pick<T>(IReadOnlyList<T> looks)
    {
        var index = Chance.Pick<int>([.. Enumerable.Range(0, looks.Count).Except(drawn.TakeLast(looks.Count * 2 / 3))]);
        drawn.Remove(index);
        drawn.Add(index);
        return looks[index];
    }
}
