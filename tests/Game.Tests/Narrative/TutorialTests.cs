/*
 * Checks when tutorial lessons start, wait, finish and report it, first through TutorialManager
 * alone and then through scene components and flowchart commands. Lesson state is static and also
 * saved, so the constructor resets every block; the test framework builds a new instance for each
 * test, which gives each one untouched lessons. Lesson hears triggers and finishes as a component
 * in the scene, while Listener records the order in which flowchart commands call its methods.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class TutorialTests : GameRun
{
    private sealed class Lesson : TutorialBlockBase;

    private sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        public void First() => Heard.Add("first");

        public void Second() => Heard.Add("second");

        public void Follow() => Heard.Add("follow");
    }

    public TutorialTests()
    {
        foreach (var block in TutorialManager.Instance!.blocks) TutorialManager.Reset(block.Key);
    }

    [Fact]
    public void There_are_thirteen_lessons_with_two_saved_switches_each()
    {
        Assert.Equal(13, TutorialManager.Blocks.Count);
        Assert.False(TutorialManager.AreAllStepsFinished() || TutorialManager.AnyTriggered() || TutorialManager.AnyFinished());
        TutorialManager.SetState(TutorialKeys.Start, TutorialBlockStateType.Triggered, true);
        // The literal name pins the key under which the switch is saved. If it changed, progress
        // stored under the old name would no longer be found.
        Assert.True(SaveManager.GetPersistentVariable("Tutorial", "Triggered_9289", false));
    }

    [Fact]
    public void A_lesson_waits_for_the_one_that_runs()
    {
        TutorialBlock? lastAtStart = null;
        Assert.True(TutorialManager.Trigger(TutorialKeys.Start));
        // The answer is false because Start is running, yet the request is kept: finishing Start
        // triggers Gacha and runs the callback. The callback reads LastFinishedBlock at that
        // moment, so Finish has to record Start before it lets the waiting lesson begin.
        Assert.False(TutorialManager.Trigger(TutorialKeys.Gacha, () => lastAtStart = TutorialManager.LastFinishedBlock));
        Assert.False(TutorialManager.Triggered(TutorialKeys.Gacha));
        Assert.True(TutorialManager.Finish(TutorialKeys.Start));
        Assert.True(TutorialManager.Triggered(TutorialKeys.Gacha));
        Assert.Equal(TutorialKeys.Start, lastAtStart?.Key);
        Assert.False(TutorialManager.Trigger(TutorialKeys.Start));
    }

    [Fact]
    public void A_lesson_needs_the_one_before_it_and_can_be_finished_by_force()
    {
        TutorialManager.Blocks[TutorialKeys.Repair].blockFinishedForTrigger = TutorialKeys.Gacha;
        Assert.False(TutorialManager.Trigger(TutorialKeys.Repair));
        // A lesson that was not triggered cannot be finished the usual way. ForceFinish marks it
        // as finished all the same, and that is enough to satisfy the condition on Repair.
        Assert.False(TutorialManager.Finish(TutorialKeys.Gacha));
        Assert.True(TutorialManager.ForceFinish(TutorialKeys.Gacha));
        Assert.True(TutorialManager.Trigger(TutorialKeys.Repair));
    }

    [Fact]
    public void Scenes_hear_of_their_lesson_until_it_is_done()
    {
        var heard = new List<string>();
        var lesson = new Lesson { key = TutorialKeys.Start, onTrigger = () => heard.Add("start"), onFinish = () => heard.Add("end") };
        AddToScene(lesson);
        TutorialManager.Trigger(TutorialKeys.Start);
        TutorialManager.Finish(TutorialKeys.Start);
        Assert.Equal(["start", "end"], heard);

        var late = new Lesson { key = TutorialKeys.Start };
        AddToScene(late);
        // No frame runs in between: a component whose lesson is already finished is gone as soon
        // as it joins the scene.
        Assert.False(late.IsAlive());
    }

    [Fact]
    public void A_call_without_delay_acts_when_the_following_commands_have_started()
    {
        // The commands find their component and method by text, so the type has to be allowed
        // before the block runs.
        SceneOperations.Allow<Listener>();
        var (flowchart, listener) = (new ZevraFlowchart(), new Listener());
        AddToScene(flowchart, listener);
        flowchart.AddBlock("Init",
            new CallTutorialBlockFunction { blockType = nameof(Listener), blockFunction = nameof(Listener.First) },
            new CallTutorialBlockFunction { blockType = nameof(Listener), blockFunction = nameof(Listener.Second) },
            new CallOperation { component = nameof(Listener), operation = nameof(Listener.Follow) });
        flowchart.ExecuteBlock("Init");
        // Both tutorial calls are put off although they have no delay, so the plain CallOperation
        // after them acts first. The two keep their own order.
        Assert.Equal(["follow", "first", "second"], listener.Heard);
    }

    [Fact]
    public void Conversations_start_and_end_lessons()
    {
        var flowchart = new ZevraFlowchart();
        AddToScene(flowchart);
        flowchart.AddBlock("Init",
            new SetTutorialBlockState { key = TutorialKeys.Start },
            new SetTutorialBlockState { key = TutorialKeys.Start, state = SetTutorialBlockState.BlockState.Finish, delay = 1 });
        flowchart.ExecuteBlock("Init");
        Assert.True(TutorialManager.Triggered(TutorialKeys.Start));
        // The finishing command waits one second, so 1.1 seconds passes it with a small margin.
        Host.Run(1.1f);
        Assert.True(TutorialManager.Finished(TutorialKeys.Start));
    }
}
