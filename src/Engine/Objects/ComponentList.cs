using System.Collections;

namespace Encore.Engine;

/// <summary>The components of one object, in the order they were added.</summary>
public sealed class ComponentList : IReadOnlyList<Component>
{
    private readonly SceneObject owner;
    internal readonly List<Component> Inner = [];

    internal ComponentList(SceneObject owner) => this.owner = owner;

    public int Count => Inner.Count;

    public Component this[int index] => Inner[index];

    public void Add(Component component)
    {
        Inner.Add(component);
        owner.ComponentAdded(component);
    }

    public List<Component>.Enumerator GetEnumerator() => Inner.GetEnumerator();

    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => Inner.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => Inner.GetEnumerator();
}
