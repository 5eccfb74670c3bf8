using System.Collections;

namespace Encore.Engine;

/// <summary>The children of one object, from back to front.</summary>
public sealed class ChildList : IReadOnlyList<SceneObject>
{
    private readonly SceneObject owner;
    internal readonly List<SceneObject> Inner = [];

    internal ChildList(SceneObject owner) => this.owner = owner;

    public int Count => Inner.Count;

    public SceneObject this[int index] => Inner[index];

    public void Add(SceneObject child) => child.SetParent(owner, keepWorldPlace: false);

    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children) Add(child);
    }

    /// <summary>Removes every child at the end of the frame.</summary>
    public void RemoveAll()
    {
        foreach (var child in Inner.ToArray()) child.Remove();
    }

    public List<SceneObject>.Enumerator GetEnumerator() => Inner.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => Inner.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => Inner.GetEnumerator();
}
