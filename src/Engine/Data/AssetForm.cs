using System.Text.Json;

namespace Encore.Engine;

/// <summary>An asset in a field: the path of one that is defined elsewhere, or, in a table, its definition in place.</summary>
internal sealed class AssetForm(Type type) : Form
{
    private readonly RecordForm record = new(type);

    public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue(((DataAsset?)value)?.Path ?? "");

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        switch (json.ValueKind)
        {
            case JsonValueKind.Null:
                return null;
            case JsonValueKind.String:
                return json.GetString() is { Length: > 0 } path ? reader.Refer(path, type) : null;
            case JsonValueKind.Object when reader.Table is { } table:
                return Define(json, table, reader);
            default:
                return reader.Refuse(json, $"the path or definition of a {type.Name}", current);
        }
    }

    /// <summary>Makes the asset that a table defines here, and adds it to the table before its fields are read.</summary>
    public DataAsset? Define(JsonElement json, DataTable table, FormReader reader)
    {
        if (DataKinds.Choose(json, type, reader) is not { } kind) return null;
        var asset = (DataAsset)RecordForm.New(kind);
        var name = json.TryGetProperty("$name", out var given) && given.ValueKind == JsonValueKind.String ? given.GetString()! : "";
        table.Add(asset, name, reader);
        (kind == type ? record : new RecordForm(kind)).Fill(asset, json, reader);
        return asset;
    }
}
