namespace Encore.Engine;

/// <summary>Calls a named operation of a component, on the flowchart's own object or else the first one in the scenes.</summary>
public sealed class CallOperation : Command
{
    public string component = "";
    public string operation = "";

    /// <summary>For an operation that takes one.</summary>
    [NonSerialized]
    public int? number;

    public override string GetSummary() =>
        SceneOperations.Find(component, operation, number) is null ? $"Error: There is no operation {component}.{operation}" : $"{component}.{operation}";

    protected internal override void OnEnter()
    {
        // Leaves first: the operation may stop this very flowchart. The next command still starts after it.
        Continue();
        SceneOperations.Call(component, operation, Flowchart.Object, number);
    }
}
