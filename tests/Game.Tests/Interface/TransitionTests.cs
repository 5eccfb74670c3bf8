/*
 * Checks screen fades, flying icons and event listeners by the order in which their callbacks
 * write into one shared list. The constructor adds the game's lasting objects to the scene and
 * runs one frame, after which the tests reach them through Zevra. Each test starts an effect, runs
 * the host for part or all of its length and reads the list.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class TransitionTests : GameRun
{
    private readonly List<string> calls = [];

    public TransitionTests()
    {
        foreach (var root in ZevraObjects.Declare()) Scenes.Current.Add(root);
        Host.Step();
    }

    [Fact]
    public void A_fade_covers_the_screen_ignores_touches_and_gives_them_back()
    {
        var wipe = Zevra.Transitions!;
        // The fade out is started inside the callback of the fade in, so touches must stay off
        // across the change from one to the other.
        wipe.FadeIn(0.75f, () =>
        {
            calls.Add("covered");
            wipe.FadeOut(0.5f, () => calls.Add("clear"));
        });
        Host.Run(0.4f);
        Assert.Null(PointerEvents.Current);
        // After 0.4 s of 0.75 s the fade stands near 0.53.
        Assert.InRange(wipe.fadeValue, 0.4f, 0.6f);
        Host.Run(0.4f);
        Assert.Equal(["covered"], calls);
        Assert.Null(PointerEvents.Current);
        Host.Run(0.7f);
        Assert.Equal(["covered", "clear"], calls);
        Assert.Equal(0, wipe.fadeValue);
        Assert.NotNull(PointerEvents.Current);
    }

    [Fact]
    public void A_new_fade_replaces_the_old_one_with_its_callback()
    {
        var wipe = Zevra.Transitions!;
        wipe.FadeIn(0.5f, () => calls.Add("first"));
        Host.Run(0.3f);
        // The first fade is 0.3 s into its 0.5 s. The new one takes its place, and the callback
        // "first" must never come, even in the long run afterwards.
        wipe.FadeIn(0.5f, () => calls.Add("second"));
        Host.Run(1);
        Assert.Equal(["second"], calls);
        Assert.NotNull(PointerEvents.Current);
    }

    [Fact]
    public void Icons_fly_one_by_one_and_the_last_one_ends_the_burst()
    {
        var target = new SceneObject("Counter") { Layout = Place.TopLeft(40, 40, 80, 80) };
        Zevra.ParticleController!.CanvasRect!.Children.Add(target);
        Zevra.ParticleController.TrySpawnBunchOnLayer(5, null, target,
            end: () => calls.Add("end"), interval: () => calls.Add("landed"), spawn: () => calls.Add("start"), delay: 0.05f);
        Host.Run(2);
        Assert.Equal(5, calls.Count(c => c == "start"));
        // Five icons start, but only four report a landing: the last calls end instead of
        // interval. All five are then back in the pool.
        Assert.Equal(4, calls.Count(c => c == "landed"));
        Assert.Equal("end", calls[^1]);
        Assert.Equal(5, Zevra.ParticleController.currencyPool.Count);
    }

    [Fact]
    public void A_listener_may_leave_while_its_event_is_sent()
    {
        var heard = new GameEvent();
        var early = new GameEventListener { Event = heard, Response = () => calls.Add("early") };
        var late = new GameEventListener { Event = heard };
        // late is added after early but hears the event first, so listeners are called from the
        // last to the first. It can therefore leave during the call without early being skipped;
        // the second sending reaches early alone.
        late.Response = () =>
        {
            calls.Add("late");
            late.Enabled = false;
        };
        AddToScene(early, late);
        heard.Send();
        heard.Send();
        Assert.Equal(["late", "early", "early"], calls);
    }
}
