using System.Numerics;

namespace Encore.Engine;

/// <summary>The arrangers that have work to do before the next drawing, outer ones first.</summary>
internal sealed class LayoutQueue
{
    private readonly PriorityQueue<Arranger, int> waiting = new();

    private readonly List<ByWindow> variants = [];
    private Vector2 window;

    public bool IsEmpty => waiting.Count == 0;

    /// <summary>An arranger's size may follow from its content, so those directly around it are asked too.</summary>
    public void Ask(Arranger arranger)
    {
        for (var next = arranger; next is { HasObject: true }; next = next.Object.Parent?.Arranger)
        {
            next.ForgetSizes();
            if (next.WaitsForLayout) continue;
            next.WaitsForLayout = true;
            waiting.Enqueue(next, Depth(next));
        }
    }

    /// <summary>Variants hide their own objects, so no hook would reach them.</summary>
    public void Add(ByWindow variant) => variants.Add(variant);

    public void Remove(ByWindow variant) => variants.Remove(variant);

    /// <summary>Tells everyone if the window has a new size; what is hidden hears of it when it shows again.</summary>
    public void CheckWindow()
    {
        var size = Canvas.WindowSize;
        if (size == window) return;
        window = size;
        foreach (var component in Scenes.FindAll<Component>(includeInactive: true))
        {
            if (!component.Hooks.Resize) continue;
            if (component.IsEnabledNow) World.Current.Guard(component, static c => c.OnResize());
            else component.Object.ForgetSize();
        }
        for (var i = variants.Count - 1; i >= 0; i--)
            if (i < variants.Count) World.Current.Guard(variants[i], static v => ((ByWindow)v).Apply());
    }

    public void ArrangeNext()
    {
        var arranger = waiting.Dequeue();
        arranger.WaitsForLayout = false;
        World.Current.Guard(arranger, static a => ((Arranger)a).Arrange());
    }

    private static int Depth(Arranger arranger)
    {
        var depth = 0;
        for (var o = arranger.Object; o is not null; o = o.Parent) depth++;
        return depth;
    }
}
