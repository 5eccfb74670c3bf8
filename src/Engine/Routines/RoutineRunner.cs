namespace Encore.Engine;

/// <summary>Steps all running routines, in the order they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];

    public void Start(Routine routine)
    {
        routine.Advance();
        if (routine.IsRunning) routines.Add(routine);
    }

    /// <summary>After the updates of a frame: everything but the waits for the fixed step and for the end of the frame.</summary>
    public void StepFrame()
    {
        // Routines started meanwhile have just run their first segment; they wait for the next frame.
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (Lives(routine) && routine.IsDue) routine.Advance();
        }
        Sweep();
    }

    public void Step(Wait.Kind moment)
    {
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (Lives(routine) && routine.WaitsFor == moment) routine.Advance();
        }
        Sweep();
    }

    /// <summary>What was removed in this frame runs no further, though it goes only when the frame has ended.</summary>
    private static bool Lives(Routine routine) => routine is { IsRunning: true, Owner.IsRemoved: false };

    private void Sweep() => routines.RemoveAll(static r => !r.IsRunning);
}
