using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoryCommandTests : StoryRun
{
    private readonly Flowchart flowchart = new();

    public StoryCommandTests()
    {
        AddToScene(flowchart);
        for (var i = 0; i < 3; i++) Add(first, [new ZevraCharacter { NameText = "Guest " + i }]);
        Add(second, Ann);
        NSceneManager.ChangeToScene(1, [1001]);
        first.activities.ForEach(a => a.exclusions.timeInterval = new NTimeInterval());
    }

    private T Variable<T>(T variable) where T : FlowchartVariable => flowchart.AddVariable(variable);

    /// <summary>Runs a block, which must reach its end.</summary>
    private void Run(params Command[] commands)
    {
        var isOver = false;
        flowchart.ExecuteBlock(flowchart.AddBlock("Block " + flowchart.Blocks.Count, commands), () => isOver = true);
        Assert.True(isOver);
    }

    [Fact]
    public void Activities_are_called_where_they_belong()
    {
        Run(new CallActivity { _activityID = [1002], _keepActivities = true });
        Assert.Equal([1001, 1002, 1003], Shown);
        Run(new CallActivity { _activityID = [1002] });
        Assert.Contains(1002, Shown);
        Run(new CallActivity { _activityID = [2001] });
        Assert.Equal([2001], Shown);
        Run(new CallActivity(), new CallActivity { _activityID = [99001] }, new ChangeToScene { _sceneID = 1, _Activities = [1003] });
        Assert.Equal(1, NSceneManager.CurrentScene!.SceneData!.id);
    }

    [Fact]
    public void Who_is_in_the_scene_can_be_asked_and_hidden()
    {
        var isThere = Variable(new BooleanVariable("there"));
        Run(new CheckActivityInScene { activityIDToCheck = 1001, existVariable = isThere }, new HideActivity { activityId = 1001 });
        Assert.True(isThere.Value);
        Assert.False(NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(1001)!.Object.Active);
        Run(new CheckIfExistActivity { activityId = 2001, sourceVariable = isThere });
        Assert.False(isThere.Value);
    }

    [Fact]
    public void Appear_dates_change_one_end_at_a_time()
    {
        var from = Variable(new DateVariable("from", new DateTime(2025, 6, 1)));
        var to = Variable(new DateVariable("to", new DateTime(2025, 7, 1)));
        Run(
            new SetActivityStartAppearDate { activityId = 1002, mode = SetActivityStartAppearDate.AppearMode.Custom, sourceVariable = from },
            new SetActivityEndAppearDate { activityId = 1002, mode = SetActivityEndAppearDate.AppearMode.Custom, sourceVariable = to });
        var dates = NActivitiesAppearDates.GetDate(1002);
        Assert.Equal((from.Value, to.Value), (dates.startDate, dates.endDate));
        Assert.Equal(1, Preferences.GetInt("DialogAlert-1002"));

        first.runtimeData.InsertPriorityActivities([1002]);
        var read = Variable(new DateVariable("read"));
        Run(
            new SetActivityStartAppearDate { activityId = 1002, mode = SetActivityStartAppearDate.AppearMode.NeverAgain },
            new GetActivityStartAppearDate { activityId = 1002, sourceVariable = read });
        Assert.Equal(DateTime.MaxValue, read.Value);
        Assert.Empty(first.runtimeData.PriorityActivities);

        Run(new ResetAppearDate { activityId = [1002] }, new GetActivityEndAppearDate { activityId = 1002, sourceVariable = read });
        Assert.Equal(DateTime.MaxValue, read.Value);
        Assert.False(NActivitiesAppearDates.IsDateSet(1002));
    }

    [Fact]
    public void A_wait_activity_takes_over_until_it_is_reset()
    {
        first.activities[2].exclusions.appearMode = ActivityAppearMode.OnlyShowThis;
        Run(new CallWaitActivity { activityID = 1003, TimeSpan = new TimeObject(2, TimeObjectType.Hours) });
        Assert.Equal([1003], Shown);
        Assert.Equal(TimeSpan.FromHours(2), NSceneController.RuntimeData.OverwrittenWaitActivity.LeftWaitTime);
        Run(new ResetOverwrittenWaitActivity(), new ChangeToScene { _sceneID = 2 });
        Assert.Equal([2001], Shown);
    }

    [Fact]
    public void Scripts_set_fields_that_consist_of_several()
    {
        var script = new DialogueScript("Nap", ("nap", """
            == Init
            CallWaitActivity TimeSpan: {"value": 2, "type": "Hours"}, activityID: 1003
            """));
        Assert.Empty(script.Build(flowchart, DialogueResources.Language));
        var command = (CallWaitActivity)flowchart.Blocks[^1].Commands[0];
        Assert.Equal((1003, TimeSpan.FromHours(2)), (command.activityID, command.TimeSpan));
    }

    [Fact]
    public void Named_values_read_from_scripts()
    {
        var script = new DialogueScript("Report", ("report", """
            int Love = 2
            == Init
            SendFirebaseAnalitics stringParameters: [Song=Comet; Mood = happy], intParameters: [Stars=3; Love=$Love], floatParameters: [Share=0.5]
            SendFirebaseAnalitics intParameters: [Stars=many]
            SendFirebaseAnalitics floatParameters: [Love=$Love]
            """));
        Assert.Equal(["report:4", "report:5"], script.Build(flowchart, DialogueResources.Language).Select(static problem => problem[..8]));
        var command = (SendFirebaseAnalitics)flowchart.Blocks[^1].Commands[0];
        flowchart.SetIntegerVariable("Love", 7);
        Assert.Equal(["Song:Comet", "Mood:happy"], command.stringParameters.Select(t => $"{t.Key}:{t.Value.Value}"));
        Assert.Equal((3, 7, 0.5f), (command.intParameters["Stars"].Value, command.intParameters["Love"].Value, command.floatParameters["Share"].Value));
    }
}
