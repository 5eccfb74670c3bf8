using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A picture at its place in a venue, counted from the middle of the window.</summary>
/// <param name="Bought">Comes with an upgrade.</param>
public sealed record HallPiece(string Picture, float[] At, float Scale = 1, bool Mirror = false, bool Bought = false)
{
    [JsonIgnore] public Vector2 Place => new(At);

    /// <summary>Shows the picture at its place.</summary>
    public SceneObject Declare() => new(Picture)
    {
        Position = new(Place, 0),
        Scale = new(Mirror ? -Scale : Scale, Scale),
        Components = { new SpriteRenderer { Picture = HallArt.PictureOf(Picture) } },
    };
}

/// <summary>What a venue consists of. <see cref="Behind"/> is in drawing order.</summary>
public sealed record HallVenue(
    [property: JsonPropertyName("colour_above")] string ColourAbove, [property: JsonPropertyName("colour_below")] string ColourBelow,
    HallPiece[] Behind, float[][] Idols, HallPiece[] Stands, HallPiece[] Decorations, float[][] Fans,
    [property: JsonPropertyName("in_front")] HallPiece[] InFront);

public sealed record FigureScales(float Idol, float Fan, float Vendor);

/// <summary>What the artists say about the concert halls.</summary>
/// <param name="FromWorld">The pictures that lie with those of the academy's world.</param>
public sealed record HallArt(
    [property: JsonPropertyName("figure_scale")] FigureScales FigureScale, [property: JsonPropertyName("bubble_above_feet")] float BubbleAboveFeet,
    [property: JsonPropertyName("pictures")] Dictionary<string, JsonElement> Notes,
    [property: JsonPropertyName("from_world")] Dictionary<string, JsonElement> FromWorld, Dictionary<string, HallVenue> Venues)
{
    /// <summary>Of stands, drops and bubbles; a world canvas shows them at their size with the scale 1 / this.</summary>
    public const float PixelsPerUnit = 200;

    /// <summary>The picture of the tour's map.</summary>
    public const string Map = "map_tour";

    private const string Folder = "art/hall/", Table = Folder + "hall.json";

    private static readonly Lazy<HallArt> Loaded = new(static () => ArtTable.Read<HallArt>(Table));

    public static HallArt Current => Loaded.Value;

    public static HallVenue VenueOf(string name) => Current.Venues.Entry(name, Table + ": venues");

    /// <summary>What the artists noted about a picture.</summary>
    public static JsonElement NotesOf(string picture) => Current.Notes.Entry(picture, Table + ": pictures");

    /// <summary>Where the tour's map has a venue, in the map's pixels.</summary>
    public static Vector2 SiteOf(string venue) => NotesOf(Map).GetProperty("sites").TryGetProperty(venue, out var site)
        ? Pair(site)
        : throw new KeyNotFoundException($"{Table}: pictures.{Map}.sites: there is no \"{venue}\"");

    public static Picture PictureOf(string name) => Current.FromWorld.ContainsKey(name) ? SceneryArt.PictureOf(name) : Pictures.Load(Folder + name);

    /// <summary>A point that is marked in a picture, such as a stand's "vendor" or "ring", in world units from its pivot.</summary>
    public static Vector2 PointIn(string picture, string point)
    {
        var notes = NotesOf(picture);
        return (Pair(notes.GetProperty(point)) - Pair(notes.GetProperty("pivot"))) * new Vector2(1, -1) / PixelsPerUnit;
    }

    public static Vector2 Pair(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());
}
