/*
 * Drives tweens with chosen frame times and compares what their callbacks report. Start makes a
 * linear tween of one second whose progress and finish callbacks write through Note into calls.
 * Step empties that list, advances the host by one frame and joins the new entries, so a missing,
 * doubled or misplaced callback shows up as a different text.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Code = typeof(EncoreGame).Assembly, Declare = () => { } });
    private readonly SceneObject lamp = Scenes.Current.Add(new SceneObject("Lamp"));
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Two decimals and the invariant culture keep float noise and the machine's language out of
    /// the expected texts.
    /// </summary>
    private void Note(string call, Tween tween) => calls.Add(FormattableString.Invariant($"{call} {tween.Value:0.##}"));

    private Tween Start(string id, float from = 5, float to = 10, bool unscaled = false, SceneObject? owner = null) =>
        TweenManager.Create(new Tween.Config(owner ?? lamp, id, from, to, 1, unscaled), Easings.All.Linear,
            t => Note($"{id} at", t), t => Note($"{id} done", t));

    private string Step(float seconds)
    {
        calls.Clear();
        host.Step(seconds);
        return string.Join(", ", calls);
    }

    [Fact]
    public void A_value_eases_and_finishes_once()
    {
        var tween = Start("glow");
        Assert.Equal("glow at 6", Step(0.2f));
        Assert.Equal(6, tween.DeltaValue, 0.001f);
        // With these steps 0.2 + 3 * 0.3 = 1.1 seconds pass, more than the duration, so the last
        // value is held at 10 and the finish follows in the same frame.
        Step(0.3f);
        Step(0.3f);
        Assert.Equal("glow at 10, glow done 10", Step(0.3f));
        Assert.Equal("", Step(0.3f));
    }

    [Fact]
    public void An_object_has_one_tween_of_a_name_and_stopping_by_name_reaches_all_objects()
    {
        Start("glow");
        // Same owner and same name, so this tween takes the place of the one from 5 to 10; the one
        // on Other runs beside it.
        Start("glow", 0, 1);
        Start("glow", 2, 3, owner: Scenes.Current.Add(new SceneObject("Other")));
        Assert.Equal("glow at 0.25, glow at 2.25", Step(0.25f));

        calls.Clear();
        TweenManager.StopTween("glow", Tween.StopAction.CallFinish);
        // The second call finds nothing left to stop, so each finish is heard once, with the value
        // reached and not the end value.
        TweenManager.StopTween("glow", Tween.StopAction.CallFinish);
        Assert.Equal("glow done 0.25, glow done 2.25", string.Join(", ", calls));
        Assert.Equal("", Step(0.25f));
    }

    [Fact]
    public void Pauses_and_the_two_clocks()
    {
        Start("scaled", 0, 1);
        Start("real", 0, 1, unscaled: true);
        // At scale 0 the scaled tween still reports each frame but stays at 0, while the unscaled
        // one moves on.
        Time.Scale = 0;
        Assert.Equal("scaled at 0, real at 0.25", Step(0.25f));
        Time.Scale = 1;
        TweenManager.PauseTween("real");
        Assert.Equal("scaled at 0.25", Step(0.25f));
        // Resuming by owner also reaches a tween paused by name. It goes on from 0.25, as the time
        // spent paused does not count.
        TweenManager.ResumeTween(lamp);
        Assert.Equal("scaled at 0.5, real at 0.5", Step(0.25f));
    }

    [Fact]
    public void Without_a_duration_a_tween_arrives_with_its_first_step()
    {
        TweenManager.Create(new Tween.Config("now", 1, 4, 0), Easings.All.EaseInOutQuad, t => Note("at", t), t => Note("done", t));
        Assert.Equal("at 4, done 4", Step(0.1f));
    }

    [Fact]
    public void Every_curve_has_the_same_name_in_both_tables_and_runs_from_0_to_1()
    {
        Assert.Equal(33, Easings.Functions.Count);
        foreach (var (ease, curve) in Easings.Functions)
        {
            // Twins are matched by name because their numbers differ between the two enums.
            var twin = Enum.Parse<EasingCurves.List>(ease.ToString());
            Assert.Equal(curve(0.3f), EasingCurves.GetEaseValue(twin, 0.3f));
            Assert.InRange(curve(0), -0.001f, 0.001f);
            // Quadratic is exempt from ending at 1, but must still start at 0 and equal its twin.
            if (ease != Easings.All.Quadratic) Assert.InRange(curve(1), 0.999f, 1.001f);
        }
    }

    [Fact]
    public void Curves_are_found_by_mode_and_family()
    {
        Assert.Equal(0.25f, Easings.GetValue(Easings.Mode.In, Easings.Type.Quad, 0.5f));
        Assert.Equal(-1, Easings.GetValue(Easings.Mode.Basic, Easings.Type.Quad, 0.5f));
        Assert.Equal(1, Easings.GetValue(Easings.Mode.Basic, Easings.Type.Linear, 1.5f));
        // Back dips below its start first: 0.5 * 0.5 * (2.70158 * 0.5 - 1.70158) = -0.0877.
        Assert.Equal(-0.0877f, Easings.GetValue(Easings.Mode.In, Easings.Type.Back, 0.5f), 0.0001f);
        Assert.Equal(8388624, (int)Easings.All.EaseInOutElastic);
        Assert.Equal(16772096, (int)Easings.Type.Everything);
        Assert.Equal(33, (int)EasingCurves.List.EaseInOutElastic);
        Assert.Null(EasingCurves.GetEaseFunc((EasingCurves.List)99));
    }
}
