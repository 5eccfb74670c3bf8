using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Encore.Engine;

/// <summary>
/// Makes objects through a constructor with parameters. The serializer's own way demands a member of the same type for each
/// parameter; a class may well take the text of an identifier that it shows parsed.
/// </summary>
internal sealed class ConstructedConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) =>
        type is { IsClass: true, IsAbstract: false, IsArray: false } && type.Namespace?.Split('.')[0] != "System" && type.GetConstructor([]) is null
        && type.GetConstructors().Length == 1;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(type))!;

    private sealed class Converter<T> : JsonConverter<T> where T : class
    {
        private readonly ConstructorInfo constructor = typeof(T).GetConstructors()[0];
        private readonly ParameterInfo[] parameters = typeof(T).GetConstructors()[0].GetParameters();
        private readonly (MemberInfo Member, Type Type)[] members =
        [
            .. typeof(T).GetFields().Where(f => !f.IsStatic).Select(f => ((MemberInfo)f, f.FieldType)),
            .. typeof(T).GetProperties().Where(p => p.CanRead && p.GetIndexParameters().Length == 0 && !p.GetMethod!.IsStatic).Select(p => ((MemberInfo)p, p.PropertyType)),
        ];

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var json = JsonElement.ParseValue(ref reader);
            if (json.ValueKind != JsonValueKind.Object) throw new JsonException($"A {type.Name} is an object.");
            var values = new object?[parameters.Length];
            for (var i = 0; i < values.Length; i++)
                values[i] = parameters[i].HasDefaultValue ? parameters[i].DefaultValue : null;
            foreach (var member in json.EnumerateObject())
            {
                var at = Array.FindIndex(parameters, p => string.Equals(p.Name, member.Name, StringComparison.OrdinalIgnoreCase));
                if (at >= 0) values[at] = member.Value.Deserialize(parameters[at].ParameterType, options);
            }
            return (T)constructor.Invoke(values);
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (member, type) in members)
            {
                if (member.IsDefined(typeof(JsonIgnoreAttribute))) continue;
                writer.WritePropertyName(member.Name);
                JsonSerializer.Serialize(writer, member is FieldInfo field ? field.GetValue(value) : ((PropertyInfo)member).GetValue(value), type, options);
            }
            writer.WriteEndObject();
        }
    }
}
