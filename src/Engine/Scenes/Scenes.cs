namespace Encore.Engine;

/// <summary>Loading scenes, and finding living objects in them.</summary>
public static class Scenes
{
    private static SceneManager Manager => World.Current.Scenes;

    public static Scene Current
    {
        get => Manager.Current;
        set => Manager.Current = value;
    }

    public static IReadOnlyList<Scene> Loaded => Manager.Loaded;

    /// <summary>Raised when all create and enable hooks of a new scene have run, before its start hooks.</summary>
    public static event Action<Scene>? SceneLoaded
    {
        add => Manager.SceneLoaded += value;
        remove => Manager.SceneLoaded -= value;
    }

    public static void Define(SceneDefinition definition) => Manager.Define(definition);

    /// <summary>Runs once, after the create and enable hooks of the first scene and before any start hook.</summary>
    public static void OnFirstLoad(Action hook) => Manager.OnFirstLoad(hook);

    /// <summary>Replaces the loaded scenes at the beginning of the next frame.</summary>
    public static SceneLoading Load(string name) => Manager.Begin(Manager.Find(name), additive: false);

    public static SceneLoading Load(int index) => Manager.Begin(Manager.Find(index), additive: false);

    /// <summary>Loads a scene beside the present ones.</summary>
    public static SceneLoading LoadAdditive(string name) => Manager.Begin(Manager.Find(name), additive: true);

    public static SceneLoading LoadAdditive(int index) => Manager.Begin(Manager.Find(index), additive: true);

    public static void Merge(Scene source, Scene target) => Manager.Merge(source, target);

    public static void Unload(Scene scene) => Manager.Unload(scene);

    /// <summary>The first component of a type on an active object, in scene order.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in Manager.Loaded)
            foreach (var root in scene.RootList)
                if (root.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>What a field holds, looked for again once that is gone.</summary>
    public static T? Find<T>(ref T? held, bool includeInactive = false) where T : Component
    {
        if (!held.IsAlive()) held = Find<T>(includeInactive);
        return held;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Manager.Loaded)
            foreach (var root in scene.RootList)
                root.CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>The first active object with exactly this name, in scene order.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var scene in Manager.Loaded)
            foreach (var root in scene.RootList)
                if (FindActive(root, name) is { } found) return found;
        return null;
    }

    private static SceneObject? FindActive(SceneObject o, string name)
    {
        if (!o.ActiveInHierarchy || o.IsRemoved) return null;
        if (o.Name == name) return o;
        foreach (var child in o.Children.Inner)
            if (FindActive(child, name) is { } found) return found;
        return null;
    }
}
