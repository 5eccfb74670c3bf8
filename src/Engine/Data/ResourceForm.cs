using System.Text.Json;

namespace Encore.Engine;

/// <summary>A picture, sound or template in a field of a table: its path. Saved records keep such paths as texts instead.</summary>
internal sealed class ResourceForm(Type type) : Form
{
    public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue("");

    public override object? Read(JsonElement json, object? current, FormReader reader) => json.ValueKind switch
    {
        JsonValueKind.Null => null,
        JsonValueKind.String => json.GetString() is { Length: > 0 } path ? reader.Refer(path, type) : null,
        _ => reader.Refuse(json, $"the path of a {type.Name}", current),
    };
}
