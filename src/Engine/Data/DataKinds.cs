using System.Text.Json;

namespace Encore.Engine;

/// <summary>The outermost object of a table, and each that may be of several kinds, names its class as "$kind".</summary>
internal static class DataKinds
{
    /// <summary>The classes of the engine and of all that is built on it, by name.</summary>
    private static readonly Lazy<ILookup<string, Type>> Known = new(() =>
    {
        var engine = typeof(DataKinds).Assembly;
        var candidates =
            from assembly in AppDomain.CurrentDomain.GetAssemblies()
            where assembly == engine || assembly.GetReferencedAssemblies().Any(r => r.Name == engine.GetName().Name)
            from type in assembly.GetTypes()
            where type is { IsAbstract: false, IsClass: true, ContainsGenericParameters: false }
            select type;
        return candidates.ToLookup(t => t.Name);
    });

    /// <summary>The classes of a name that are of a kind.</summary>
    public static Type[] Find(string name, Type declared) => [.. Known.Value[name].Where(declared.IsAssignableFrom)];

    /// <summary>The class that an object of a table is to become, or null after reporting why there is none.</summary>
    public static Type? Choose(JsonElement json, Type declared, FormReader reader)
    {
        if (reader.Table is not null && json.TryGetProperty("$kind", out var name))
        {
            var kinds = Find(name.ToString(), declared);
            if (kinds.Length == 1) return kinds[0];
            reader.Report(kinds.Length == 0 ? $"there is no {declared.Name} called \"{name}\"" : $"several classes are called \"{name}\"");
            return null;
        }
        if (!declared.IsAbstract) return declared;
        reader.Report("needs a \"$kind\" that names its class");
        return null;
    }
}
