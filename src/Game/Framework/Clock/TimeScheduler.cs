using Encore.Engine;

namespace Encore.Game;

/// <summary>One scheduled action: hands it to its caller when the time is up.</summary>
public sealed class TimeScheduler
{
    private MainTimer? task;

    public void Execute(Action action, ITimeHandler caller, int seconds)
    {
        task = new MainTimer(seconds, () => caller.OnTimeUp(action));
        task.Start();
    }

    /// <summary>A revoked task never reaches its caller.</summary>
    public void Revoke()
    {
        task?.Stop();
        task = null;
    }
}
