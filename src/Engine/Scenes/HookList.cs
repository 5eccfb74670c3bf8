namespace Encore.Engine;

/// <summary>Components that want one hook, in the order they came; they may come and go while it runs.</summary>
internal sealed class HookList
{
    private readonly List<Component?> components = [];
    private int running;
    private bool hasGaps;

    public void Add(Component component) => components.Add(component);

    public void Remove(Component component)
    {
        var index = components.IndexOf(component);
        if (index < 0) return;
        if (running == 0)
        {
            components.RemoveAt(index);
            return;
        }
        components[index] = null;
        hasGaps = true;
    }

    /// <summary>Components that join meanwhile have their first call in the next run.</summary>
    public void Run(Action<Component> hook)
    {
        running++;
        var count = components.Count;
        for (var i = 0; i < count; i++)
            if (components[i] is { IsRemoved: false } component) World.Current.Guard(component, hook);
        EndRun();
    }

    /// <summary>Calls each component once and forgets it; those that join meanwhile have their call too.</summary>
    public void RunOnce(Action<Component> hook)
    {
        if (components.Count == 0 || running > 0) return;
        running++;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            components[i] = null;
            if (component is { IsRemoved: false }) World.Current.Guard(component, hook);
        }
        components.Clear();
        hasGaps = false;
        running--;
    }

    private void EndRun()
    {
        running--;
        if (running > 0 || !hasGaps) return;
        hasGaps = false;
        components.RemoveAll(static c => c is null);
    }
}
