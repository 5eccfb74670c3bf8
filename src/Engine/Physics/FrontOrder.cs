namespace Encore.Engine;

/// <summary>Says what the player sees in front of what, for objects that may not draw anything themselves.</summary>
internal static class FrontOrder
{
    /// <summary>Place in the draw list of the front-most picture that belongs to the object; -1 without one.</summary>
    /// <remarks>
    /// Bubbles and menus that stand on an object do not bring it forward. What has no pictures, such as the area of a floor,
    /// lies where the first picture of its surroundings lies.
    /// </remarks>
    public static int Of(SceneObject o)
    {
        DrawList.Current.Refresh();
        var order = FrontOf(o);
        for (var at = o.Parent; order < 0 && at is not null; at = at.Parent) order = FirstOf(at);
        return order;
    }

    private static int FrontOf(SceneObject o)
    {
        var front = -1;
        foreach (var component in o.Components.Inner)
            if (component is Renderer renderer) front = Math.Max(front, renderer.DrawIndex);
        foreach (var child in o.Children.Inner)
            if (child.ActiveInHierarchy && child.Get<Canvas>() is null) front = Math.Max(front, FrontOf(child));
        return front;
    }

    private static int FirstOf(SceneObject o)
    {
        foreach (var component in o.Components.Inner)
            if (component is Renderer { DrawIndex: >= 0 } renderer) return renderer.DrawIndex;
        foreach (var child in o.Children.Inner)
            if (child.ActiveInHierarchy && child.Get<Canvas>() is null && FirstOf(child) is >= 0 and var first) return first;
        return -1;
    }

    /// <summary>Compares places in the scene tree: what comes later is in front.</summary>
    public static int CompareInTree(Component a, Component b)
    {
        if (a.Object == b.Object) return a.Object.Components.Inner.IndexOf(a).CompareTo(b.Object.Components.Inner.IndexOf(b));
        var (one, other) = (a.Object, b.Object);
        var (depth, otherDepth) = (DepthOf(one), DepthOf(other));
        for (var i = depth; i > otherDepth; i--) one = one.Parent!;
        for (var i = otherDepth; i > depth; i--) other = other.Parent!;
        if (one == other) return depth.CompareTo(otherDepth);
        while (one.Parent != other.Parent) (one, other) = (one.Parent!, other.Parent!);
        return one.Scene == other.Scene ? one.SiblingIndex.CompareTo(other.SiblingIndex) : SceneIndex(one).CompareTo(SceneIndex(other));
    }

    private static int DepthOf(SceneObject o)
    {
        var depth = 0;
        for (var at = o.Parent; at is not null; at = at.Parent) depth++;
        return depth;
    }

    private static int SceneIndex(SceneObject o)
    {
        for (var i = 0; i < Scenes.Loaded.Count; i++)
            if (Scenes.Loaded[i] == o.Scene) return i;
        return -1;
    }
}
