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

    /// <summary>Sets the whole order. What it leaves out of the engine's own layers keeps its usual place.</summary>
    public static void Define(params IEnumerable<string> fromBackToFront)
    {
        Order.Clear();
        Order.AddRange(fromBackToFront);
        if (!Order.Contains(Default)) Order.Insert(0, Default);
        if (!Order.Contains(WorldUI)) Order.Add(WorldUI);
        if (!Order.Contains(UI)) Order.Insert(Order.IndexOf(WorldUI) + 1, UI);
        World.Current.OrderChanged();
    }

    public static int IndexOf(string layer)
    {
        var index = Order.IndexOf(layer);
        return index >= 0 ? index : throw new ArgumentException($"No sorting layer is named \"{layer}\".");
    }

    public static string NameOf(int index) => Order[index];
}
