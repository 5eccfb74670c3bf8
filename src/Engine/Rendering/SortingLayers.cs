namespace Encore.Engine;

/// <summary>The global order of drawing layers, from back to front. The game names its own at the start.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly List<string> Order = [Default];

    public static void Define(params IEnumerable<string> fromBackToFront)
    {
        Order.Clear();
        Order.AddRange(fromBackToFront);
        if (!Order.Contains(Default)) Order.Insert(0, Default);
    }

    public static int IndexOf(string layer)
    {
        var index = Order.IndexOf(layer);
        return index >= 0 ? index : throw new ArgumentException($"No sorting layer is named \"{layer}\".");
    }
}
