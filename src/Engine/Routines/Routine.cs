namespace Encore.Engine;

/// <summary>A running routine: its handle to wait for it or to stop it.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;
    private Wait wait;
    private double dueAt;
    private long since;
    private bool moving;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    internal Component Owner { get; }

    /// <summary>The delayed call that this routine carries, if it is one.</summary>
    internal Action? Action;

    public bool IsRunning { get; private set; } = true;

    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Owner.Forget(this);
        // A routine that stops itself is still inside its own step.
        if (!moving) End();
    }

    /// <summary>Runs the routine to its next wait.</summary>
    internal void Advance()
    {
        moving = true;
        var goesOn = false;
        try
        {
            goesOn = steps.MoveNext();
        }
        catch (Exception error)
        {
            Log.Exception(error, Owner.Name);
        }
        moving = false;
        if (!IsRunning)
        {
            End();
            return;
        }
        if (!goesOn)
        {
            Stop();
            return;
        }
        wait = steps.Current;
        since = Time.Frame;
        dueAt = wait.For switch
        {
            Wait.Kind.Seconds => Time.Now + wait.Amount,
            Wait.Kind.RealSeconds => Time.RealNow + wait.Amount,
            _ => 0,
        };
    }

    internal Wait.Kind WaitsFor => wait.For;

    internal bool IsDue => wait.For switch
    {
        Wait.Kind.NextFrame => Time.Frame > since,
        Wait.Kind.Seconds => Time.Now >= dueAt,
        Wait.Kind.RealSeconds => Time.RealNow >= dueAt,
        Wait.Kind.Until => Test(true),
        Wait.Kind.While => Test(false),
        Wait.Kind.Routine => !((Routine)wait.Subject!).IsRunning,
        Wait.Kind.Operation => ((IOperation)wait.Subject!).IsDone,
        _ => false,
    };

    /// <summary>Runs the "finally" blocks around the present wait.</summary>
    private void End() => World.Guard(steps.Dispose, Owner.Name);

    private bool Test(bool wanted)
    {
        try
        {
            return ((Func<bool>)wait.Subject!)() == wanted;
        }
        catch (Exception error)
        {
            Log.Exception(error, Owner.Name);
            Stop();
            return false;
        }
    }
}
