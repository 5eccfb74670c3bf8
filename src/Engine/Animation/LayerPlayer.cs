/*
 * Plays the states of one animator layer: it keeps the current state and its clock, follows the
 * ways that lead on, raises motion events, calls hooks and blends motions in. StepFrame hands a
 * frame's time to Step, which advances the clock, lets FindNext choose a way, goes there through
 * Enter and ends in ShowNow. Play also uses Enter, or leaves its state and time for Start to pick
 * up.
 */
namespace Encore.Engine;

/// <summary>Runs one layer of one animator.</summary>
internal sealed class LayerPlayer
{
    private readonly Animator animator;
    private readonly AnimatorLayer layer;
    private readonly Dictionary<AnimatorState, MotionPlayer> players = [];
    private readonly Dictionary<AnimatorState, StateHook[]> hooks = [];
    private AnimatorState? current;
    private MotionPlayer? player;
    // A loop may play for days.
    private double time;
    private float sinceBegin, shownTime, shownWeight;
    private bool justPlayed;

    public LayerPlayer(Animator animator, AnimatorLayer layer)
    {
        this.animator = animator;
        this.layer = layer;
        // Every name that a way or Next leads to must be a state of this layer, else this throws;
        // FindNext relies on that when it takes what Find answers as not null.
        foreach (var way in layer.FromAnyState) Check(way.To);
        foreach (var state in layer.States)
        {
            foreach (var way in state.Transitions) Check(way.To);
            if (state.Next is { } next) Check(next);
            if (state.Hooks.Count == 0) continue;
            hooks[state] = [.. state.Hooks.Select(static make => make())];
            foreach (var hook in hooks[state]) hook.Animator = animator;
        }
    }

    public IEnumerable<StateHook> Hooks => hooks.Values.SelectMany(static h => h);

    public AnimatorStateInfo Info => current is null ? default : new AnimatorStateInfo(current.Name, (float)Progress);

    private float Length => current?.Motion?.Length ?? 0;

    // A state that plays nothing is over as soon as it begins.
    private double Progress => Length > 0 ? time / Length : 1 + time;

    public AnimatorState? Find(int hash) => layer.Find(hash);

    /// <summary>The animator comes alive: the first state, or the one that was asked for meanwhile.</summary>
    public void Start()
    {
        var state = current ?? (layer.States.Count > 0 ? layer.States[0] : null);
        if (state is null) return;
        var at = (float)time;
        // With no current state Enter has none to leave, so a state that only waited for the start
        // gets no OnLeave.
        current = null;
        Enter(state, at);
        justPlayed = true;
        EndBlend();
    }

    public void Stop()
    {
        player?.End();
        player = null;
        current = null;
        time = 0;
    }

    /// <summary>Switches to a state; if not <paramref name="now"/>, it waits for the start.</summary>
    public void Play(AnimatorState state, float from, bool now)
    {
        // A share of the length: 0.5 of a motion of 2 seconds begins at 1 second.
        var at = from * (state.Motion?.Length ?? 0);
        if (!now)
        {
            current = state;
            time = at;
            return;
        }
        justPlayed = true;
        Enter(state, at);
    }

    /// <summary>The step of a frame: what was switched by hand in this frame is seen from its first moment.</summary>
    public void StepFrame(float delta, HashSet<string> set)
    {
        Step(justPlayed ? 0 : delta, set);
        justPlayed = false;
    }

    public void Step(float delta, HashSet<string> set)
    {
        if (current is null) return;
        Advance(delta * current.Speed);

        const int LongestChain = 8;
        // States that play nothing are over at once, so several may pass in one frame; the limit
        // keeps a ring of them from holding the frame forever.
        for (var i = 0; i < LongestChain && FindNext(set) is { } next; i++)
        {
            // A motion that ends leaves things exactly where it leads.
            if (next.IsEnd) ShowNow();
            // Time past the end carries over: a motion of 1 second that stands at 1.05 hands on
            // 0.05. Length must be read before Enter changes the state.
            Enter(next.State, next.IsEnd ? (float)Math.Max(0, time - Length) : 0);
        }
        ShowNow();
    }

    public void EndBlend()
    {
        sinceBegin = float.MaxValue;
        ShowNow();
    }

    private void Advance(float delta)
    {
        var before = time;
        time += delta;
        sinceBegin += delta;
        if (current?.Motion is not { Events.Count: > 0 } motion) return;
        if (!motion.Loop || motion.Length <= 0)
        {
            Raise(motion, before, time);
            return;
        }
        // At 0.9 in a loop of 1 second, a step of 0.3 raises what lies after 0.9 up to 1, then the
        // events at 0, then those up to 0.2.
        var start = before % motion.Length;
        var end = start + time - before;
        for (; end > motion.Length; end -= motion.Length)
        {
            Raise(motion, start, motion.Length);
            Raise(motion, -1, 0);
            start = 0;
        }
        Raise(motion, start, end);
    }

    private void Raise(Motion motion, double after, double until)
    {
        foreach (var e in motion.Events)
            if (e.At > after && e.At <= until) animator.Raise(e.Name);
    }

    /// <summary>
    /// Next counts once a whole length has passed, even for a loop. A switch stays on, so from any
    /// state it may not lead to the state that already plays, which would begin anew in each step;
    /// a trigger may, as Take uses it up.
    /// </summary>
    private (AnimatorState State, bool IsEnd)? FindNext(HashSet<string> set)
    {
        if (current is null) return null;
        foreach (var way in layer.FromAnyState)
            if ((way.IsTrigger || way.ToHash != current.Hash) && way.Take(set)) return (layer.Find(way.ToHash)!, false);
        foreach (var way in current.Transitions)
            if (way.Take(set)) return (layer.Find(way.ToHash)!, false);
        return current.Next is { } next && Progress >= 1 ? (layer.Find(Animator.Hash(next))!, true) : null;
    }

    private void Check(string target)
    {
        if (layer.Find(Animator.Hash(target)) is null)
            throw new ArgumentException($"An animator has a way to a state \"{target}\" that it does not have.");
    }

    private void Enter(AnimatorState state, float at)
    {
        var left = current;
        player?.End();
        current = state;
        time = at;
        sinceBegin = 0;
        // Differs from any weight of 0 or more, so ShowNow shows the new motion even if its moment
        // equals the last one shown.
        shownWeight = -1;
        player = PlayerOf(state);
        player?.Begin();
        ShowNow();
        if (left is not null && hooks.TryGetValue(left, out var leaving))
            foreach (var hook in leaving) hook.OnLeave();
        // A leaving hook may have switched the object off, or on to another state.
        if (current != state) return;
        if (hooks.TryGetValue(state, out var entering))
            foreach (var hook in entering) hook.OnEnter();
        // Advance takes only events after the start of its span, so those at 0 are raised here; a
        // later start gives an empty span.
        if (current == state && state.Motion is { } motion) Raise(motion, at > 0 ? at : -1, at);
    }

    private MotionPlayer? PlayerOf(AnimatorState state)
    {
        if (state.Motion is null) return null;
        if (!players.TryGetValue(state, out var known)) players[state] = known = state.Motion.Bind(animator);
        return known;
    }

    /// <summary>
    /// Halfway through the blend this is 0.5. sinceBegin grows with the state's Speed, so at Speed
    /// 2 a blend of 0.2 lasts 0.1 seconds.
    /// </summary>
    private float BlendWeight => current is { Blend: > 0 } state && sinceBegin < state.Blend
        ? Easing.InOutSine(sinceBegin / state.Blend)
        : 1;

    private void ShowNow()
    {
        if (player is null || current?.Motion is not { } motion) return;
        var moment = motion.Length <= 0 ? 0 : (float)(motion.Loop ? time % motion.Length : Math.Min(time, motion.Length));
        var weight = BlendWeight * layer.Weight;
        if (moment == shownTime && weight == shownWeight) return;
        shownTime = moment;
        shownWeight = weight;
        player.Show(moment, weight);
    }
}
