/*
 * Assigns a value to a flowchart variable, or adds or subtracts it, then calls Continue even if no
 * variable is set.
 */
namespace Encore.Engine;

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
        // Only two ints or two floats are calculated: 5 Subtract 3 runs as 5 + -1 * 3 = 2. Other
        // pairs assign the value, whatever Operation says.
        if (Variable is not null) Variable.Boxed = (Variable.Boxed, value) switch
        {
            (int a, int b) when Operation != SetOperation.Assign => a + sign * b,
            (float a, float b) when Operation != SetOperation.Assign => a + sign * b,
            _ => value,
        };
        Continue();
    }
}
