using System.Numerics;

namespace Encore.Engine;

/// <summary>A running change of one value of an object; see <see cref="ValueTweens"/>.</summary>
public sealed class ValueTween
{
    private readonly Action<SceneObject, Vector3> set;
    private readonly Vector3 start, change;
    private readonly Func<float, float> easing;
    private readonly float seconds;
    private readonly bool returns;
    private float passed, wait;
    private bool realTime;
    private Action? whenEnded;

    internal ValueTween(SceneObject target, TweenKind kind, float seconds, Func<float, float> easing, Vector3 start, Vector3 change, Action<SceneObject, Vector3> set, bool returns = false)
    {
        Target = target;
        Kind = kind;
        this.seconds = seconds;
        this.easing = easing;
        this.start = start;
        this.change = change;
        this.set = set;
        this.returns = returns;
    }

    public bool IsRunning { get; private set; } = true;

    internal SceneObject Target { get; }
    internal TweenKind Kind { get; }

    /// <summary>Calls this once the value has arrived; not if the change is stopped or replaced before.</summary>
    public ValueTween Then(Action ended)
    {
        whenEnded += ended;
        return this;
    }

    /// <summary>Goes on while the game's time stands still.</summary>
    public ValueTween InRealTime()
    {
        realTime = true;
        return this;
    }

    /// <summary>Begins some seconds later.</summary>
    public ValueTween After(float delay)
    {
        wait = delay;
        return this;
    }

    /// <summary>Leaves the value where it is; a push ends at rest.</summary>
    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (returns && !Target.IsRemoved) Show(0);
    }

    internal void Step()
    {
        if (Target.IsRemoved) Stop();
        if (!IsRunning) return;
        passed += realTime ? Time.RealDelta : Time.Delta;
        if (passed < wait) return;
        var share = seconds > 0 ? Math.Min((passed - wait) / seconds, 1) : 1;
        Show(share < 1 ? easing(share) : returns ? 0 : 1);
        if (share < 1) return;
        IsRunning = false;
        whenEnded?.Invoke();
    }

    private void Show(float share) => set(Target, start + change * share);
}

/// <summary>What a tween changes; a new one replaces the old one of its kind on the same object.</summary>
public enum TweenKind
{
    Position,
    Scale,
    Angle,
    Alpha,
}
