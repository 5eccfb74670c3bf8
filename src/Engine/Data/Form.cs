using System.Collections.Concurrent;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>How the values of one type stand in JSON, for saved records and data tables alike.</summary>
internal abstract class Form
{
    private static readonly ConcurrentDictionary<Type, Form?> Known = new(ScalarForms.All);

    /// <summary>The form of a type, or null if its values are not kept: delegates, scene objects, dates and the like.</summary>
    public static Form? Of(Type type) => Known.TryGetValue(type, out var form) ? form : Known.GetOrAdd(type, Make);

    /// <summary>Stands where the text has nothing to say, such as an element that cannot be read.</summary>
    public virtual object? Empty => null;

    public abstract void Write(Utf8JsonWriter json, object? value);

    /// <summary>Answers the value read, or <paramref name="current"/> if the JSON is of another kind. Records are filled in place.</summary>
    public abstract object? Read(JsonElement json, object? current, FormReader reader);

    private static Form? Make(Type type)
    {
        if (type.IsEnum) return new EnumForm(type);
        if (type.IsSZArray) return Element(typeof(ListForm<>), type, type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return Element(typeof(ListForm<>), type, type.GetGenericArguments());
        if (DictionaryArguments(type) is { } pair) return Element(typeof(DictionaryForm<,>), type, pair);
        if (type.IsAssignableTo(typeof(DataAsset))) return new AssetForm(type);
        if (Assets.IsResource(type)) return new ResourceForm(type);
        return RecordForm.Fits(type) ? new RecordForm(type) : null;
    }

    private static Form? Element(Type form, Type type, params Type[] parts) =>
        parts.All(p => Of(p) is not null) ? (Form)Activator.CreateInstance(form.MakeGenericType(parts), type)! : null;

    private static Type[]? DictionaryArguments(Type type)
    {
        for (var t = type; t is not null; t = t.BaseType)
            if (t.IsGenericType && t.GetGenericTypeDefinition() == typeof(SerializableDictionary<,>)) return t.GetGenericArguments();
        return null;
    }
}
