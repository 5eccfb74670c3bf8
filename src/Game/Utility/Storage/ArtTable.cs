using System.Text.Json;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Reads the tables that artists keep beside their pictures.</summary>
internal static class ArtTable
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };

    /// <summary>Reads a table, such as "art/world/scenery.json", whose members are named like those of the type.</summary>
    public static T Read<T>(string path) => JsonSerializer.Deserialize<T>(Bytes(path), Options)!;

    public static JsonDocument Open(string path) => JsonDocument.Parse(Bytes(path));

    private static byte[] Bytes(string path) => File.ReadAllBytes(Path.Combine(Assets.Folder, path));
}
