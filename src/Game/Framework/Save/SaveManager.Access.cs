/*
 * Reads and writes variables addressed in three ways: by Guid, by text, or by collection and name.
 * Each way first resolves to a definition through a GetPersistentVariableBase overload, and only
 * then do Read and Write deal with the value. A missing definition raises no exception: reads give
 * the caller's default, and writes store nothing.
 */
using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

// Typed reads and writes. A variable that exists but was never set gives its catalogue default, not the caller's.
public static partial class SaveManager
{
    public static T? GetPersistentVariable<T>(Guid id, T? defaultValue = default) => GetPersistentVariable(id, out _, defaultValue);

    public static T? GetPersistentVariable<T>(Guid id, out bool def, T? defaultValue = default) =>
        Read(GetPersistentVariableBase(id), out def, defaultValue);

    public static T? GetPersistentVariable<T>(string id, T? defaultValue = default) => GetPersistentVariable(id, out _, defaultValue);

    public static T? GetPersistentVariable<T>(string id, out bool def, T? defaultValue = default) =>
        Read(GetPersistentVariableBase(id), out def, defaultValue);

    // The default is asked for: without it, a text's would be taken for the variable's name.
    public static T? GetPersistentVariable<T>(string collection, string name, T? defaultValue) =>
        GetPersistentVariable(collection, name, out _, defaultValue);

    public static T? GetPersistentVariable<T>(string collection, string name, out bool def, T? defaultValue) =>
        Read(GetPersistentVariableBase(collection, name), out def, defaultValue);

    private static T? Read<T>(VariableBase? variable, out bool def, T? defaultValue)
    {
        // From here on the definition answers, and the caller's default is no longer used.
        if (variable is not null) return variable.GetValue<T>(out def);
        def = true;
        return defaultValue;
    }

    public static void SetPersistentVariable<T>(Guid id, T value)
    {
        // Unlike the overload for text, this one logs an unknown id.
        if (GetPersistentVariableBase(id) is { } variable) Write(variable, value);
        else Log.Error("ERROR: " + id + " Dont exist");
    }

    /// <summary>Writes by id text or "Collection:Name"; an unknown one changes nothing.</summary>
    public static void SetPersistentVariable<T>(string id, T value)
    {
        if (GetPersistentVariableBase(id) is { } variable) Write(variable, value);
    }

    /// <summary>
    /// Unknown names arrive as Guid.Empty, so the logged error shows that id and not the names.
    /// </summary>
    public static void SetPersistentVariable<T>(string collection, string name, T value) =>
        SetPersistentVariable(SaveScritableFile.GetVariableID(collection, name), value);

    /// <summary>Composite values go only into composite variables, and the other way round.</summary>
    private static void Write<T>(VariableBase variable, T value)
    {
        // Both sides must be composite or both plain. A list for an Int variable compares true
        // with false and is dropped without a log; a float for an Int variable compares false with
        // false and goes on to SetValue.
        if (GetEnumFromType(value) == TypeData.Null == (variable.IdType == TypeData.Null)) variable.SetValue(value);
    }

    public static VariableBase? GetPersistentVariableBase(Guid id) => SaveScritableFile.GetVariable(id);

    public static VariableBase? GetPersistentVariableBase(string collection, string name) =>
        SaveScritableFile.GetVariable(SaveScritableFile.GetVariableID(collection, name));

    public static VariableBase? GetPersistentVariableBase(string id)
    {
        // A colon marks a pair of names, and Split then yields at least two parts. Of "A:B:C" only
        // A and B are used.
        if (!id.Contains(':')) return SaveScritableFile.GetVariable(id);
        var names = id.Split(':');
        return GetPersistentVariableBase(names[0], names[1]);
    }

    /// <summary>
    /// Asks for a definition, not for a stored value: a variable that was never set exists as well.
    /// </summary>
    public static bool ExistPersistentVariable(Guid id) => GetPersistentVariableBase(id) is not null;

    public static bool ExistPersistentVariable(string collection, string name) => GetPersistentVariableBase(collection, name) is not null;

    public static bool ExistPersistentVariable(string id) => GetPersistentVariableBase(id) is not null;

    public static bool ExistCollection(string name) => SaveScritableFile.Collections.CollectionExist(name);
}
