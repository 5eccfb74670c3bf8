using System.Numerics;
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

/// <summary>What the artists noted about a picture.</summary>
/// <param name="Over">A second picture at the same place, in front of whoever stands in the first.</param>
/// <param name="Points">Marked places in the picture's pixels, such as a stand's "vendor" and "ring".</param>
/// <param name="Sites">Where the tour's map has the venues.</param>
public sealed record HallPicture(
    string File, string? Over = null, Dictionary<string, float[]>? Points = null, Dictionary<string, float[]>? Sites = null,
    [property: JsonPropertyName("pin_above_site")] float[]? PinAboveSite = null, [property: JsonPropertyName("colour_right")] string? ColourRight = null) : PictureFacts;

public sealed record FigureScales(float Idol, float Fan, float Vendor);

/// <summary>What the artists say about the concert halls.</summary>
/// <param name="Notes">The pictures of this folder.</param>
/// <param name="FromWorld">Those that lie with the academy's world.</param>
public sealed record HallArt(
    [property: JsonPropertyName("figure_scale")] FigureScales FigureScale, [property: JsonPropertyName("bubble_above_feet")] float BubbleAboveFeet,
    [property: JsonPropertyName("pictures")] Dictionary<string, HallPicture> Notes,
    [property: JsonPropertyName("from_world")] HashSet<string> FromWorld, Dictionary<string, HallVenue> Venues)
{
    /// <summary>Of stands, drops and bubbles; a world canvas shows them at their size with the scale 1 / this.</summary>
    public const float PixelsPerUnit = 200;

    /// <summary>The picture of the tour's map.</summary>
    public const string Map = "map_tour";

    private const string Folder = "art/hall/", Table = Folder + "hall.json";

    private static readonly Lazy<HallArt> Loaded = new(static () => ArtTable.Read<HallArt>(Table));

    public static HallArt Current => Loaded.Value;

    public static HallVenue VenueOf(string name) => Current.Venues.Entry(name, Table + ": venues");

    public static HallPicture NotesOf(string picture) => Current.Notes.Entry(picture, Table + ": pictures");

    /// <summary>Where the tour's map has a venue, in the map's pixels.</summary>
    public static Vector2 SiteOf(string venue) => new(NotesOf(Map).Sites!.Entry(venue, $"{Table}: pictures.{Map}.sites"));

    public static Picture PictureOf(string name) => Current.FromWorld.Contains(name) ? SceneryArt.PictureOf(name) : Pictures.Load(Folder + name);

    /// <summary>A point that is marked in a picture, such as a stand's "vendor" or "ring", in world units from its pivot.</summary>
    public static Vector2 PointIn(string picture, string point)
    {
        var notes = NotesOf(picture);
        return (new Vector2(notes.Points!.Entry(point, $"{Table}: pictures.{picture}.points")) - new Vector2(notes.Pivot)) * new Vector2(1, -1) / PixelsPerUnit;
    }
}
