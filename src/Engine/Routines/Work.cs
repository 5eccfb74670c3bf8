namespace Encore.Engine;

/// <summary>
/// What a worker or the network does for the game. The work must not touch the scene; its answer comes on the main thread,
/// in a later frame, and only while the run lasts and the component that asked is alive.
/// </summary>
public abstract class Work : IOperation
{
    private readonly Component? owner;
    private readonly double overAt;
    private readonly CancellationTokenSource ending = new();

    private protected Work(Component? owner, float timeout)
    {
        this.owner = owner;
        overAt = Time.RealNow + timeout;
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    /// <summary>What the work threw; a <see cref="TimeoutException"/> if it took too long.</summary>
    public Exception? Error { get; private set; }

    internal abstract Task Task { get; }

    private protected CancellationToken Ending => ending.Token;

    /// <summary>Runs <paramref name="work"/> on a worker. A routine waits with <c>yield return Wait.Of(work)</c>.</summary>
    /// <param name="owner">Who asks; null for what lives as long as the run.</param>
    /// <param name="work">What takes long.</param>
    /// <param name="answer">Hears once how it went.</param>
    /// <param name="timeout">Seconds of <see cref="Time.RealNow"/> after which the answer is a failure.</param>
    public static Work<T> Run<T>(Component? owner, Func<T> work, Action<Work<T>>? answer = null, float timeout = float.PositiveInfinity) =>
        Run(owner, _ => Task.FromResult(work()), answer, timeout);

    /// <summary>The same for work that awaits the network. The token tells it when nobody waits for it any more.</summary>
    public static Work<T> Run<T>(
        Component? owner, Func<CancellationToken, Task<T>> work, Action<Work<T>>? answer = null, float timeout = float.PositiveInfinity)
    {
        var started = new Work<T>(owner, work, answer, timeout);
        World.Current.Works.Add(started);
        return started;
    }

    /// <summary>Gives the work up: no answer comes.</summary>
    public void Cancel()
    {
        if (!IsDone) End(new OperationCanceledException());
    }

    /// <summary>Answers, if the work has ended or its time is over.</summary>
    internal void Step()
    {
        if (IsDone) return;
        if (Task.IsCompleted) End(Task.IsCanceled ? new OperationCanceledException() : Task.Exception?.InnerException);
        else if (Time.RealNow >= overAt) End(new TimeoutException("No answer came in time."));
        else return;
        if (owner is null || owner.IsAlive()) World.Guard(Answer, nameof(Work));
    }

    private protected abstract void Answer();

    private void End(Exception? error)
    {
        (IsDone, Error) = (true, error);
        // Work that is given up usually ends in an exception. Reading it keeps it out of the log of unobserved ones.
        Task.ContinueWith(static task => task.Exception, TaskScheduler.Default);
        if (!Task.IsCompleted) ending.CancelAsync();
    }
}

public sealed class Work<T> : Work
{
    private readonly Task<T> task;
    private readonly Action<Work<T>>? answer;

    internal Work(Component? owner, Func<CancellationToken, Task<T>> work, Action<Work<T>>? answer, float timeout) : base(owner, timeout)
    {
        this.answer = answer;
        task = Task.Run(() => work(Ending));
    }

    /// <summary>What came of it. Ask only when it is done and has no <see cref="Work.Error"/>.</summary>
    public T Result => IsDone && Error is null ? task.Result : throw new InvalidOperationException("The work has no result.", Error);

    internal override Task Task => task;

    private protected override void Answer() => answer?.Invoke(this);
}
