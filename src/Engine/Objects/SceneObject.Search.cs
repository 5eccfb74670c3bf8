namespace Encore.Engine;

// Searches go in tree order (parent before children, siblings from first to last), so that "the first" is always the same one.
public sealed partial class SceneObject
{
    /// <summary>Adds a component; on an active object its create and enable hooks run before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        Components.Add(component);
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T? Get<T>() where T : class
    {
        if (IsRemoved) return null;
        foreach (var component in Components.Inner)
            if (component is T wanted && !component.IsRemoved) return wanted;
        return null;
    }

    /// <summary>The component, added if the object has none yet.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first match on this object or below it.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Children.Inner)
            if (child.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>All matches on this object and below it.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    internal void CollectInChildren<T>(List<T> found, bool includeInactive) where T : class
    {
        if (IsRemoved || (!includeInactive && !ActiveInHierarchy)) return;
        foreach (var component in Components.Inner)
            if (component is T wanted && !component.IsRemoved) found.Add(wanted);
        foreach (var child in Children.Inner) child.CollectInChildren(found, includeInactive);
    }

    /// <summary>The nearest match on this object or one of its ancestors.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o is not null; o = o.parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by name, or a deeper one by a path such as "Card/Title". Inactive ones count.</summary>
    public SceneObject? Find(string path)
    {
        var slash = path.IndexOf('/');
        var first = slash < 0 ? path : path[..slash];
        foreach (var child in Children.Inner)
            if (!child.IsRemoved && child.Name == first)
                return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        return null;
    }

    /// <summary>The first object of that name anywhere below this one. Inactive ones count.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in Children.Inner)
        {
            if (child.IsRemoved) continue;
            if (child.Name == name) return child;
            if (child.FindDeep(name) is { } found) return found;
        }
        return null;
    }
}
