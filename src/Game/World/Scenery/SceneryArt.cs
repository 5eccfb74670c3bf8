using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A picture of the world that has a fixed place beside a room's near tip.</summary>
public sealed record SceneryPiece(string File, float[]? At = null, float Width = 0, float[]? Tile = null, [property: JsonPropertyName("above_top_row")] float AboveTopRow = 0) : PictureFacts
{
    [JsonIgnore] public Picture Picture => SceneryArt.PictureOf(File);
    [JsonIgnore] public Vector2 Place => At is null ? Vector2.Zero : new Vector2(At[0], At[1]);
}

/// <summary>Something that stands on the grounds: its picture, and where it stands beside a room's near tip.</summary>
[JsonConverter(typeof(Reader))]
public sealed record SceneryProp(string Name, Vector2 At)
{
    /// <summary>Written as ["bush", -3.5, 0.2].</summary>
    internal sealed class Reader : JsonConverter<SceneryProp>
    {
        public override SceneryProp Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var prop = JsonElement.ParseValue(ref reader);
            if (prop.GetArrayLength() != 3) throw new JsonException("A name and two numbers belong here.");
            return new SceneryProp(prop[0].GetString()!, new Vector2(prop[1].GetSingle(), prop[2].GetSingle()));
        }

        public override void Write(Utf8JsonWriter writer, SceneryProp value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

/// <summary>A picture of the concert stage, with all its places.</summary>
public sealed record StagePiece(string File, StagePlace[] Places) : PictureFacts;

/// <summary>A place on the stage, counted from the near tip of its floor.</summary>
public sealed record StagePlace(float[] At, bool Mirror = false);

/// <summary>How the rooms of every academy lie: in rows, each other one shifted.</summary>
public sealed record SiteLayout(float Across, float Up, float Shift, float[][] Sites);

/// <summary>The surroundings of one academy.</summary>
public sealed record AcademyArt(
    string Sky, SceneryPiece Lawn, SceneryPiece Horizon, SceneryPiece Promenade, SceneryPiece Plot, SceneryPiece Lane, string[] Skirts,
    SceneryProp[] Around, SceneryProp[][] Gardens, SceneryProp[] Front);

/// <summary>What the artists say about rooms and grounds.</summary>
/// <param name="Room">Floors, walls and what is drawn over them, by name.</param>
/// <param name="Grounds">What stands on them.</param>
/// <param name="Stage">The stage in drawing order.</param>
/// <param name="Academies">The surroundings of each academy.</param>
public sealed record SceneryArt(
    Dictionary<string, SceneryPiece> Room, Dictionary<string, SceneryPiece> Grounds, Dictionary<string, StagePiece> Stage,
    SiteLayout Layout, Dictionary<string, AcademyArt> Academies)
{
    private const string Folder = "art/world/", Table = Folder + "scenery.json";

    private static readonly Lazy<SceneryArt> Loaded = new(static () => ArtTable.Read<SceneryArt>(Table));

    public static SceneryArt Current => Loaded.Value;

    public static Picture PictureOf(string name) => Pictures.Load(Folder + Path.GetFileNameWithoutExtension(name));

    /// <summary>The surroundings that go by a name such as "campus".</summary>
    public AcademyArt AcademyOf(string name) => Academies.Entry(name, Table + ": academies");
}
