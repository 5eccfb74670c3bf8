using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

/// <summary>The definition of one saved variable in the catalogue, and access to its value.</summary>
public class VariableBase : IComparable<VariableBase>
{
    public string idVariable = "";
    public string nameVariable = "";
    public string description = "";
    public string nameCollection = "";
    public VarOwner owner;
    public TypeData idType;
    public string defaultValue = "";

    private Type? dataType;
    private Guid guidVariable;

    public delegate void VariableEvent();

    /// <summary>Raised after every set, also when the text stayed the same.</summary>
    public event VariableEvent? ChangeVariableEvent;

    public Guid IdVariable => guidVariable == Guid.Empty ? guidVariable = Guid.Parse(idVariable) : guidVariable;
    public string StringIdVariable => idVariable;
    public virtual TypeData IdType => idType;
    public virtual string NameVariable => nameVariable;
    public virtual string Description => description;
    public virtual string NameCollection => nameCollection;
    public string DefaultValue => defaultValue;
    public VarOwner Owner => owner;
    public string FullPath => nameCollection + ":" + nameVariable;
    public Collection? Collection => SaveManager.SaveScritableFile.Collections.GetCollection(nameCollection);
    public Type? DataType => dataType ??= GetTypeFromEnum(idType);

    /// <summary>The save holds a text for the variable.</summary>
    public bool saved => SaveManager.SaveScritableFile.GetVariableValue(IdVariable) is not null;

    public string Value
    {
        get => SaveManager.SaveScritableFile.GetVariableValue(IdVariable) ?? defaultValue;
        set
        {
            SaveManager.SaveScritableFile.SetVariableValue(IdVariable, value);
            ChangeVariableEvent?.Invoke();
        }
    }

    public T? GetValue<T>() => (T?)GetValue(typeof(T));

    public T? GetValue<T>(out bool def)
    {
        def = !saved;
        return GetValue<T>();
    }

    public object? GetValue() => GetValue(DataType ?? typeof(string));

    public object? GetValue(Type type) => Read(Value, type);

    public T? GetDefaultValue<T>() => (T?)GetDefaultValue(typeof(T));

    public object? GetDefaultValue() => GetDefaultValue(DataType ?? typeof(string));

    public object? GetDefaultValue(Type type) => Read(defaultValue, type);

    /// <summary>An unreadable text gives the catalogue's default, and failing that the type's zero value.</summary>
    private object? Read(string text, Type type) =>
        ValueText.TryRead(text, type, out var value) || ValueText.TryRead(defaultValue, type, out value)
            ? value
            : type.IsValueType ? Activator.CreateInstance(type) : null;

    public bool ValidateType<T>(T value) => GetEnumFromType(value) == IdType;

    /// <summary>Stores a typed value. A value of another simple type is stored in its own text form if it converts.</summary>
    public void SetValue<T>(T value)
    {
        if (ValidateType(value))
        {
            Value = ValueText.Write(value);
            return;
        }
        Log.Warning("The type dont match in " + nameVariable);
        if (Converts(value)) Value = ValueText.Write(value);
        else Log.Error("Invalid Cast in " + nameVariable + "!!!");
    }

    private bool Converts<T>(T value)
    {
        if (DataType is null || idType == TypeData.Null || GetEnumFromType(value) == TypeData.Null) return false;
        try
        {
            return Convert.ChangeType(value, DataType, SaveCulture.Instance) is not null;
        }
        catch (Exception error) when (error is InvalidCastException or FormatException or OverflowException)
        {
            return false;
        }
    }

    public VariableRev GetVariableRev() => new(nameVariable, defaultValue, idType, nameCollection, description, IdVariable);

    /// <summary>The stored value of a variable that stands at its default.</summary>
    public static explicit operator UserVariableBase(VariableBase variable) => new(variable.idVariable, variable.defaultValue);

    public override bool Equals(object? obj) =>
        obj is VariableBase other && Identity.Equals(other.Identity);

    public override int GetHashCode() => Identity.GetHashCode();

    private (string, string, string, TypeData, VarOwner, string, string) Identity =>
        (idVariable, nameVariable, nameCollection, idType, owner, defaultValue, description);

    public virtual int CompareTo(VariableBase? other) => string.CompareOrdinal(idVariable, other?.idVariable);
}
