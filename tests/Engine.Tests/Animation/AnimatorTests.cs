/*
 * Plays small animation controllers in a scene on a headless host and checks where things stand,
 * which state is current, and which hooks and events were called. Add puts a popup with one card
 * into the current scene; a test then plays a state and lets time pass in fixed steps, so the
 * expected numbers can be worked out by hand. A clip's X is added to the place where the card
 * rests, and the tests read the sum. xUnit makes a new instance for each test, so the host and the
 * list of calls start fresh.
 */
using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// The first step after Play shows a state at time 0 and only later steps move it on, so
    /// Run(0.6f, Frame) straight after Play leaves it at 0.5.
    /// </summary>
    private const float Frame = 0.1f;

    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly List<string> calls = [];

    /// <summary>
    /// Runs after each test, so an error that the host has noted fails the test that caused it,
    /// even if its own assertions hold.
    /// </summary>
    public void Dispose()
    {
        host.AssertNoErrors();
        host.Dispose();
    }

    private sealed class Witness(List<string> calls, string state) : StateHook
    {
        protected internal override void OnEnter() => calls.Add($"+{state}");
        protected internal override void OnLeave() => calls.Add($"-{state}");
    }

    /// <summary>
    /// An offset that grows evenly for one second: with 10 it is 5 at half time, which puts a card
    /// that rests at 5 at 10.
    /// </summary>
    private static AnimationClip Slide(float to) => new() { { "Card", Channel.X, AnimationCurve.Between(0, to, 1, Easing.Linear) } };

    /// <summary>
    /// Each read builds a new controller, so two animators in one test share none. The first state
    /// is where an animator starts, and "Exit" belongs to the controller itself, so it works from
    /// "hidden" too.
    /// </summary>
    private AnimatorController PopupLike => new()
    {
        new AnimatorState("hidden"),
        new AnimatorState("open", Slide(10)) { Next = "shown", Hooks = { () => new Witness(calls, "open") } },
        new AnimatorState("shown") { Transitions = { Transition.If("Full", true, "close") } },
        new AnimatorState("close", Slide(-4)) { Hooks = { () => new Witness(calls, "close") } },
        Transition.On("Exit", "close"),
    };

    private (SceneObject Card, Animator Animator) Add(AnimatorController controller)
    {
        var root = new SceneObject("Popup")
        {
            Components = { new Animator { Controller = controller }.As(out var animator) },
            Children = { new SceneObject("Card") { Position = new Vector3(5, 0, 0) }.As(out var card) },
        };
        Scenes.Current.Add(root);
        return (card, animator);
    }

    [Fact]
    public void AnotherLayoutInMidClipKeepsItsOwnPlace()
    {
        var (card, animator) = Add(PopupLike);
        var (wide, tall) = (Place.Center(10, 10, 100), Place.Center(10, 10, 300));
        card.Layout = wide;
        animator.Play("open");
        host.Run(0.5f, Frame);

        card.Layout = tall;
        host.Run(1, Frame);

        // "open" ends during the second run and its offset of 10 stays. The layout in use reads
        // 300 + 10, while the one swapped out is back at its own 100.
        Assert.Equal((100, 310), (wide.Position.X, tall.Position.X));
    }

    [Fact]
    public void A_played_state_moves_things_from_their_rest_and_hands_over_at_its_end()
    {
        var (card, animator) = Add(PopupLike);
        Assert.Equal("hidden", animator.Current.Name);

        animator.Play("open");
        Assert.Equal("open", animator.Current.Name);
        host.Step(Frame);
        Assert.Equal(5, card.Position.X, 3);
        host.Run(0.5f, Frame);
        Assert.Equal(10, card.Position.X, 3);
        Assert.Equal(0.5f, animator.Current.Time, 3);
        Assert.Equal(["+open"], calls);

        // This takes the clip past its end at 1, so Next leads to "shown". That state has no clip,
        // and the card keeps the last offset: 5 + 10.
        host.Run(0.6f, Frame);
        Assert.Equal("shown", animator.Current.Name);
        Assert.Equal(15, card.Position.X, 3);
        Assert.Equal(["+open", "-open"], calls);
    }

    [Fact]
    public void Triggers_wait_for_their_use_and_switches_hold()
    {
        var (_, animator) = Add(PopupLike);
        animator.SetTrigger("Exit");
        host.Step(Frame);
        Assert.Equal("close", animator.Current.Name);
        host.Run(2, Frame);
        // Nothing follows: the state stays, and its time goes on.
        Assert.True(animator.Current is { Name: "close", Time: > 1.5f });

        // Set before "shown" is entered, the switch still counts there, and the next step leads on
        // to "close".
        animator.SetBool("Full", true);
        animator.Play("shown");
        host.Step(Frame);
        Assert.Equal("close", animator.Current.Name);
    }

    [Fact]
    public void A_hook_may_switch_the_object_off_or_play_on()
    {
        // "open" comes first and so starts without Play. Its clip ends within the 1.3 seconds, and
        // Closer switches the object off while the animator is still changing states.
        var (card, animator) = Add(new AnimatorController
        {
            new AnimatorState("open", Slide(1)) { Next = "shown", Hooks = { () => new Closer() } },
            new AnimatorState("shown"),
        });
        host.Run(1.3f, Frame);
        Assert.False(animator.Object.Active);

        animator.Object.Active = true;
        Assert.Equal("open", animator.Current.Name);
        Assert.Equal(5, card.Position.X, 3);
    }

    private sealed class Closer : StateHook
    {
        protected internal override void OnLeave() => Animator.Object.Active = false;
    }

    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 0f)]
    public void A_disabled_animator_starts_anew_unless_it_keeps_its_state(bool keeps, float expected)
    {
        var (_, animator) = Add(PopupLike);
        animator.KeepsState = keeps;
        animator.Play("open");
        host.Run(0.6f, Frame);
        // Time spent asleep does not count: an animator that keeps its state wakes at the 0.5 it
        // had reached, not a second later.
        animator.Object.Active = false;
        host.Run(1, Frame);
        animator.Object.Active = true;
        Assert.Equal(keeps ? "open" : "hidden", animator.Current.Name);
        if (keeps) Assert.Equal(expected, animator.Current.Time, 3);
    }

    [Fact]
    public void An_animator_that_starts_anew_finds_things_at_rest()
    {
        var (card, animator) = Add(PopupLike);
        animator.Play("close");
        host.Run(1.2f, Frame);
        Assert.Equal(1, card.Position.X, 3);

        animator.Object.Active = false;
        animator.Object.Active = true;
        Assert.Equal(("hidden", 5), (animator.Current.Name, card.Position.X));

        animator.Play("close");
        host.Run(1.2f, Frame);
        animator.Object.Active = false;
        // A place set during sleep becomes the new rest. Putting back the old 5, or leaving the
        // offset of -4 on it, would miss the 7.
        card.Position = new Vector3(7, 0, 0);
        animator.Object.Active = true;
        Assert.Equal(7, card.Position.X);
    }

    [Fact]
    public void What_is_played_on_a_sleeping_object_shows_when_it_wakes()
    {
        var (card, animator) = Add(PopupLike);
        animator.Object.Active = false;
        // Playing while asleep wins over the fresh start in "hidden", and waking alone must show
        // the pose, 5 + 0.5 * 10, without a step.
        animator.Play("open", from: 0.5f);
        animator.Object.Active = true;
        Assert.Equal("open", animator.Current.Name);
        Assert.Equal(10, card.Position.X, 3);
    }

    [Fact]
    public void Events_are_told_once_each_time_their_moment_passes()
    {
        var clip = new AnimationClip(1) { (0, "start"), (0.5f, "middle") };
        var looped = new AnimationClip(1) { Loop = true };
        looped.Events.AddRange(clip.Events);
        var (_, animator) = Add(new AnimatorController { new AnimatorState("idle"), new AnimatorState("once", clip), new AnimatorState("loop", looped) });
        animator.EventRaised += calls.Add;

        animator.Play("once");
        // Time runs on far beyond the clip's end at 1, yet neither event is told again.
        host.Run(3, 0.3f);
        Assert.Equal(["start", "middle"], calls);

        calls.Clear();
        animator.Play("loop");
        // Eight steps, the first at time 0, reach 2.1: "start" falls at 0, 1 and 2, "middle" at
        // 0.5 and 1.5.
        host.Run(2.4f, 0.3f);
        Assert.Equal(["start", "middle", "start", "middle", "start"], calls);
    }

    [Fact]
    public void What_loops_keeps_its_pace_for_days()
    {
        var clip = new AnimationClip(4) { Loop = true };
        clip.Add("Card", Channel.X, AnimationCurve.Between(0, 4, 4, Easing.Linear));
        var (card, animator) = Add(new AnimatorController { new AnimatorState("turn", clip) });
        // Four days are a whole number of 4-second rounds, so only the 2 seconds of small steps
        // show. A plain float sum has steps of 1/32 at 345,600; each 1/60 would round up to that,
        // and the card would stand at 8.75.
        animator.Step(4 * 86_400);
        for (var i = 0; i < 120; i++) animator.Step(1f / 60);
        Assert.Equal(5 + 2, card.Position.X, 2);
    }

    [Fact]
    public void A_blend_leads_over_from_what_is_seen_and_a_step_of_no_time_ends_it()
    {
        var still = new AnimationClip { { "Card", Channel.X, AnimationCurve.Constant(8) } };
        var (card, animator) = Add(new AnimatorController { new AnimatorState("a"), new AnimatorState("b", still) { Blend = 1 } });
        animator.Play("b");
        host.Step(Frame);
        Assert.Equal(5, card.Position.X, 3);
        // Half of the one-second blend has passed, so half of the 8 is added: 5 + 4. The step of
        // no time below then brings the full 8.
        host.Run(0.5f, Frame);
        Assert.Equal(9, card.Position.X, 3);
        animator.Step(0);
        Assert.Equal(13, card.Position.X, 3);
    }

    [Fact]
    public void Only_real_time_runs_on_while_the_game_stands_still()
    {
        var (_, scaled) = Add(PopupLike);
        var (_, real) = Add(PopupLike);
        real.RealTime = true;
        scaled.Play("open");
        real.Play("open");
        // Set after both have begun to play, so the two differ in RealTime alone.
        Time.Scale = 0;
        host.Run(0.6f, Frame);
        Assert.Equal(0, scaled.Current.Time);
        Assert.Equal(0.5f, real.Current.Time, 3);
    }

    [Fact]
    public void Alpha_fades_what_others_set_so_a_hidden_thing_stays_hidden()
    {
        var group = new CanvasGroup { Alpha = 0 };
        var fade = new AnimationClip { { "", Channel.Alpha, AnimationCurve.Between(0, 1, 1, Easing.Linear) } };
        Scenes.Current.Add(new SceneObject
        {
            Components = { group, new Animator { Controller = new AnimatorController { new AnimatorState("none"), new AnimatorState("fade", fade) } }.As(out var animator) },
        });
        animator.Play("fade");
        host.Run(2, Frame);
        // Alpha is multiplied where X is added: 0 * 1 stays 0, and 0.5 * 1 below stays 0.5. Adding
        // or overwriting would make the hidden group visible.
        Assert.Equal(0, group.Alpha);

        group.Alpha = 0.5f;
        animator.Play("fade");
        host.Run(2, Frame);
        Assert.Equal(0.5f, group.Alpha);
    }

    /// <summary>
    /// Making the animator already throws, before it has an object or a step, and the message names
    /// the missing state.
    /// </summary>
    [Fact]
    public void A_way_to_a_missing_state_is_found_when_the_animator_is_made() =>
        Assert.Contains("gone", Assert.Throws<ArgumentException>(
            () => new Animator { Controller = new AnimatorController { new AnimatorState("a") { Next = "gone" } } }).Message);
}
