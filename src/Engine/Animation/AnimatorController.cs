using System.Collections;

namespace Encore.Engine;

/// <summary>
/// The states of an animator and the ways between them. The first state is the one it starts in:
/// <code>new AnimatorController
/// {
///     new AnimatorState("hidden"),
///     new AnimatorState("open", Clips.PopIn) { Next = "shown" },
///     new AnimatorState("shown"),
///     Transition.On("Enter", "open"),
/// }</code>
/// It keeps nothing of a running animator, so many can share one.
/// </summary>
public sealed class AnimatorController : IEnumerable<AnimatorLayer>
{
    private readonly List<AnimatorLayer> layers = [new AnimatorLayer()];

    public IReadOnlyList<AnimatorLayer> Layers => layers;

    /// <summary>Adds a state to the lowest layer.</summary>
    public void Add(AnimatorState state) => layers[0].Add(state);

    /// <summary>Adds a way out of every state of the lowest layer.</summary>
    public void Add(Transition transition) => layers[0].Add(transition);

    /// <summary>Adds a layer whose motions come after those of the layers before it.</summary>
    public void Add(AnimatorLayer layer) => layers.Add(layer);

    public IEnumerator<AnimatorLayer> GetEnumerator() => layers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>States of which one is current, beside those of the other layers.</summary>
public sealed class AnimatorLayer : IEnumerable<AnimatorState>
{
    private readonly List<AnimatorState> states = [];

    public IReadOnlyList<AnimatorState> States => states;

    /// <summary>Ways out of every state, looked at before the state's own.</summary>
    public List<Transition> FromAnyState { get; } = [];

    /// <summary>How strongly the layer shows at first.</summary>
    public float Weight { get; init; } = 1;

    public void Add(AnimatorState state) => states.Add(state);

    public void Add(Transition transition) => FromAnyState.Add(transition);

    internal AnimatorState? Find(int hash)
    {
        foreach (var state in states)
            if (state.Hash == hash) return state;
        return null;
    }

    public IEnumerator<AnimatorState> GetEnumerator() => states.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A named state and what it plays; without a motion, things stay as they are.</summary>
public sealed class AnimatorState(string name, Motion? motion = null)
{
    public string Name { get; } = name;

    /// <summary>Stands for the name in <see cref="Animator.Play(int, int, float)"/>.</summary>
    public int Hash { get; } = Animator.Hash(name);

    public Motion? Motion { get; } = motion;

    public float Speed { get; init; } = 1;

    /// <summary>Seconds in which the motion takes over from what was shown before.</summary>
    public float Blend { get; init; }

    /// <summary>The state that follows when the motion has played once.</summary>
    public string? Next { get; init; }

    public List<Transition> Transitions { get; } = [];

    /// <summary>Makes the state's hooks, anew for each animator.</summary>
    public List<Func<StateHook>> Hooks { get; } = [];
}

/// <summary>Follows an animator through one of its states.</summary>
public abstract class StateHook
{
    public Animator Animator { get; internal set; } = null!;

    protected internal virtual void OnEnter() { }

    /// <summary>Another state has taken over, whether the motion had ended or not.</summary>
    protected internal virtual void OnLeave() { }
}
