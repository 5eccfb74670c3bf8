using System.Text.Json;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Reads the tables that artists keep beside their pictures.</summary>
internal static class ArtTable
{
    /// <summary>Reads a table, such as "art/world/scenery.json", whose members are named like those of the type. <see cref="ArtTables"/> lists the types.</summary>
    public static T Read<T>(string path)
    {
        try
        {
            return (T)JsonSerializer.Deserialize(Bytes(path), typeof(T), ArtTables.Default)!;
        }
        catch (JsonException error)
        {
            throw new JsonException($"{path}: {error.Path?.TrimStart('$', '.')}: {error.Message}", error);
        }
    }

    /// <summary>The entry of a table that content names.</summary>
    /// <param name="table">Where it should stand, for the complaint if it does not.</param>
    public static T Entry<T>(this IReadOnlyDictionary<string, T> entries, string name, string table) =>
        entries.TryGetValue(name, out var entry) ? entry : throw new KeyNotFoundException($"{table}: there is no \"{name}\"");

    private static byte[] Bytes(string path) => File.ReadAllBytes(Path.Combine(Assets.Folder, path));
}

/// <summary>What the engine reads by itself: from an entry that names a picture, or from the top of a table for all of its folder.</summary>
public abstract record PictureFacts
{
    public float[]? Size { get; init; }
    public float[]? Pivot { get; init; }

    [JsonPropertyName("px_per_unit")] public float PixelsPerUnit { get; init; }
}

/// <summary>Every list of numbers in these tables is a point or a size.</summary>
internal sealed class PairReader : JsonConverter<float[]>
{
    public override float[] Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        float[] pair = [Next(ref reader), Next(ref reader)];
        return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? pair : throw new JsonException("Two numbers belong here.");

        static float Next(ref Utf8JsonReader reader) =>
            reader.Read() && reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : throw new JsonException("Two numbers belong here.");
    }

    public override void Write(Utf8JsonWriter writer, float[] value, JsonSerializerOptions options) => throw new NotSupportedException();
}

/// <summary>The types of tables. The compiler writes their readers, so that no start spends time on finding out how to read them.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, GenerationMode = JsonSourceGenerationMode.Metadata, UseStringEnumConverter = true,
    RespectRequiredConstructorParameters = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, AllowDuplicateProperties = false, Converters = [typeof(PairReader)])]
[JsonSerializable(typeof(CharacterTable))]
[JsonSerializable(typeof(Wardrobe))]
[JsonSerializable(typeof(RigTable))]
[JsonSerializable(typeof(ClipTable))]
[JsonSerializable(typeof(Dictionary<string, HeldThing>))]
[JsonSerializable(typeof(SceneryArt))]
[JsonSerializable(typeof(FurnitureArt))]
[JsonSerializable(typeof(VenuePictures.VenueTable))]
[JsonSerializable(typeof(SongChart))]
[JsonSerializable(typeof(DadaZererazo.HallArt))]
[JsonSerializable(typeof(ShowArt))]
internal sealed partial class ArtTables : JsonSerializerContext;
