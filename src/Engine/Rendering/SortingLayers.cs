namespace Encore.Engine;

/// <summary>The global order of drawing layers, from back to front. The game names its own at the start.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    /// <summary>Canvases that stand in the world, unless they name another layer.</summary>
    public const string WorldUI = "WorldUI";

    /// <summary>Canvases that cover the window, unless they name another layer.</summary>
    public const string UI = "UI";

    private static readonly List<string> Order = [Default, WorldUI, UI];
    private static readonly HashSet<string> Unknown = [];

    /// <summary>Sets the whole order. What it leaves out of the engine's own layers keeps its usual place.</summary>
    public static void Define(params IEnumerable<string> fromBackToFront)
    {
        Order.Clear();
        Unknown.Clear();
        Order.AddRange(fromBackToFront);
        if (!Order.Contains(Default)) Order.Insert(0, Default);
        if (!Order.Contains(WorldUI)) Order.Add(WorldUI);
        if (!Order.Contains(UI)) Order.Insert(Order.IndexOf(WorldUI) + 1, UI);
        World.Current.OrderChanged();
    }

    /// <summary>Its place in the order. One wrong name must not keep the whole frame from being drawn.</summary>
    internal static int FindIndex(string layer)
    {
        var index = Order.IndexOf(layer);
        if (index >= 0) return index;
        if (Unknown.Add(layer)) Log.Error($"No sorting layer is named \"{layer}\".");
        return Order.IndexOf(Default);
    }

    public static string NameOf(int index) => Order[index];
}
