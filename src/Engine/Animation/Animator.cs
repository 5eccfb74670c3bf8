namespace Encore.Engine;

/// <summary>What an animator plays on one layer. <see cref="Time"/> counts in lengths of the motion and goes on past 1.</summary>
public readonly record struct AnimatorStateInfo(string Name, float Time)
{
    public bool Is(string name) => Name == name;
}

/// <summary>Plays the states of an <see cref="AnimatorController"/> on its object and those below.</summary>
public sealed class Animator : Component
{
    private readonly HashSet<string> set = [];
    private readonly List<ChannelState> channels = [];
    private LayerPlayer[] layers = [];
    private AnimatorController? controller;
    private bool isFresh = true;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (controller == value) return;
            controller = value;
            layers = value is null ? [] : [.. value.Layers.Select(layer => new LayerPlayer(this, layer))];
            isFresh = true;
            if (IsEnabledNow) Begin();
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Runs on real time: goes on while the game's time stands still.</summary>
    public bool RealTime { get; set; }

    /// <summary>Goes on where it was when it is enabled again, instead of starting anew.</summary>
    public bool KeepsState { get; set; }

    /// <summary>Raised for the events of the motions, by name.</summary>
    public event Action<string>? EventRaised;

    /// <summary>What the lowest layer plays.</summary>
    public AnimatorStateInfo Current => StateOf(0);

    public AnimatorStateInfo StateOf(int layer) => layer < layers.Length ? layers[layer].Info : default;

    /// <summary>A number for a state's name.</summary>
    public static int Hash(string state)
    {
        var hash = 2166136261;
        foreach (var letter in state) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Switches to a state at once, from its beginning or from a share of its length.</summary>
    /// <param name="state">Its name.</param>
    /// <param name="layer">The layer's number, or -1 for the first layer that knows the state.</param>
    /// <param name="from">From 0 to 1.</param>
    public void Play(string state, int layer = -1, float from = 0)
    {
        if (!TryPlay(Hash(state), layer, from)) Log.Warning($"The animator of \"{Name}\" has no state \"{state}\".");
    }

    /// <summary>As <see cref="Play(string, int, float)"/>, by <see cref="Hash"/>.</summary>
    public void Play(int state, int layer = -1, float from = 0)
    {
        if (!TryPlay(state, layer, from)) Log.Warning($"The animator of \"{Name}\" has no state {state}.");
    }

    public bool Has(string state)
    {
        foreach (var layer in layers)
            if (layer.Find(Hash(state)) is not null) return true;
        return false;
    }

    /// <summary>Opens the way of a <see cref="Transition.On"/>; a trigger that no way uses stays set.</summary>
    public void SetTrigger(string name) => set.Add(name);

    public void ResetTrigger(string name) => set.Remove(name);

    public void SetBool(string name, bool value)
    {
        if (value) set.Add(name);
        else set.Remove(name);
    }

    /// <summary>The hooks of one kind on all states.</summary>
    public IEnumerable<T> GetHooks<T>() where T : StateHook => layers.SelectMany(static l => l.Hooks).OfType<T>();

    /// <summary>Moves on by hand. A step of 0 seconds ends running blends, so that the current pose shows at once.</summary>
    public void Step(float seconds)
    {
        if (isFresh) Begin();
        foreach (var layer in layers)
        {
            layer.Step(seconds * Speed, set);
            if (seconds == 0) layer.EndBlend();
        }
    }

    internal void StepFrame()
    {
        var seconds = RealTime ? Time.RealDelta : Time.Delta;
        if (seconds == 0) return;
        foreach (var layer in layers) layer.StepFrame(seconds * Speed, set);
    }

    internal void Raise(string name) => EventRaised?.Invoke(name);

    internal SceneObject? FindTarget(string path)
    {
        if (path.Length == 0) return Object;
        var target = Object.Find(path);
        if (target is null) Log.Warning($"The animator of \"{Name}\" finds no \"{path}\".");
        return target;
    }

    internal ChannelState ChannelOf(SceneObject target, Channel channel)
    {
        foreach (var known in channels)
            if (known.Is(target, channel)) return known;
        var added = new ChannelState(target, channel);
        channels.Add(added);
        return added;
    }

    protected internal override void OnEnable()
    {
        World.Current.Systems.Get<AnimationSystem>();
        if (isFresh) Begin();
    }

    protected internal override void OnDisable()
    {
        if (KeepsState) return;
        set.Clear();
        foreach (var layer in layers) layer.Stop();
        isFresh = true;
    }

    private void Begin()
    {
        isFresh = false;
        // Else the first state would show what the last one of the run before left behind.
        foreach (var channel in channels) channel.Rest();
        foreach (var layer in layers) layer.Start();
    }

    private bool TryPlay(int state, int layer, float from)
    {
        for (var i = Math.Max(layer, 0); i < (layer < 0 ? layers.Length : Math.Min(layer + 1, layers.Length)); i++)
        {
            if (layers[i].Find(state) is not { } found) continue;
            isFresh |= !IsEnabledNow;
            layers[i].Play(found, from, now: IsEnabledNow);
            return true;
        }
        return false;
    }
}

/// <summary>Steps all animators once a frame.</summary>
internal sealed class AnimationSystem : IWorldSystem
{
    private readonly HookList animators = new();

    public void Register(Component component)
    {
        if (component is Animator) animators.Add(component);
    }

    public void Unregister(Component component)
    {
        if (component is Animator) animators.Remove(component);
    }

    public void AfterUpdate() => animators.Run(static c => ((Animator)c).StepFrame());
}
