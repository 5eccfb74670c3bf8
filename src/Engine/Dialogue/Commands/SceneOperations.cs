using System.Reflection;

namespace Encore.Engine;

/// <summary>
/// The components whose operations scripts may call by name: <c>SceneOperations.Allow&lt;DoorBell&gt;()</c> lets a script say
/// "call DoorBell.Ring". Only public operations without parameters, or with one whole number, can be called.
/// </summary>
public static class SceneOperations
{
    private static readonly PerRun<Dictionary<string, Type>> Allowed = new(static () => []);

    /// <summary>Scripts know a class by its bare name, so a second class of that name is an error.</summary>
    public static void Allow<T>() where T : Component
    {
        var name = typeof(T).Name;
        if (!Allowed.Value.TryAdd(name, typeof(T)) && Allowed.Value[name] != typeof(T))
            Log.Error($"The name \"{name}\" is declared twice for scripts: as {Allowed.Value[name]} and as {typeof(T)}.");
    }

    public static Type? FindType(string component) => Allowed.Value.GetValueOrDefault(component);

    public static MethodInfo? Find(string component, string operation, int? number = null) =>
        FindType(component)?.GetMethod(operation, BindingFlags.Instance | BindingFlags.Public, number is null ? [] : [typeof(int)]) is { } method
            && method.DeclaringType!.IsSubclassOf(typeof(Component)) ? method : null;

    /// <summary>Calls an operation on the component near an object, else on the first live one; false if there is neither.</summary>
    public static bool Call(string component, string operation, SceneObject? near = null, int? number = null)
    {
        var target = FindType(component) is { } type ? Locate(type, near) : null;
        if (target is null)
        {
            Log.Error($"There's no object in the scene of the type {component}");
            return false;
        }
        if (Find(component, operation, number) is not { } method)
        {
            Log.Error($"There's no object in the scene of the type {component} with the operation {operation}");
            return false;
        }
        method.Invoke(target, number is null ? null : [number]);
        return true;
    }

    private static Component? Locate(Type type, SceneObject? near)
    {
        if (near is not null)
            foreach (var component in near.Components)
                if (type.IsInstanceOfType(component) && !component.IsRemoved) return component;
        return Scenes.FindAll<Component>().Find(type.IsInstanceOfType);
    }
}
