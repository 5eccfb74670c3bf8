namespace Encore.Engine;

/// <summary>A set of objects that are loaded and left together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    internal Scene(string name, int index)
    {
        Name = name;
        Index = index;
    }

    public string Name { get; }

    /// <summary>The number under which the scene can be loaded, or -1.</summary>
    public int Index { get; }

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Brings a declared object tree to life; its create and enable hooks run before this returns.</summary>
    public SceneObject Add(SceneObject root)
    {
        root.MoveToScene(this);
        return root;
    }
}
