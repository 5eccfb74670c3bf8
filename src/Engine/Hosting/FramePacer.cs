namespace Encore.Engine;

/// <summary>Says how long to wait before each frame so that they follow each other steadily.</summary>
internal sealed class FramePacer
{
    private double next;

    /// <summary>Seconds to wait before the frame that is due now.</summary>
    public double Wait(double now, double framesPerSecond)
    {
        var interval = 1 / framesPerSecond;
        // A frame that comes late shortens the next wait. After a longer break there is nothing to catch up with.
        if (now - next > interval) next = now;
        var wait = Math.Max(next - now, 0);
        next += interval;
        return wait;
    }
}
