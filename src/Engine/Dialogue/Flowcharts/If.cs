/*
 * Decides a branch by ordering a variable's current value against a constant or a second variable;
 * Condition.OnEnter skips the branch on false.
 */
namespace Encore.Engine;

public enum Comparison
{
    Equal,
    NotEqual,
    Less,
    LessOrEqual,
    Greater,
    GreaterOrEqual,
}

/// <summary>Compares a variable with a value.</summary>
public sealed class If : Condition
{
    public FlowchartVariable? Variable;
    public Comparison Comparison;

    /// <summary>Of the variable's type, or another variable.</summary>
    public object? Value;

    public override bool HasNeededProperties => Variable is not null;

    public override string GetSummary() => Variable is null ? "Error: No variable selected" : $"{Variable.Key} {Comparison} {Value}";

    protected override bool EvaluateCondition()
    {
        // Both sides need the same type, as comparing an int with a float throws. Null sorts below
        // any value; 3 against 5 gives a negative order, so NotEqual, Less and LessOrEqual hold.
        var order = Comparer<object?>.Default.Compare(Variable!.Boxed, Value is FlowchartVariable other ? other.Boxed : Value);
        return Comparison switch
        {
            Comparison.Equal => order == 0,
            Comparison.NotEqual => order != 0,
            Comparison.Less => order < 0,
            Comparison.LessOrEqual => order <= 0,
            Comparison.Greater => order > 0,
            _ => order >= 0,
        };
    }
}
