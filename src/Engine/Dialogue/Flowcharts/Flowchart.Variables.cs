/*
 * Finds the flowchart's variables by key for callers that know only a name. The typed getters and
 * setters go through Read and Write, which accept a variable only if it holds exactly the
 * requested type.
 */
namespace Encore.Engine;

// Variables by name. A name that the flowchart does not have reads as the type's zero value.
public partial class Flowchart
{
    private readonly List<FlowchartVariable> variables = [];

    public IReadOnlyList<FlowchartVariable> Variables => variables;

    public T AddVariable<T>(T variable) where T : FlowchartVariable
    {
        // Duplicate keys are not refused; lookups by name then find the one added first.
        variables.Add(variable);
        return variable;
    }

    public FlowchartVariable? GetVariable(string key) => variables.Find(v => v.Key == key);

    public T? GetVariable<T>(string key) where T : FlowchartVariable => GetVariable(key) as T;

    public int GetIntegerVariable(string key) => Read<int>(key);

    public void SetIntegerVariable(string key, int value) => Write(key, value);

    public void SetBooleanVariable(string key, bool value) => Write(key, value);

    public string GetStringVariable(string key) => Read<string>(key) ?? "";

    public void SetStringVariable(string key, string value) => Write(key, value);

    /// <summary>
    /// A variable of another type counts as missing: reading a string variable as an integer gives
    /// 0.
    /// </summary>
    private T? Read<T>(string key) => GetVariable<FlowchartVariable<T>>(key) is { } variable ? variable.Value : default;

    private void Write<T>(string key, T value)
    {
        if (GetVariable<FlowchartVariable<T>>(key) is { } variable) variable.Value = value;
        else Log.Warning($"Flowchart \"{Name}\" has no {typeof(T).Name} variable \"{key}\".");
    }
}
