using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where people stand on one of the stages, and the colours beyond its pictures.</summary>
internal sealed record ShowPlaces(string Above, string Below, float[] Centre, float[][] Idols, float[][] Fans);

/// <summary>What the artists say about the garden and the club.</summary>
internal sealed record ShowArt(Dictionary<string, StagePiece> Pictures, ShowPlaces Garden, ShowPlaces Club)
{
    private const string Table = "art/world/shows.json";

    private static readonly Lazy<ShowArt> Loaded = new(static () => ArtTable.Read<ShowArt>(Table));

    public static ShowArt Current => Loaded.Value;

    public static StagePlace[] PlacesOf(string picture) => Current.Pictures.Entry(picture, Table + ": pictures").Places;
}

/// <summary>The garden and the club in the world, with their places and the camera that shows them.</summary>
internal static class ShowScenery
{
    /// <summary>The world of tap concerts is this many times the size of the academy's.</summary>
    public const float Scale = 3;

    /// <summary>People sort by where they stand; the scenery lies behind all of them.</summary>
    public const int Order = -1000;

    /// <summary>The square that is in view in every window.</summary>
    private const float Core = 10.8f * Scale;
    private const float Beyond = 60;

    public static SceneObject Camera() => new("Camera")
    {
        Tag = Engine.Camera.MainTag,
        Position = new(0, 0, -10),
        Components = { new Camera(), new CoreView() },
    };

    /// <param name="picture">"show_garden" or "show_club".</param>
    /// <param name="places">Its table.</param>
    /// <param name="over">Lies on the pictures, under the people.</param>
    public static SceneObject Backdrop(string picture, ShowPlaces places, params ReadOnlySpan<SceneObject> over) =>
        new SceneObject("Backdrop") { Scale = new(Scale), Components = { new SortingGroup { SortingOrder = Order } } }.With(
            new SceneObject("Above").With(new ColorField(Color.Hex(places.Above), new Rect(-Beyond, 0, 2 * Beyond, Beyond))),
            new SceneObject("Below").With(new ColorField(Color.Hex(places.Below), new Rect(-Beyond, -Beyond, 2 * Beyond, Beyond))),
            Strip(picture + "_side"), Strip(picture + "_above"), Strip(picture + "_below"), Strip(picture)).With(over);

    /// <summary>A picture at all of its places.</summary>
    public static SceneObject Strip(string picture) => new SceneObject(picture).With(
    [
        .. ShowArt.PlacesOf(picture).Select(place => new SceneObject(picture)
        {
            Position = new(place.At[0], place.At[1], 0),
            Components = { new SpriteRenderer { Picture = SceneryArt.PictureOf(picture), FlipX = place.Mirror } },
        }),
    ]);

    public static ConcertPositionController Places(ShowPlaces places)
    {
        var spots = new ConcertPositionController
        {
            Positions = [.. places.Fans.Select(InWorld)],
            IdolsParent = new SceneObject("Idols").With([.. places.Idols.Select(static spot => new SceneObject("Spot") { Position = InWorld(spot) })]),
            ConcertCenter = new SceneObject("Centre") { Position = InWorld(places.Centre) },
        };
        new SceneObject("Places").With(spots).With(spots.IdolsParent, spots.ConcertCenter);
        return spots;
    }

    private static Vector3 InWorld(float[] place) => new(place[0] * Scale, place[1] * Scale, 0);

    private sealed class CoreView : Component
    {
        protected override void OnCreate() => OnResize();

        protected override void OnResize()
        {
            var camera = Get<Camera>()!;
            camera.OrthographicSize = Core / Math.Min(1, camera.Aspect) / 2;
        }
    }
}
