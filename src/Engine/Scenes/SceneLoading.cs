namespace Encore.Engine;

/// <summary>The asynchronous loading of a scene.</summary>
public sealed class SceneLoading : IOperation
{
    private readonly SceneManager manager;
    private readonly Task preparation;

    internal SceneLoading(SceneManager manager, SceneDefinition definition, bool additive)
    {
        this.manager = manager;
        Definition = definition;
        Additive = additive;
        preparation = definition.Prepare is { } prepare ? Task.Run(prepare) : Task.CompletedTask;
    }

    internal SceneDefinition Definition { get; }
    internal bool Additive { get; }

    /// <summary>While false, the scene stays loaded but hidden at progress 0.9.</summary>
    public bool AllowActivation { get; set; } = true;

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : preparation.IsCompleted ? 0.9f : 0.45f;

    /// <summary>Set when <see cref="IsDone"/>.</summary>
    public Scene? Scene { get; private set; }

    internal void WaitUntilReady() => Task.WaitAny(preparation);

    internal void Step()
    {
        if (!preparation.IsCompleted || !AllowActivation) return;
        // A picture that failed to decode early is decoded, or reported, when it is first drawn.
        if (preparation.Exception is { } error) Log.Exception(error, $"Preparing scene \"{Definition.Name}\"");
        IsDone = true;
        Scene = manager.Activate(Definition, Additive);
    }
}
