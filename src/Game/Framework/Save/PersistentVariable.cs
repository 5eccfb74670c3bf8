namespace Encore.Game;

/// <summary>A typed handle on one saved variable. It keeps no value of its own.</summary>
public class PersistentVariable<T>(string token, string collection, string name, T? defaultValue = default)
{
    private readonly Guid idVariable = Guid.Parse(token);

    public Guid IdVariable => idVariable;
    public string Collection => collection;
    public string Name => name;
    public T? DefaultValue => defaultValue;

    public T? Value
    {
        get => SaveManager.GetPersistentVariable(idVariable, defaultValue);
        set => SaveManager.SetPersistentVariable(idVariable, value);
    }

    /// <summary>The variable's definition, or null if the catalogue lacks it.</summary>
    public VariableBase? Body() => SaveManager.GetPersistentVariableBase(idVariable);

    public override string ToString() => Body()?.Value ?? "";

    public bool Equals(PersistentVariable<T>? other) =>
        other is not null && EqualityComparer<T>.Default.Equals(Value, other.Value);

    public override bool Equals(object? obj) => obj is PersistentVariable<T> other ? Equals(other) : obj is T value && value.Equals(Value);

    public override int GetHashCode() => Value?.GetHashCode() ?? 0;
}
