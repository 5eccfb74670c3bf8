namespace Encore.Game;

// Finding variables by parts of their names, for the developer tools.
public static partial class SaveManager
{
    /// <summary>"Collection:Name" to id text, for all variables of a type, or all.</summary>
    public static Dictionary<string, string> GetAllVariablesKeys(Type? type = null)
    {
        var keys = new Dictionary<string, string>();
        foreach (var variable in AllVariables(type)) keys[variable.FullPath] = variable.StringIdVariable;
        return keys;
    }

    /// <summary>
    /// Finds by a part of a collection's or a variable's name, or by "collection:part of the variable's name";
    /// letter case does not count.
    /// </summary>
    public static List<string> GetPersistentVariableMatchWith(string key, bool CoincideOnlyAtStart = false, Type? type = null)
    {
        key = key.ToLowerInvariant();
        bool Matches(string name, string part) => CoincideOnlyAtStart
            ? name.ToLowerInvariant().StartsWith(part, StringComparison.Ordinal)
            : name.ToLowerInvariant().Contains(part, StringComparison.Ordinal);

        var parts = key.Split(':');
        var isPair = parts.Length == 2 && parts[0].Length > 0;
        return
        [
            .. from variable in AllVariables(type)
               where isPair
                   ? variable.nameCollection.ToLowerInvariant() == parts[0] && (parts[1].Length == 0 || Matches(variable.nameVariable, parts[1]))
                   : Matches(variable.nameCollection, key) || Matches(variable.nameVariable, key)
               select variable.FullPath,
        ];
    }

    private static IEnumerable<VariableBase> AllVariables(Type? type) =>
        from collection in SaveScritableFile.Collections.Collections
        from variable in collection.GetVariables()
        where type is null || variable.DataType == type
        select variable;
}
