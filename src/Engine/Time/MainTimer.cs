namespace Encore.Engine;

/// <summary>
/// A one-shot timer in real time whose action runs on the main thread. Starting it again begins anew.
/// </summary>
public sealed class MainTimer(float seconds, Action elapsed)
{
    private double dueAt;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        dueAt = Time.RealNow + seconds;
        if (IsRunning) return;
        IsRunning = true;
        World.Current.Timers.Add(this);
    }

    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        World.Current.Timers.Remove(this);
    }

    internal static void Step(List<MainTimer> timers)
    {
        for (var i = 0; i < timers.Count; i++)
        {
            var timer = timers[i];
            if (Time.RealNow < timer.dueAt) continue;
            timer.IsRunning = false;
            timers.RemoveAt(i--);
            timer.Elapse();
        }
    }

    private void Elapse() => World.Guard(elapsed, nameof(MainTimer));
}
