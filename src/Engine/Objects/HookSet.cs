using System.Collections.Concurrent;
using System.Reflection;

namespace Encore.Engine;

/// <summary>Which hooks a component type overrides, so that the frame loop calls only those.</summary>
internal sealed class HookSet
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();

    public readonly bool Start, FixedUpdate, Update, LateUpdate, Pause, Focus, Quit, Resize;

    private HookSet(Type type)
    {
        Start = Overrides(type, nameof(Component.OnStart));
        FixedUpdate = Overrides(type, nameof(Component.OnFixedUpdate));
        Update = Overrides(type, nameof(Component.OnUpdate));
        LateUpdate = Overrides(type, nameof(Component.OnLateUpdate));
        Pause = Overrides(type, nameof(Component.OnPause));
        Focus = Overrides(type, nameof(Component.OnFocus));
        Quit = Overrides(type, nameof(Component.OnQuit));
        Resize = Overrides(type, nameof(Component.OnResize));
    }

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static t => new HookSet(t));

    private static bool Overrides(Type type, string hook)
    {
        const BindingFlags Instance = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
            if (t.GetMethods(Instance | BindingFlags.DeclaredOnly)
                .Any(m => m.Name == hook && m.GetBaseDefinition().DeclaringType == typeof(Component)))
                return true;
        return false;
    }
}
