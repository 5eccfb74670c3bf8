using System.Globalization;

namespace Encore.Engine;

public enum VariableScope
{
    /// <summary>Known to its own flowchart.</summary>
    Private,

    /// <summary>Kept in the game's save under the variable's key; see <see cref="FlowchartVariable.Saves"/>.</summary>
    Saved,
}

/// <summary>Where variables of the scope <see cref="VariableScope.Saved"/> live. The game provides it.</summary>
public interface IVariableStore
{
    bool Has(string key);

    T? Read<T>(string key);

    void Write<T>(string key, T value);
}

/// <summary>A named value of a flowchart.</summary>
public abstract class FlowchartVariable(string key)
{
    public static IVariableStore? Saves { get; set; }

    public string Key { get; } = key;

    public VariableScope Scope { get; init; }

    public abstract Type Type { get; }

    /// <summary>The value as texts show it.</summary>
    public abstract string Text { get; }

    internal abstract object? Boxed { get; set; }
}

public class FlowchartVariable<T>(string key, T value) : FlowchartVariable(key)
{
    public override Type Type => typeof(T);

    public T Value
    {
        get => Scope == VariableScope.Saved && Saves is { } saves ? saves.Read<T>(Key) ?? value : value;
        set => Assign(value);
    }

    public override string Text => Convert.ToString(Value, CultureInfo.InvariantCulture) ?? "";

    internal override object? Boxed { get => Value; set => Assign((T)value!); }

    private void Assign(T assigned)
    {
        value = assigned;
        if (Scope == VariableScope.Saved) Saves?.Write(Key, assigned);
    }
}

public sealed class IntegerVariable(string key, int value = 0) : FlowchartVariable<int>(key, value);

public sealed class BooleanVariable(string key, bool value = false) : FlowchartVariable<bool>(key, value);

public sealed class FloatVariable(string key, float value = 0) : FlowchartVariable<float>(key, value);

public sealed class StringVariable(string key, string value = "") : FlowchartVariable<string>(key, value);

public sealed class DateVariable(string key, DateTime value = default) : FlowchartVariable<DateTime>(key, value);
