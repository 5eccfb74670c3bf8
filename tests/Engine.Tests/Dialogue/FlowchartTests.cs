namespace Encore.Engine.Tests;

public sealed class FlowchartTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition
    {
        Title = "Test",
        SaveFolder = "test",
        Declare = static () => Scenes.Define(new SceneDefinition("stage", 0, static () => [])),
    });

    private readonly Flowchart flowchart = new();

    public FlowchartTests()
    {
        host.Start();
        Scenes.Current.Add(new SceneObject("Chart") { Components = { flowchart } });
    }

    public void Dispose() => host.Dispose();

    private static DialogueLanguage Language { get; } = new() { Say = typeof(Say), Menu = typeof(Option), HasText = static _ => true };

    private List<string> Build(string script) => new DialogueScript("Test", ("test", script)).Build(flowchart, Language);

    [Theory]
    [InlineData(1, "one end")]
    [InlineData(2, "two more end")]
    [InlineData(3, "many end")]
    [InlineData(9, "elsewhere")]
    public void Conditions_choose_the_way(int count, string expected)
    {
        Assert.Empty(Build("""
            int Count
            text Said

            == Init
            if $Count = 9 -> Elsewhere
            if $Count = 1
                Add what: one
            else
                if $Count < 3
                    Add what: two
                    Add what: more
                else
                    Add what: many
            Add what: end
            stop
            Add what: never

            == Elsewhere
            Add what: elsewhere
            """));
        flowchart.SetIntegerVariable("Count", count);
        Assert.True(flowchart.ExecuteBlock("Init"));
        Assert.Equal(expected, flowchart.GetStringVariable("Said").Trim());
        Assert.False(flowchart.HasExecutingBlocks());
    }

    [Fact]
    public void Variables_change_and_a_pause_lets_the_game_go_on()
    {
        Assert.Empty(Build("""
            int Love = 2
            float Pause = 0.5

            == Init
            $Love += 3
            wait $Pause
            $Love -= 1
            """));
        var isOver = false;
        flowchart.ExecuteBlock(flowchart.FindBlock("Init")!, () => isOver = true);
        host.Run(0.4f);
        Assert.Equal((5, false), (flowchart.GetIntegerVariable("Love"), isOver));
        Assert.False(flowchart.ExecuteBlock("Init"));
        host.Run(0.2f);
        Assert.Equal((4, true), (flowchart.GetIntegerVariable("Love"), isOver));
    }

    [Fact]
    public void A_stopped_block_stays_where_it_was()
    {
        Build("""
            int Love

            == Init
            wait 1
            $Love = 1
            """);
        flowchart.ExecuteBlock("Init");
        flowchart.StopAllBlocks();
        host.Run(2);
        Assert.Equal(0, flowchart.GetIntegerVariable("Love"));
    }

    [Fact]
    public void A_broken_command_and_a_circle_hold_nobody_up()
    {
        Build("""
            text Said

            == Init
            Break
            Add what: on
            -> Round

            == Round
            -> Init
            """);
        flowchart.ExecuteBlock("Init");
        Assert.StartsWith(" on on", flowchart.GetStringVariable("Said"), StringComparison.Ordinal);
        Assert.False(flowchart.HasExecutingBlocks());
        Assert.Contains(host.Errors, static e => e.Contains("circles", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("-> Nowhere", "test:4: there is no block \"Nowhere\"")]
    [InlineData("$Hate = 1", "test:4: there is no variable $Hate")]
    [InlineData("$Love = much", "test:4: wants a whole number")]
    [InlineData("call Doors.Open", "test:4: there is no operation Doors.Open for scripts")]
    [InlineData("Add who: me", "test:4: Add has no who")]
    [InlineData("dance!", "test:4: \"dance!\" means nothing")]
    [InlineData("? Key", "test:4: the option leads nowhere")]
    public void Mistakes_of_writers_are_told_with_their_place(string line, string expected) =>
        Assert.StartsWith(expected, Assert.Single(Build($"int Love\n\n== Init\n{line}")), StringComparison.Ordinal);
}

/// <summary>Notes in the variable "Said" that it ran.</summary>
public sealed class Add : Command
{
    public string what = "";

    protected internal override void OnEnter()
    {
        Flowchart.SetStringVariable("Said", Flowchart.GetStringVariable("Said") + " " + what);
        Continue();
    }
}

public sealed class Break : Command
{
    protected internal override void OnEnter() => throw new InvalidOperationException("broken");
}

public sealed class Option : Menu;
