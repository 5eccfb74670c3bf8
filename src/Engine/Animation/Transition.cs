namespace Encore.Engine;

/// <summary>A way to another state, taken when its condition holds.</summary>
public sealed class Transition
{
    private readonly string name;
    private readonly bool value;

    private Transition(string name, bool value, string to, bool isTrigger)
    {
        (this.name, this.value, To, IsTrigger) = (name, value, to, isTrigger);
        ToHash = Animator.Hash(to);
    }

    public string To { get; }

    internal int ToHash { get; }

    internal bool IsTrigger { get; }

    /// <summary>When <see cref="Animator.SetTrigger"/> was called; this uses the trigger up.</summary>
    public static Transition On(string trigger, string to) => new(trigger, true, to, isTrigger: true);

    /// <summary>While a switch has that value.</summary>
    public static Transition If(string name, bool value, string to) => new(name, value, to, isTrigger: false);

    /// <param name="set">The triggers and switches that are on.</param>
    internal bool Take(HashSet<string> set)
    {
        if (set.Contains(name) != value) return false;
        if (IsTrigger) set.Remove(name);
        return true;
    }
}
