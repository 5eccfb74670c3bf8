namespace Encore.Engine;

/// <summary>
/// A behaviour of a <see cref="SceneObject"/>. Override the hooks it needs; hooks that are not overridden cost nothing.
/// </summary>
/// <remarks>
/// Order: <see cref="OnCreate"/> and <see cref="OnEnable"/> run inside the call that brings the object into a scene
/// (or activates it for the first time); <see cref="OnStart"/> before this component's first update.
/// An object that enters the scene inactive gets none of them until its first activation.
/// </remarks>
public abstract class Component : IMortal
{
    private SceneObject? owner;
    private bool enabled = true;
    private List<Routine>? routines;

    internal LifeStage Stage;
    internal bool IsEnabledNow;
    internal HookSet Hooks => HookSet.Of(GetType());

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");

    public bool HasObject => owner is not null;

    public string Name => owner?.Name ?? GetType().Name;

    public bool IsRemoved { get; internal set; }

    /// <summary>The component's own switch. A disabled component gets no updates; its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            owner?.RefreshLife(this);
        }
    }

    /// <summary>Enabled, and its object active in the scene.</summary>
    public bool IsActiveAndEnabled => enabled && owner is { ActiveInHierarchy: true };

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a resumable routine; its first segment runs before this call returns.</summary>
    /// <remarks>It ends when the OBJECT is deactivated or removed, not when only this component is disabled.</remarks>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (owner is not { ActiveInHierarchy: true } || IsRemoved)
        {
            Log.Warning($"{GetType().Name} on \"{Name}\" cannot start a routine while its object is inactive.");
            routine.Stop();
            return routine;
        }
        (routines ??= []).Add(routine);
        World.Current.Routines.Start(routine);
        return routine;
    }

    public void StopAllRoutines()
    {
        if (routines is null) return;
        // One that ends may stop others.
        foreach (var routine in routines.ToArray()) routine.Stop();
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    /// <summary>Calls <paramref name="action"/> after some scaled seconds, unless <see cref="CancelDelayed"/> comes first.</summary>
    public Routine Delay(Action action, float seconds)
    {
        var routine = StartRoutine(DelaySteps(action, seconds));
        routine.Action = action;
        return routine;
    }

    /// <summary>Cancels the delayed calls of <paramref name="action"/>, or all delayed calls of this component.</summary>
    public void CancelDelayed(Action? action = null)
    {
        if (routines is null) return;
        for (var i = routines.Count - 1; i >= 0; i--)
            if (routines[i].Action is { } delayed && (action is null || delayed == action))
                routines[i].Stop();
    }

    public bool IsDelayed(Action action)
    {
        if (routines is null) return false;
        foreach (var routine in routines)
            if (routine.Action == action) return true;
        return false;
    }

    private static IEnumerator<Wait> DelaySteps(Action action, float seconds)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    /// <summary>Removes this component from its object at the end of the frame.</summary>
    public void Remove() => World.Current.Remove(this);

    /// <summary>Once, when the component enters the scene on an active object.</summary>
    protected internal virtual void OnCreate() { }

    /// <summary>Each time the component becomes active and enabled.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Once, before the first update.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>At the fixed step of <see cref="Time.FixedStep"/> seconds.</summary>
    protected internal virtual void OnFixedUpdate() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>After all updates, routines and animators of the frame: for cameras and things that follow others.</summary>
    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>The application was put aside (minimised) or came back.</summary>
    protected internal virtual void OnPause(bool paused) { }

    protected internal virtual void OnFocus(bool focused) { }

    /// <summary>The application is about to end; all objects are still active.</summary>
    protected internal virtual void OnQuit() { }

    /// <summary>The object's rectangle or the window changed its size.</summary>
    protected internal virtual void OnResize() { }

    internal void AttachTo(SceneObject? newOwner)
    {
        if (owner is not null && newOwner is not null)
            throw new InvalidOperationException($"{GetType().Name} already belongs to \"{owner.Name}\".");
        owner = newOwner;
    }
}

internal enum LifeStage : byte
{
    Declared,
    Created,
    Started,
    Destroyed,
}
