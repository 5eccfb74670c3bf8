using System.Globalization;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>Lists and arrays. A text replaces the whole list.</summary>
internal sealed class ListForm<T>(Type type) : Form
{
    private readonly Form element = Of(typeof(T))!;

    public override object Empty => type.IsArray ? Array.Empty<T>() : new List<T>();

    public override void Write(Utf8JsonWriter json, object? value)
    {
        json.WriteStartArray();
        if (value is IList<T> list)
            for (var i = 0; i < list.Count; i++) element.Write(json, list[i]);
        json.WriteEndArray();
    }

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        if (json.ValueKind == JsonValueKind.Null) return current ?? Empty;
        if (json.ValueKind != JsonValueKind.Array) return reader.Refuse(json, "a list", current);
        var values = new T[json.GetArrayLength()];
        IList<T> result = type.IsArray ? values : new List<T>(values);
        var i = 0;
        foreach (var item in json.EnumerateArray())
        {
            var count = reader.Count;
            var value = element.Read(item, element.Empty, reader);
            if (value is not FormReader.Reference) result[i] = (T)value!;
            if (reader.Count > count) Remark(reader, count, item, i, value, result);
            i++;
        }
        return result;
    }

    private static void Remark(FormReader reader, int count, JsonElement item, int i, object? value, IList<T> result)
    {
        reader.Locate(count, $"[{i}{NameOf(item)}]");
        if (value is FormReader.Reference || typeof(T).IsValueType) reader.Link(value, v => result[i] = (T)v!);
    }

    /// <summary>An entry's number alone is hard to find in a long table.</summary>
    private static string NameOf(JsonElement item)
    {
        if (item.ValueKind != JsonValueKind.Object) return "";
        foreach (var member in (ReadOnlySpan<string>)["$name", "name", "dataName", "id"])
            if (item.TryGetProperty(member, out var name)) return $" {name.GetRawText()}";
        return "";
    }
}

internal sealed class DictionaryForm<TKey, TValue>(Type type) : Form where TKey : notnull
{
    private readonly Form element = Of(typeof(TValue))!;

    public override object? Empty => Activator.CreateInstance(type);

    public override void Write(Utf8JsonWriter json, object? value)
    {
        json.WriteStartObject();
        if (value is SerializableDictionary<TKey, TValue> entries)
            foreach (var (key, item) in entries)
            {
                json.WritePropertyName(key is Enum ? Enum.Format(typeof(TKey), key, "D") : Convert.ToString(key, CultureInfo.InvariantCulture)!);
                element.Write(json, item);
            }
        json.WriteEndObject();
    }

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        if (json.ValueKind == JsonValueKind.Null) return current ?? Empty;
        if (json.ValueKind != JsonValueKind.Object) return reader.Refuse(json, "an object with one member per entry", current);
        var result = (SerializableDictionary<TKey, TValue>)Empty!;
        foreach (var member in json.EnumerateObject())
        {
            var count = reader.Count;
            if (!TryReadKey(member.Name, out var key)) reader.Report($"is no {typeof(TKey).Name}");
            else
            {
                var value = element.Read(member.Value, element.Empty, reader);
                result[key] = value is FormReader.Reference ? default! : (TValue)value!;
                if (reader.Count > count && (value is FormReader.Reference || typeof(TValue).IsValueType))
                    reader.Link(value, v => result[key] = (TValue)v!);
            }
            if (reader.Count > count) reader.Locate(count, $".{member.Name}");
        }
        return result;
    }

    private static bool TryReadKey(string text, out TKey key)
    {
        object? read = null;
        if (typeof(TKey) == typeof(string)) read = text;
        else if (typeof(TKey).IsEnum) Enum.TryParse(typeof(TKey), text, ignoreCase: true, out read);
        else if (long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
            read = Convert.ChangeType(number, typeof(TKey), CultureInfo.InvariantCulture);
        key = read is TKey found ? found : default!;
        return read is TKey;
    }
}
