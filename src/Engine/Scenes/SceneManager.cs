namespace Encore.Engine;

/// <summary>The loaded scenes of one run.</summary>
internal sealed class SceneManager
{
    private readonly List<Scene> loaded = [];
    private readonly List<SceneLoading> loadings = [];
    private readonly List<Action> firstLoadHooks = [];
    private bool firstLoadDone;

    public SceneManager()
    {
        Lasting = new Scene("Lasting", -1);
        Current = new Scene("Empty", -1);
        loaded.Add(Lasting);
        loaded.Add(Current);
    }

    public Dictionary<string, SceneDefinition> Definitions { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Holds what survives scene loads.</summary>
    public Scene Lasting { get; }

    /// <summary>Where new objects go.</summary>
    public Scene Current { get; set; }

    public IReadOnlyList<Scene> Loaded => loaded;

    public event Action<Scene>? SceneLoaded;

    public SceneDefinition Define(SceneDefinition definition) => Definitions[definition.Name] = definition;

    public SceneDefinition Find(string name) =>
        Definitions.TryGetValue(name, out var definition) ? definition : throw new ArgumentException($"No scene is named \"{name}\".");

    public SceneDefinition Find(int index) =>
        Definitions.Values.FirstOrDefault(d => d.Index == index) ?? throw new ArgumentException($"No scene has the number {index}.");

    public SceneLoading Begin(SceneDefinition definition, bool additive)
    {
        var loading = new SceneLoading(this, definition, additive);
        loadings.Add(loading);
        return loading;
    }

    public void OnFirstLoad(Action hook)
    {
        if (firstLoadDone) hook();
        else firstLoadHooks.Add(hook);
    }

    /// <summary>Waits for what other threads prepare for the scenes to come.</summary>
    public void WaitUntilReady()
    {
        foreach (var loading in loadings) loading.WaitUntilReady();
    }

    /// <summary>Makes the scenes whose loading is ready. Called once a frame, before the updates.</summary>
    public void Step()
    {
        for (var i = 0; i < loadings.Count; i++)
        {
            loadings[i].Step();
            if (loadings[i].IsDone) loadings.RemoveAt(i--);
        }
    }

    public Scene Activate(SceneDefinition definition, bool additive)
    {
        if (!additive)
        {
            foreach (var old in loaded.Where(s => s != Lasting).ToArray()) Unload(old);
            World.Current.FlushRemovals();
        }
        var scene = new Scene(definition.Name, definition.Index);
        loaded.Add(scene);
        if (!additive) Current = scene;

        // New objects of create hooks belong to the scene that is being made.
        var previous = Current;
        Current = scene;
        foreach (var root in definition.Declare()) scene.Add(root);
        if (additive) Current = previous;

        if (!firstLoadDone)
        {
            firstLoadDone = true;
            foreach (var hook in firstLoadHooks) World.Guard(hook, definition.Name);
        }
        World.Guard(() => SceneLoaded?.Invoke(scene), nameof(SceneLoaded));
        return scene;
    }

    public void Unload(Scene scene)
    {
        foreach (var root in scene.RootList.ToArray()) World.Current.Remove(root);
        loaded.Remove(scene);
    }

    /// <summary>Moves everything of one scene into another and forgets the emptied one.</summary>
    public void Merge(Scene source, Scene target)
    {
        foreach (var root in source.RootList.ToArray()) root.MoveToScene(target);
        loaded.Remove(source);
        if (Current == source) Current = target;
    }
}
