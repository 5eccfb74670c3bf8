namespace Encore.Engine;

public sealed class WaitSeconds : Command
{
    public FlowchartValue<float> duration = 1;

    private Routine? waiting;

    protected internal override void OnEnter()
    {
        // A block that was stopped and begins anew must not go on when the old time is over.
        waiting?.Stop();
        waiting = StartRoutine(Steps());
    }

    private IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(duration.Value);
        Continue();
    }
}
