using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Encore.Engine;

/// <summary>
/// Gives the static fields of the game's types the values of a fresh start, so that one process can play many runs (tests
/// do). Works because the game keeps this rule: a static field starts as a plain value, null, a collection or something
/// that never changes; anything else is made on first use.
/// </summary>
internal static class StaticState
{
    private const BindingFlags AllStatic =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Assembly, List<Entry>> Captured = [];

    private sealed record Entry(FieldInfo Field, object? Value, object?[]? Contents);

    /// <summary>Remembers the fresh values at the first call, restores them at every later one.</summary>
    public static void Restore(Assembly assembly)
    {
        if (!Captured.TryGetValue(assembly, out var entries))
        {
            Captured[assembly] = Capture(assembly);
            return;
        }
        foreach (var entry in entries) Restore(entry);
    }

    private static List<Entry> Capture(Assembly assembly)
    {
        var entries = new List<Entry>();
        foreach (var type in assembly.GetTypes())
        {
            // Generic types have no fields of their own, compiled ones only caches.
            if (type.ContainsGenericParameters || type.Name.Contains('<')) continue;
            var fields = type.GetFields(AllStatic).Where(f => !f.IsLiteral).ToArray();
            if (fields.Length == 0) continue;
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
            foreach (var field in fields)
            {
                var value = field.GetValue(null);
                var contents = ContentsOf(value);
                if (!field.IsInitOnly || contents is not null) entries.Add(new Entry(field, value, contents));
            }
        }
        return entries;
    }

    private static object?[]? ContentsOf(object? value) =>
        value is not (null or string) && value is IEnumerable items && (value is Array || ClearOf(value) is not null)
            ? items.Cast<object?>().ToArray()
            : null;

    private static void Restore(Entry entry)
    {
        if (!entry.Field.IsInitOnly) entry.Field.SetValue(null, entry.Value);
        if (entry.Contents is null) return;
        switch (entry.Value)
        {
            case Array array:
                Array.Copy(entry.Contents, array, array.Length);
                break;
            case IDictionary dictionary:
                dictionary.Clear();
                foreach (var pair in entry.Contents)
                {
                    var type = pair!.GetType();
                    dictionary.Add(type.GetProperty("Key")!.GetValue(pair)!, type.GetProperty("Value")!.GetValue(pair));
                }
                break;
            case IList list:
                list.Clear();
                foreach (var item in entry.Contents) list.Add(item);
                break;
            default:
                ClearOf(entry.Value!)!.Invoke(entry.Value, null);
                if (entry.Contents.Length == 0) break;
                var kind = entry.Value!.GetType();
                var add = kind.GetMethod("Add") ?? kind.GetMethod("Enqueue") ?? kind.GetMethod("Push");
                foreach (var item in entry.Contents) add!.Invoke(entry.Value, [item]);
                break;
        }
    }

    private static MethodInfo? ClearOf(object value) => value.GetType().GetMethod("Clear", Type.EmptyTypes);
}
