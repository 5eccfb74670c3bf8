namespace Encore.Engine;

/// <summary>One renderer in its place in the frame.</summary>
/// <param name="Renderer">What draws.</param>
/// <param name="Canvas">The nearest canvas around it.</param>
/// <param name="Window">Number of the canvas that covers the window around it, or -1 for what stands in the world.</param>
/// <param name="Layer">The sorting layer under which it, or the outermost thing that holds it, was sorted.</param>
/// <param name="Clip">Number of the innermost clip area, or -1.</param>
/// <param name="Group">Number of the innermost canvas group, or -1.</param>
/// <param name="Scope">The sorting group or canvas whose masks count, or null.</param>
internal readonly record struct DrawEntry(
    Renderer Renderer, Canvas? Canvas, int Window, int Layer, int Clip, int Group, DrawScope? Scope);

/// <summary>Sorting groups, canvases and the world itself: what sorts its members among themselves.</summary>
internal sealed class DrawScope
{
    private static readonly Comparison<Item> BackToFront = static (a, b) =>
        a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer) :
        a.Order != b.Order ? a.Order.CompareTo(b.Order) :
        a.Number.CompareTo(b.Number);

    public readonly List<Item> Items = [];
    public readonly List<SpriteMask> Masks = [];

    /// <summary>The scope whose masks count here too.</summary>
    public DrawScope? Outer;

    /// <summary>Members keep the tree's order.</summary>
    public bool KeepsTreeOrder;

    public void Sort()
    {
        if (!KeepsTreeOrder && Items.Count > 1) Items.Sort(BackToFront);
    }

    public void Clear()
    {
        Items.Clear();
        Masks.Clear();
        Outer = null;
        KeepsTreeOrder = false;
    }

    /// <summary>A member: a single renderer, or a scope of its own.</summary>
    /// <param name="Layer">Index of the sorting layer.</param>
    /// <param name="Order">Order in the layer.</param>
    /// <param name="Number">Place in the tree, which decides between equals.</param>
    /// <param name="Entry">Number of the renderer's entry, if it is one.</param>
    /// <param name="Inner">The scope, if it is one.</param>
    public readonly record struct Item(int Layer, int Order, int Number, int Entry, DrawScope? Inner);
}
