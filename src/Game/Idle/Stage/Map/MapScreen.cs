using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The tour's map fills the window and scrolls sideways.</summary>
internal static class MapScreen
{
    /// <summary>The map's pictures are large: a worker paints them before anybody asks.</summary>
    public static void Prepare() =>
        Pictures.Prepare(HallArt.Current.Notes.Keys.Where(static name => name.StartsWith("map_", StringComparison.Ordinal)).Select(static name => HallArt.PictureOf(name).Path));

    public static SceneObject Declare()
    {
        var picture = HallArt.PictureOf(HallArt.Map);
        var ribbon = Kit.Piece("ribbon").Size.Y;
        var notes = HallArt.NotesOf(HallArt.Map);
        var land = new SceneObject("Land") { Layout = Place.Center(picture.Size.X, picture.Size.Y), Components = { new Image { Picture = picture } } };
        foreach (var venue in Tour.Venues) land.Children.Add(Site(venue, notes));
        // Windows that are higher than the map see more of the sea.
        var content = new SceneObject("Content") { Layout = Place.LeftStrip(0, picture.Size.X) }.With(
            new SceneObject("Sea") { Layout = Place.Fill(), Components = { new Image { Picture = HallArt.PictureOf("map_sea") } } },
            land);
        var card = new SceneObject("Card") { Layout = Place.Fill(), Components = { new Panel { Tint = Color.Hex(notes.ColourRight!) } } }.With(
            Kit.Shelf(content).Part(out ScrollView view),
            new SceneObject("Title") { Layout = Place.Fill(), Components = { new BesideCounters { LeastFromLeft = 970 } } }
                .With(Kit.Ribbon("@Map_Tour", 520).At(Place.Top(20, 0, ribbon), Place.Top(140, 0, ribbon))),
            Kit.Close().At(Place.TopRight(24, 22, 96, 104)).Part(out Button close));
        var popup = new MapPopup { Items = land.GetAllInChildren<MapItemController>(includeInactive: true), scrollRect = view, land = land, _closeButton = close };
        return PopupFrame.Declare(MapPopup.PopupName, popup, card);
    }

    private static SceneObject Site(ConcertData venue, HallPicture map)
    {
        var site = HallArt.SiteOf(venue.tourSite);
        var pin = new Vector2(map.PinAboveSite);
        var place = Place.TopLeft(site.X, site.Y, 0, 0);
        place.Pivot = new(0.5f);
        var words = new MapWords { Site = site };
        return new SceneObject(venue.ID)
        {
            Layout = place,
            Children =
            {
                Piece("map_unlock_burst", "Burst", new(0, 110)).With(new Turning()).Off().As(out var burst),
                Piece($"map_{venue.tourSite}", "Open"),
                Piece($"map_{venue.tourSite}_locked", "Locked"),
                new SceneObject("Touch") { Layout = Place.Center(460, 580, 0, 60), Components = { new Panel { Tint = Color.Clear, CatchesPointer = true } } },
                new SceneObject("Words") { Layout = Place.Center(0, 0, 0, -137), Components = { new Column { Gap = -2, Fits = true } } }.With(
                    Kit.NamePlate("@" + venue.ConcertTitleKey, 32).At(Place.Center(0, 76)),
                    Kit.Count("").Named("Status").At(Place.Center(0, 52)).Part(out Label status)).With(words),
                Piece("map_pin", "Pin", pin with { Y = -pin.Y }).With(new Animator { RealTime = true, Controller = Bobbing }).Off().As(out var location),
            },
            Components =
            {
                new Animator { RealTime = true, Controller = Opening },
                new TapperSprite(),
                new MapItemController { Venue = venue, Site = site, location = location, VFX = burst, status = status, words = words },
            },
        };
    }

    /// <summary>A picture with its pivot at that place.</summary>
    private static SceneObject Piece(string picture, string name, Vector2 at = default)
    {
        var drawn = HallArt.PictureOf(picture);
        var place = Place.Center(drawn.Size.X, drawn.Size.Y, at.X, at.Y);
        place.Pivot = drawn.Pivot;
        return new SceneObject(name) { Layout = place, Components = { new Image { Picture = drawn } } };
    }

    private static AnimatorController Opening { get; } = new()
    {
        new AnimatorState("Shut", new AnimationClip { { "Open", AnimationClip.Active(1) } })
        {
            Transitions = { Transition.If(MapItemController.AnimIsOpenedVar, true, "Opened"), Transition.On(MapItemController.AnimTriggerVar, "Opens") },
        },
        new AnimatorState("Opens", new AnimationClip
        {
            { "Open", AnimationClip.Active(0) },
            { "Open", Channel.Scale, AnimationCurve.Between(0.7f, 1, 0.5f, Easing.OutBack) },
            { "Locked", AnimationClip.Active(1) },
        }) { Next = "Opened" },
        new AnimatorState("Opened", new AnimationClip { { "Open", AnimationClip.Active(0) }, { "Locked", AnimationClip.Active(1) } }),
    };

    private static AnimatorController Bobbing { get; } = new()
    {
        new AnimatorState("Bob", new AnimationClip { { "", Channel.Y, new AnimationCurve((0, 0), (0.6f, 16), (1.2f, 0)) } }) { Next = "Bob" },
    };
}
