using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Encore.Engine;

/// <summary>
/// The JSON of lists, dictionaries and what other programs send: public fields, then properties, absent values as null. Names are
/// matched whatever their case; a class without an empty constructor is made by handing its constructor the members of the same names.
/// </summary>
public static class GeneralJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Converters = { new ConstructedConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PutFieldsFirst } },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Answers null for an empty text, and throws <see cref="JsonException"/> for one that is no JSON of this type.</summary>
    public static T? Read<T>(string? text) => string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    private static void PutFieldsFirst(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.AttributeProvider is System.Reflection.FieldInfo) member.Order = -1;
    }
}
