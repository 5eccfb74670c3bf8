using System.Numerics;

namespace Encore.Engine;

/// <summary>The arrangers that have work to do before the next drawing, outer ones first.</summary>
internal sealed class LayoutQueue
{
    private readonly List<Arranger> waiting = [];

    private readonly List<IWindowWatcher> watchers = [];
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

    public void Watch(IWindowWatcher watcher) => watchers.Add(watcher);

    public void Unwatch(IWindowWatcher watcher) => watchers.Remove(watcher);

    /// <summary>Tells those who watch the window if it has a new size.</summary>
    public void CheckWindow()
    {
        var size = Canvas.WindowSize;
        if (size == window) return;
        window = size;
        for (var i = watchers.Count - 1; i >= 0; i--)
            if (i < watchers.Count) watchers[i].OnWindowChanged();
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
