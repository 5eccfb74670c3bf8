namespace Encore.Engine;

/// <summary>A part of the engine that keeps track of certain components and works on all of them at once.</summary>
internal interface IWorldSystem
{
    void Register(Component component);
    void Unregister(Component component);

    /// <summary>At the beginning of a frame, before any update: input, for example.</summary>
    void BeforeUpdate() { }

    /// <summary>After updates and routines, before late updates: animators, for example.</summary>
    void AfterUpdate() { }
}

/// <summary>The engine systems of one run, made on first use.</summary>
internal sealed class WorldSystems
{
    private readonly List<IWorldSystem> systems = [];

    public T Get<T>() where T : class, IWorldSystem, new()
    {
        foreach (var system in systems)
            if (system is T wanted) return wanted;
        var made = new T();
        foreach (var component in Scenes.FindAll<Component>())
            if (component.IsEnabledNow) made.Register(component);
        systems.Add(made);
        return made;
    }

    public void Register(Component component)
    {
        foreach (var system in systems) system.Register(component);
    }

    public void Unregister(Component component)
    {
        foreach (var system in systems) system.Unregister(component);
    }

    // What runs in these may bring up further systems.
    public void BeforeUpdate()
    {
        for (var i = 0; i < systems.Count; i++) systems[i].BeforeUpdate();
    }

    public void AfterUpdate()
    {
        for (var i = 0; i < systems.Count; i++) systems[i].AfterUpdate();
    }
}
