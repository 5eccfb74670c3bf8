namespace Encore.Engine;

/// <summary>Goes on in another block, in place of this one.</summary>
public sealed class Jump : Command
{
    public Block? target;

    public override string GetSummary() => target is null ? "Error: No target block selected" : target.Name;

    public override IEnumerable<Block> GetConnectedBlocks() => target is null ? [] : [target];

    protected internal override void OnEnter()
    {
        if (target is null) Continue();
        else ParentBlock.HandOver(target);
    }
}

public enum SetOperation
{
    Assign,
    Add,
    Subtract,
}

/// <summary>Changes a variable.</summary>
public sealed class SetVariable : Command
{
    public FlowchartVariable? Variable;
    public SetOperation Operation;

    /// <summary>Of the variable's type, or another variable.</summary>
    public object? Value;

    public override string GetSummary() => Variable is null ? "Error: No variable selected" : $"{Variable.Key} {Operation} {Value}";

    protected internal override void OnEnter()
    {
        var value = Value is FlowchartVariable other ? other.Boxed : Value;
        var sign = Operation == SetOperation.Subtract ? -1 : 1;
        if (Variable is not null) Variable.Boxed = (Variable.Boxed, value) switch
        {
            (int a, int b) when Operation != SetOperation.Assign => a + sign * b,
            (float a, float b) when Operation != SetOperation.Assign => a + sign * b,
            _ => value,
        };
        Continue();
    }
}

public sealed class WaitSeconds : Command
{
    public FlowchartValue<float> duration = 1;

    protected internal override void OnEnter() => StartRoutine(Steps());

    private IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(duration.Value);
        Continue();
    }
}

/// <summary>Ends the block here.</summary>
public sealed class Stop : Command
{
    protected internal override void OnEnter() => Continue(ParentBlock.Commands.Count);
}

/// <summary>Calls a named operation of a component, on the flowchart's own object or else the first one in the scenes.</summary>
public sealed class CallOperation : Command
{
    public string component = "";
    public string operation = "";

    public override string GetSummary() =>
        SceneOperations.Find(component, operation) is null ? $"Error: There is no operation {component}.{operation}" : $"{component}.{operation}";

    protected internal override void OnEnter()
    {
        // Goes on first: the operation may stop this very flowchart.
        Continue();
        SceneOperations.Call(component, operation, Flowchart.Object);
    }
}

public enum DebugLogType
{
    Info,
    Warning,
    Error,
}

/// <summary>Writes to the log.</summary>
public class DebugLog : Command
{
    public DebugLogType logType;

    protected void Write(string message)
    {
        if (logType == DebugLogType.Error) Log.Error(message);
        else if (logType == DebugLogType.Warning) Log.Warning(message);
        else Log.Info(message);
    }
}
