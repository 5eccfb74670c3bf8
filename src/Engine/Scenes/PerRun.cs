namespace Encore.Engine;

/// <summary>
/// Static state of the game that begins anew with each run, so that one test leaves nothing to the next:
/// <c>private static readonly PerRun&lt;List&lt;Guest&gt;&gt; Guests = new(() => []);</c>
/// </summary>
public sealed class PerRun<T>(Func<T> make)
{
    private World? run;
    private T value = default!;

    public T Value
    {
        get
        {
            if (run != World.Current) (run, value) = (World.Current, make());
            return value;
        }
        set => (run, this.value) = (World.Current, value);
    }
}
