namespace Encore.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly Actor actor = new();
    private readonly List<string> calls = [];

    public RoutineTests() => Scenes.Current.Add(new SceneObject("Actor") { Components = { actor } });

    public void Dispose() => host.Dispose();

    private sealed class Actor : Component;

    private IEnumerator<Wait> Count()
    {
        for (var i = 0; ; i++)
        {
            calls.Add(i.ToString());
            yield return Wait.Seconds(1);
        }
    }

    [Fact]
    public void The_first_segment_runs_at_once_and_scaled_time_drives_the_rest()
    {
        actor.StartRoutine(Count());
        Assert.Equal(["0"], calls);
        host.Run(1.1f);
        Assert.Equal(["0", "1"], calls);
        Time.Scale = 0;
        host.Run(5);
        Assert.Equal(["0", "1"], calls);
    }

    [Fact]
    public void Routines_end_with_their_objects_activity_but_not_with_their_components()
    {
        actor.StartRoutine(Count());
        actor.Enabled = false;
        host.Run(1.1f);
        Assert.Equal(2, calls.Count);
        actor.Object.Active = false;
        actor.Object.Active = true;
        host.Run(3);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void Routines_rest_from_the_moment_their_object_is_removed()
    {
        actor.StartRoutine(Steps());
        host.Run(0.1f);
        var steps = calls.Count;
        actor.Object.Remove();
        host.Run(0.1f);
        Assert.Equal(steps, calls.Count);

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                calls.Add("step");
                yield return Wait.NextFrame;
            }
        }
    }

    [Fact]
    public void A_routine_can_wait_for_another_and_stop_itself()
    {
        Routine? outer = null;
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Seconds(0.5f);
            calls.Add("inner");
        }
        IEnumerator<Wait> Outer()
        {
            yield return actor.StartRoutine(Inner());
            calls.Add("outer");
            outer!.Stop();
            yield return Wait.NextFrame;
            calls.Add("never");
        }
        outer = actor.StartRoutine(Outer());
        host.Run(2);
        Assert.Equal(["inner", "outer"], calls);
    }

    [Fact]
    public void The_next_frame_is_never_this_one()
    {
        var frames = new List<long>();
        IEnumerator<Wait> Steps()
        {
            frames.Add(Time.Frame);
            yield return Wait.NextFrame;
            frames.Add(Time.Frame);
        }
        MainThread.Post(() => actor.StartRoutine(Steps()));
        host.Run(0.1f);
        Assert.Equal(frames[0] + 1, frames[1]);
    }

    [Fact]
    public void Routines_that_fail_or_stop_others_at_their_end_harm_nobody()
    {
        IEnumerator<Wait> Steps(Action atEnd)
        {
            try
            {
                yield return Wait.Seconds(1);
            }
            finally
            {
                atEnd();
            }
        }
        var first = actor.StartRoutine(Steps(() => calls.Add("first")));
        actor.StartRoutine(Steps(() => throw new InvalidOperationException("broken")));
        actor.StartRoutine(Steps(first.Stop));
        actor.Object.Active = false;
        Assert.Equal(["first"], calls);
        Assert.Contains("broken", Assert.Single(host.Errors));
    }

    [Fact]
    public void Delayed_calls_can_be_cancelled()
    {
        void Call() => calls.Add("called");
        actor.Delay(Call, 1);
        Assert.True(actor.IsDelayed(Call));
        actor.CancelDelayed(Call);
        host.Run(2);
        Assert.Empty(calls);
    }
}
