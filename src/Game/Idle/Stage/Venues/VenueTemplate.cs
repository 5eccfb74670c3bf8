using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Puts a venue together: its scenery, the places of idols and fans, its stands and its check list.</summary>
internal static class VenueTemplate
{
    private const string Rehearsal = "rehearsal";

    /// <summary>The venues that were drawn.</summary>
    public static readonly string[] Looks = ["hall", "park", "deck", "dome"];

    /// <summary>Past the stands on either side, where nobody who wants something passes.</summary>
    private static readonly Vector2[][] Strolls =
    [
        [new(-7.9f, -0.9f), new(-6.6f, -0.1f), new(-4.6f, 1.7f), new(-6.4f, -0.3f)],
        [new(4.6f, 1.7f), new(6.4f, -0.3f), new(7.9f, -0.9f), new(6.6f, -0.1f)],
    ];

    public static void DeclareAll()
    {
        foreach (var id in Looks.Append(Rehearsal))
            Assets.Declare($"Concerts/Stages/{id}", () => Declare(id));
    }

    private static SceneObject Declare(string id)
    {
        var venue = new VenueScenery(id, ArtOf(id));
        foreach (var place in venue.Art.Idols) venue.Put(IdolPlace.Declare(new(place)));
        foreach (var place in venue.Art.Fans) venue.Root.Children.Add(FanPlace.Declare(new(place)));
        foreach (var way in Strolls) venue.Root.Children.Add(Stroller.Declare(way));
        VenueEconomy.Furnish(venue);
        return venue.Root.With(new ConcertStageController());
    }

    /// <summary>The lesson's venue is the first one, with a single idol and a single stand.</summary>
    private static HallVenue ArtOf(string id)
    {
        if (id != Rehearsal) return HallArt.VenueOf(id);
        var hall = HallArt.VenueOf("hall");
        return hall with { Idols = hall.Idols[..1], Stands = hall.Stands[..1] };
    }
}
