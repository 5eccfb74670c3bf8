namespace Encore.Engine;

/// <summary>A way to another state, taken when its condition holds.</summary>
public sealed class Transition
{
    private readonly string parameter;
    private readonly Func<float, bool> holds;
    internal bool IsTrigger { get; }

    private Transition(string parameter, string to, Func<float, bool> holds, bool isTrigger = false)
    {
        this.parameter = parameter;
        this.holds = holds;
        IsTrigger = isTrigger;
        To = to;
        ToHash = Animator.Hash(to);
    }

    public string To { get; }

    internal int ToHash { get; }

    /// <summary>When <see cref="Animator.SetTrigger"/> was called; this uses the trigger up.</summary>
    public static Transition On(string trigger, string to) => new(trigger, to, static value => value != 0, isTrigger: true);

    /// <summary>While a switch has that value.</summary>
    public static Transition If(string name, bool value, string to) => new(name, to, v => v != 0 == value);

    public static Transition Above(string name, float limit, string to) => new(name, to, v => v > limit);

    public static Transition Below(string name, float limit, string to) => new(name, to, v => v < limit);

    internal bool Take(Dictionary<string, float> parameters)
    {
        if (!holds(parameters.GetValueOrDefault(parameter))) return false;
        if (IsTrigger) parameters.Remove(parameter);
        return true;
    }
}
