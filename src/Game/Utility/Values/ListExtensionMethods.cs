using Encore.Engine;

namespace Encore.Game;

public static class ListExtensionMethods
{
    /// <summary>Shuffles in place; the first <paramref name="keep"/> elements stay where they are.</summary>
    public static void Shuffle<T>(this IList<T> list, int keep = 0)
    {
        for (var n = list.Count; n > keep + 1;)
        {
            var k = Chance.Range(keep, n);
            n--;
            list.Swap(k, n);
        }
    }

    public static void Swap<T>(this IList<T> list, int itemA, int itemB) => (list[itemA], list[itemB]) = (list[itemB], list[itemA]);
}
