using System.Reflection;

namespace Encore.Game;

/// <summary>Finds the classes and methods of cheats. GUIDs are compared whatever their case.</summary>
public static class CheatSystemUtility
{
    private static readonly List<Type> Classes = [];

    /// <summary>Puts a class at the end of the catalogue.</summary>
    public static void Declare<T>() where T : CheatDefinition, new() => Classes.Add(typeof(T));

    public static Type[] GetAllCheatClasses() => [.. Classes];

    public static CheatClassAttribute? GetAttributteFromClass(Type cheatClass) => cheatClass.GetCustomAttribute<CheatClassAttribute>();

    public static Type? GetClassByGuid(string? id) => Classes.Find(type => IsSame(GetAttributteFromClass(type)?.GUID, id));

    public static Type? GetClassByGuid(string? id, out CheatClassAttribute? attribute)
    {
        var found = GetClassByGuid(id);
        attribute = found is null ? null : GetAttributteFromClass(found);
        return found;
    }

    public static MethodInfo[] GetAllCheatMethods(Type cheatClass) =>
    [
        .. cheatClass.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Where(static method => GetAttributteFromMethod(method) is not null)
            .OrderBy(static method => GetAttributteFromMethod(method)!.Line),
    ];

    public static CheatMethodAttribute? GetAttributteFromMethod(MethodInfo method) => method.GetCustomAttribute<CheatMethodAttribute>();

    public static MethodInfo? GetMethodInfoByGuid(Type cheatClass, string? id) =>
        Array.Find(GetAllCheatMethods(cheatClass), method => IsSame(GetAttributteFromMethod(method)!.GUID, id));

    public static MethodInfo? GetMethodInfoByGuid(Type cheatClass, string? id, out CheatMethodAttribute? attribute)
    {
        var found = GetMethodInfoByGuid(cheatClass, id);
        attribute = found is null ? null : GetAttributteFromMethod(found);
        return found;
    }

    private static bool IsSame(string? declared, string? wanted) => declared is not null && declared.Equals(wanted, StringComparison.OrdinalIgnoreCase);
}
