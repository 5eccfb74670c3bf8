using System.Numerics;

namespace Encore.Engine;

/// <summary>The arrangers that have work to do before the next drawing, outer ones first.</summary>
internal sealed class LayoutQueue
{
    private readonly List<Arranger> waiting = [];

    private readonly List<ByWindow> variants = [];
    private Vector2 window;

    public bool IsEmpty => waiting.Count == 0;

    /// <summary>An arranger's size may follow from its content, so those directly around it are asked too.</summary>
    public void Ask(Arranger arranger)
    {
        for (var next = arranger; next is { HasObject: true }; next = next.Object.Parent?.Arranger)
        {
            if (next.WaitsForLayout) continue;
            next.WaitsForLayout = true;
            waiting.Add(next);
        }
    }

    /// <summary>Variants hide their own objects, so no hook would reach them.</summary>
    public void Add(ByWindow variant) => variants.Add(variant);

    public void Remove(ByWindow variant) => variants.Remove(variant);

    /// <summary>Tells everyone if the window has a new size.</summary>
    public void CheckWindow()
    {
        var size = Canvas.WindowSize;
        if (size == window) return;
        window = size;
        World.Current.ForAll(static h => h.Resize, static c => c.OnResize());
        for (var i = variants.Count - 1; i >= 0; i--)
            if (i < variants.Count) variants[i].Apply();
    }

    public void ArrangeNext()
    {
        var first = 0;
        var firstDepth = int.MaxValue;
        for (var i = 0; i < waiting.Count; i++)
        {
            var depth = Depth(waiting[i]);
            if (depth >= firstDepth) continue;
            firstDepth = depth;
            first = i;
        }
        var arranger = waiting[first];
        waiting[first] = waiting[^1];
        waiting.RemoveAt(waiting.Count - 1);
        arranger.WaitsForLayout = false;
        World.Current.Guard(arranger, static a => ((Arranger)a).Arrange());
    }

    private static int Depth(Arranger arranger)
    {
        var depth = 0;
        for (var o = arranger.HasObject ? arranger.Object : null; o is not null; o = o.Parent) depth++;
        return depth;
    }
}
