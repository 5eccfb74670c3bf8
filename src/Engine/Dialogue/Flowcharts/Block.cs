namespace Encore.Engine;

/// <summary>Commands that run one after the other.</summary>
public sealed class Block
{
    /// <summary>So many commands without a pause can only be a circle.</summary>
    private const int MostAtOnce = 10_000;

    private static readonly PerRun<DateTime> LastExecution = new(static () => default);

    private readonly List<Command> commands = [];
    private readonly Queue<Action> afterSteps = [];
    private Action? whenComplete;
    private int next = -1;
    private bool stepping;

    internal Block(Flowchart flowchart, string name)
    {
        Flowchart = flowchart;
        Name = name;
    }

    /// <summary>When a block last began or ended, on the device's clock; the same for all blocks of the game.</summary>
    public static DateTime lastBlockExcecution
    {
        get => LastExecution.Value;
        set => LastExecution.Value = value;
    }

    public Flowchart Flowchart { get; }

    public string Name { get; }

    public IReadOnlyList<Command> Commands => commands;

    /// <summary>How often the block has begun.</summary>
    public int ExecutionCount { get; private set; }

    public bool IsExecuting { get; private set; }

    public Command? ActiveCommand { get; private set; }

    public void Add(Command command)
    {
        command.Join(this, commands.Count);
        commands.Add(command);
    }

    /// <summary>Runs the block from its beginning, unless it runs already.</summary>
    public bool Execute(Action? onComplete = null)
    {
        if (IsExecuting)
        {
            Log.Warning($"Block \"{Name}\" of \"{Flowchart.Name}\" runs already.");
            return false;
        }
        if (!Flowchart.IsActiveAndEnabled)
        {
            Log.Warning($"Block \"{Name}\" of \"{Flowchart.Name}\" cannot run while its object is inactive.");
            return false;
        }
        lastBlockExcecution = Device.LocalNow;
        ExecutionCount++;
        whenComplete = onComplete;
        IsExecuting = true;
        GoOnAt(0);
        return true;
    }

    /// <summary>Ends the block where it is; its completion is not reported.</summary>
    public void Stop()
    {
        if (!IsExecuting) return;
        whenComplete = null;
        ActiveCommand?.Leave();
        End();
    }

    /// <summary>Another block goes on in place of this one, and reports the end of both.</summary>
    internal void HandOver(Block target)
    {
        var complete = whenComplete;
        Stop();
        target.Execute(complete);
    }

    /// <summary>Commands that end at once lead on in this loop, not deeper and deeper into the stack.</summary>
    internal void GoOnAt(int index)
    {
        if (index >= commands.Count)
        {
            End();
            return;
        }
        next = index;
        if (stepping) return;
        stepping = true;
        try
        {
            for (var steps = 0; next >= 0 && IsExecuting; steps++)
            {
                if (steps == MostAtOnce)
                {
                    Log.Error($"Block \"{Name}\" of \"{Flowchart.Name}\" goes round in circles.");
                    Stop();
                    break;
                }
                ActiveCommand = commands[next];
                next = -1;
                ActiveCommand.Enter();
            }
        }
        finally
        {
            stepping = false;
        }
        while (afterSteps.TryDequeue(out var action)) action();
    }

    /// <summary>Runs an action once the commands that follow at once have started. Several run in the order of their commands.</summary>
    internal void AfterSteps(Action action)
    {
        if (stepping) afterSteps.Enqueue(action);
        else action();
    }

    private void End()
    {
        IsExecuting = false;
        ActiveCommand = null;
        next = -1;
        lastBlockExcecution = Device.LocalNow;
        var complete = whenComplete;
        whenComplete = null;
        complete?.Invoke();
    }
}
