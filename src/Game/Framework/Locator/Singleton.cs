using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The base of components that exist once. <see cref="Instance"/> finds the component or makes it on an object of its own;
/// a later duplicate removes its object.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    public static T Instance
    {
        get
        {
            if (Singletons.Held.TryGetValue(typeof(T), out var held) && held.IsAlive()) return (T)held;
            if (Scenes.Find<T>() is { } found)
            {
                Singletons.Held[typeof(T)] = found;
                return found;
            }
            // Held before it is created, so that its own create hook already finds it here.
            var made = new T();
            Singletons.Held[typeof(T)] = made;
            Scenes.Current.Add(new SceneObject("Controller") { Components = { made } });
            return made;
        }
    }

    protected override void OnCreate()
    {
        if (!Singletons.Held.TryGetValue(typeof(T), out var held) || !held.IsAlive()) Singletons.Held[typeof(T)] = this;
        else if (held != this) Object.Remove();
    }
}

/// <summary>One table for all kinds, since the statics of a generic class cannot be reset.</summary>
internal static class Singletons
{
    public static readonly Dictionary<Type, Component> Held = [];
}
