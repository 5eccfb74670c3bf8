using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// A declared object tree that can be brought to life many times. Every use gets a tree of its own, so nothing is shared
/// between copies and references inside the tree point into the same copy.
/// </summary>
public sealed class Template(string name, Func<SceneObject> declare)
{
    private SceneObject? prototype;

    /// <summary>The object's name; copies carry it with "(Clone)" behind.</summary>
    public string Name { get; } = name;

    /// <summary>A copy that never enters a scene: for reading what the template is like. Do not change it.</summary>
    public SceneObject Prototype => prototype ??= declare();

    public T? Get<T>() where T : class => Prototype.Get<T>();

    /// <summary>A template of its own whose copies are this one's, each changed by <paramref name="change"/> before anything else.</summary>
    public Template Variant(string name, Action<SceneObject> change) => new(name, () =>
    {
        var copy = declare();
        change(copy);
        return copy;
    });

    /// <summary>Makes a copy below <paramref name="parent"/>, or in the current scene. Create and enable hooks run before this returns.</summary>
    /// <param name="parent">The new object's parent, or null for a root of the current scene.</param>
    /// <param name="position">Its local position, else the template's own.</param>
    /// <param name="prepare">Runs before the copy comes to life: hand it what its hooks need.</param>
    public SceneObject Instantiate(SceneObject? parent = null, Vector3? position = null, Action<SceneObject>? prepare = null)
    {
        var copy = declare();
        copy.Name = Name + "(Clone)";
        if (position is { } place) copy.Position = place;
        prepare?.Invoke(copy);
        if (parent is not null) copy.Parent = parent;
        else World.Current.Scenes.Current.Add(copy);
        return copy;
    }

    /// <summary>As <see cref="Instantiate(SceneObject?, Vector3?, Action{SceneObject}?)"/>, answering the copy's component.</summary>
    public T Instantiate<T>(SceneObject? parent = null, Vector3? position = null, Action<T>? prepare = null) where T : class
    {
        T? component = null;
        Instantiate(parent, position, copy =>
        {
            component = copy.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"Template \"{Name}\" has no {typeof(T).Name}.");
            prepare?.Invoke(component);
        });
        return component!;
    }
}
