using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class TimerTests : GameRun
{
    private readonly List<float> calls = [];
    private readonly object owner = new();
    private float now;

    public TimerTests() => AddToScene(new TimersManager());

    private void Call() => calls.Add(now);

    private void Run(params float[] frames)
    {
        foreach (var frame in frames)
        {
            now = MathF.Round(now + frame, 3);
            Host.Step(frame);
        }
    }

    [Fact]
    public void An_action_runs_at_the_first_frame_after_each_interval()
    {
        TimersManager.SetLoopableTimer(owner, 0.25f, Call);
        Run(0.175f, 0.175f, 0.175f, 0.175f, 0.175f, 0.175f, 0.175f, 0.175f);
        Assert.Equal([0.35f, 0.525f, 0.875f, 1.05f, 1.4f], calls);
    }

    [Fact]
    public void After_a_long_frame_the_missed_calls_follow_one_a_frame_even_for_a_timer_that_ends()
    {
        TimersManager.SetTimer(owner, 0.1f, 3, Call);
        Run(0.33f, 0.01f, 0.01f, 0.01f, 0.3f);
        Assert.Equal([0.33f, 0.34f, 0.35f], calls);
        Assert.False(TimersManager.IsTimerActive(Call));
    }

    [Fact]
    public void The_same_method_is_one_timer_which_starts_anew()
    {
        TimersManager.SetLoopableTimer(owner, 0.25f, Call);
        Run(0.2f);
        TimersManager.SetLoopableTimer(owner, 0.25f, Call);
        Run(0.2f, 0.1f);
        Assert.Equal([0.5f], calls);
        TimersManager.ClearTimer(Call);
        Run(0.3f);
        Assert.Single(calls);
    }

    [Fact]
    public void An_action_may_clear_itself_and_a_removed_owner_ends_his_timers()
    {
        var screen = new SceneObject("Screen");
        Scenes.Current.Add(screen);
        TimersManager.SetLoopableTimer(owner, 0.1f, Once);
        TimersManager.SetLoopableTimer(screen, 0.1f, Call);
        Run(0.15f);
        Assert.Equal([0.15f, 0.15f], calls);
        screen.Remove();
        Run(0.15f);
        Assert.Equal(2, calls.Count);
        Assert.False(TimersManager.IsTimerActive(Call));

        void Once()
        {
            Call();
            TimersManager.ClearTimer(Once);
        }
    }

    [Fact]
    public void Nothing_runs_while_the_game_is_put_aside_and_an_interval_must_be_positive()
    {
        TimersManager.SetLoopableTimer(owner, 0, Call);
        TimersManager.SetLoopableTimer(owner, float.NaN, Call);
        Assert.False(TimersManager.IsTimerActive(Call));
        TimersManager.SetLoopableTimer(owner, 0.1f, Call);
        Host.Paused = true;
        Run(0.2f);
        Host.Paused = false;
        Assert.Empty(calls);
        Run(0.2f);
        Assert.Single(calls);
    }
}
