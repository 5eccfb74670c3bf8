using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Pictures of the venues, "venues/green" for example, made of what stands in the world.</summary>
internal static class VenuePictures
{
    private const string Folder = "venues/";
    private const float PixelsPerUnit = 62;

    private static readonly Vector2 Size = new(1200, 480);

    internal sealed record VenueArt(string Academy, float[] Middle, string Light, SceneryProp[] Shade, SceneryProp[] Props);

    internal sealed record VenueTable(SceneryPiece Beam, Dictionary<string, VenueArt> Venues);

    public static void Declare()
    {
        foreach (var (name, art) in ArtTable.Read<VenueTable>("art/world/venues.json").Venues)
            Pictures.Declare(Folder + name, Size, () => [.. Outside(art)]);
        foreach (var name in DadaZererazo.VenueTemplate.Looks) Pictures.Declare(Folder + name, Size, () => [.. Hall(DadaZererazo.HallArt.VenueOf(name))]);
        foreach (var show in (string[])["garden", "club"]) Pictures.Declare(Folder + show, Size, () => [.. Show("show_" + show)]);
    }

    private static IEnumerable<PictureLayer> Show(string picture)
    {
        // So large that the stage's picture fills it without those at its sides.
        var view = new RoomPicture(Size, new(0, 1.5f), 63);
        return ShowArt.PlacesOf(picture).Select(place => view.Put(SceneryArt.PictureOf(picture), new(place.At[0], place.At[1]), place.Mirror));
    }

    private static IEnumerable<PictureLayer> Outside(VenueArt art)
    {
        var view = new RoomPicture(Size, new(art.Middle[0], art.Middle[1]), PixelsPerUnit);
        var light = Color.Hex(art.Light);
        foreach (var layer in view.Grounds(SceneryArt.Current.AcademyOf(art.Academy))) yield return layer with { Tint = light };
        foreach (var prop in art.Shade) yield return view.Put(SceneryArt.PictureOf(prop.Name), prop.At) with { Tint = light };
        foreach (var prop in art.Props) yield return view.Put(SceneryArt.PictureOf(prop.Name), prop.At);
    }

    /// <summary>A venue of the tour as it looks when all is bought.</summary>
    private static IEnumerable<PictureLayer> Hall(DadaZererazo.HallVenue venue)
    {
        var view = new RoomPicture(Size, new(0, 2.5f), 72);
        return from piece in venue.Behind.Concat(venue.Decorations.Concat(venue.Stands).OrderByDescending(static piece => piece.Place.Y))
               select view.Put(DadaZererazo.HallArt.PictureOf(piece.Picture), piece.Place, piece.Mirror, piece.Scale);
    }
}
