namespace Encore.Engine;

/// <summary>A command's value that is given directly or through a variable.</summary>
public sealed class FlowchartValue<T>(T literal, FlowchartVariable<T>? variable = null)
{
    public FlowchartVariable<T>? Variable => variable;

    public T Value => variable is null ? literal : variable.Value;

    public static implicit operator FlowchartValue<T>(T literal) => new(literal);

    public static implicit operator FlowchartValue<T>(FlowchartVariable<T> variable) => new(default!, variable);
}
