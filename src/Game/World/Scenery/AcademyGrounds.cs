using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What lies around an academy's rooms: sky, lawn, paths and plants, wide enough for all that the camera can reach.</summary>
public sealed class AcademyGrounds : NSceneRootObject
{
    private const int SkyOrder = -100;

    /// <summary>Rows of rooms leave each other room for what stands between them.</summary>
    private const int RowOrder = 10;

    /// <summary>Space between the rooms and the end of the world, for the people who wait in front, and for the sky.</summary>
    private const float Margin = 2, FrontMargin = 6.5f, SkyMargin = 5;

    /// <summary>As wide and as high as the farthest view, in a wide window and in a tall one.</summary>
    private const float Expanse = 50;

    /// <summary>The first room moves beside the decoration menu, which does not hide all that lies left of it.</summary>
    private const float BehindDrawer = 6.5f;

    /// <summary>In front of the first room, where an idol waits for a place to live.</summary>
    private static readonly Vector3 Outside = new(2.7f, 0.35f, 0);

    private readonly AcademyArt art;
    private readonly SiteLayout layout = SceneryArt.Current.Layout;
    private readonly Vector2[] sites;

    /// <summary>Rooms that wait for their repair, one on each site.</summary>
    private readonly SceneObject[] waitingRooms;
    private readonly float topRow;

    /// <summary>All that can come into sight.</summary>
    private readonly Rect ground;
    private readonly Rect outskirts;

    /// <summary>Where people stand and walk, nothing is planted.</summary>
    private readonly Rect[] clearings;
    private readonly int rows;

    private AcademyGrounds(AcademyPlan plan)
    {
        art = plan.Art;
        sites = [.. plan.rooms.Select(static (_, i) => AcademyPlan.SiteOf(i))];
        topRow = sites.Max(static site => site.Y);
        rows = (int)MathF.Round(topRow / layout.Up) + 1;
        waitingRooms = [.. sites.Select(static site => Layer("Waiting room", new SpriteRenderer { Picture = SceneryArt.PictureOf("locked_room") }, OrderAt(site)))];
        View = Rect.FromCorners(
            new Vector2(sites.Min(static site => site.X) - 5 - Margin, -FrontMargin),
            new Vector2(sites.Max(static site => site.X) + 5 + Margin, topRow + 8 + SkyMargin));
        outskirts = new Rect(View.Center - new Vector2(Expanse / 2), new Vector2(Expanse));
        ground = Rect.FromCorners(outskirts.Min - new Vector2(BehindDrawer, 0), outskirts.Max);
        clearings = [.. VisitorSpots.Clearings, .. VisitorTable.Current.lanes.Where(lane => lane.academy == plan.art).SelectMany(static lane => lane.Clearings)];
    }

    /// <summary>What the camera may show.</summary>
    public Rect View { get; }

    /// <summary>The order among the world's things of a room at a site: lower rooms stand in front.</summary>
    internal static int OrderAt(Vector2 site) => -RowOrder * (int)MathF.Round(site.Y / SceneryArt.Current.Layout.Up);

    internal static SceneObject Declare(AcademyPlan plan)
    {
        var grounds = new AcademyGrounds(plan);
        return new SceneObject($"Grounds {plan.art}")
        {
            Components = { grounds, new CameraBoundsProvider { Bounds = grounds.View, Outskirts = grounds.outskirts } },
            Children = { new SceneObject("Outside") { Position = Outside, Components = { new RiroOutsitePosition() } } },
        }.With([.. grounds.Layers()]);
    }

    protected override void OnEnable()
    {
        DecorationManager.Instance?.RoomsChanged += ShowWaitingRooms;
        ShowWaitingRooms();
    }

    protected override void OnDisable()
    {
        DecorationManager.Instance?.RoomsChanged -= ShowWaitingRooms;
    }

    private void ShowWaitingRooms()
    {
        var standing = DecorationManager.Instance?.roomsInHouse ?? [];
        for (var i = 0; i < sites.Length; i++)
        {
            var site = new Vector3(sites[i], 0);
            waitingRooms[i].Position = site;
            waitingRooms[i].Active = !standing.Exists(room => room.Object.WorldPosition == site);
        }
    }

    private IEnumerable<SceneObject> Layers()
    {
        var order = SkyOrder;
        yield return Layer("Sky", new ColorField(Color.Hex(art.Sky), ground.Grow(1)), order++);
        yield return Lawn(order++);
        yield return Layer("Horizon", Repeated(art.Horizon, topRow + art.Horizon.AboveTopRow, art.Horizon.Width), order++);
        yield return Layer("Lanes", AtSites(art.Lane), order++);
        yield return Layer("Promenade", Repeated(art.Promenade, art.Promenade.Place.Y, layout.Across), order++);
        yield return Layer("Plots", AtSites(art.Plot), order);
        foreach (var room in waitingRooms) yield return room;
        for (var row = rows - 1; row >= 0; row--)
        {
            yield return Layer("Gardens", Props(FreePlaces(row).SelectMany(GardenAt)), -RowOrder * row);
            yield return Layer("Around", Props(Columns(row).SelectMany(at => Stand(art.Around, at))), -RowOrder * row + 1);
        }
        yield return Layer("Front", Props(Columns(0).SelectMany(at => Stand(Front, at))), 2);
    }

    /// <summary>The academy's one mailbox is more than scenery.</summary>
    private SceneryProp[] Front => [.. art.Front.Where(static prop => prop.Name != "mailbox")];

    private static SceneObject Layer(string name, Renderer renderer, int order)
    {
        renderer.SortingOrder = order;
        return new SceneObject(name) { Components = { renderer } };
    }

    private SceneObject Lawn(int order)
    {
        var tile = new Vector2(art.Lawn.Tile);
        var lawn = new SceneryLayer();
        var first = new Vector2(MathF.Floor(ground.Left / tile.X), MathF.Floor(ground.Bottom / tile.Y)) * tile;
        for (var y = first.Y; y < topRow + art.Horizon.AboveTopRow; y += tile.Y)
            for (var x = first.X; x < ground.Right; x += tile.X) lawn.Add(art.Lawn.Picture, new Vector2(x, y) + tile * art.Lawn.Picture.Pivot);
        return Layer("Lawn", lawn, order);
    }

    private SceneryLayer AtSites(SceneryPiece piece)
    {
        var layer = new SceneryLayer();
        foreach (var site in sites) layer.Add(piece.Picture, site + piece.Place);
        return layer;
    }

    /// <summary>Side by side over the whole width.</summary>
    private SceneryLayer Repeated(SceneryPiece piece, float y, float width)
    {
        var layer = new SceneryLayer();
        for (var x = MathF.Floor(ground.Left / width - 1) * width; x < ground.Right + width; x += width) layer.Add(piece.Picture, new Vector2(x, y));
        return layer;
    }

    private SceneryLayer Props(IEnumerable<SceneryProp> props)
    {
        var layer = new SceneryLayer();
        // Nothing grows beyond the end of the lawn.
        var end = topRow + art.Horizon.AboveTopRow - 0.5f;
        foreach (var prop in props.Where(prop => prop.At.Y < end && !IsInTheWay(prop)).OrderByDescending(static prop => prop.At.Y))
            layer.Add(SceneryArt.PictureOf(prop.Name), prop.At);
        return layer;
    }

    private bool IsInTheWay(SceneryProp prop) => clearings.Any(SceneryLayer.AreaOf(SceneryArt.PictureOf(prop.Name), prop.At).Overlaps);

    private static IEnumerable<SceneryProp> Stand(SceneryProp[] props, Vector2 at) => props.Select(prop => prop with { At = prop.At + at });

    /// <summary>All places of a row on which a room could stand, as far as the eye reaches.</summary>
    private IEnumerable<Vector2> Columns(int row)
    {
        var shift = row % 2 == 0 ? 0 : -layout.Shift;
        for (var column = (int)MathF.Floor((ground.Left - shift) / layout.Across); column * layout.Across + shift < ground.Right + layout.Across / 2; column++)
            yield return new Vector2(column * layout.Across + shift, row * layout.Up);
    }

    private IEnumerable<Vector2> FreePlaces(int row) => Columns(row).Where(at => !sites.Contains(at));

    private IEnumerable<SceneryProp> GardenAt(Vector2 place)
    {
        var (row, column) = ((int)MathF.Round(place.Y / layout.Up), (int)MathF.Floor(place.X / layout.Across + 0.5f));
        var choice = (column + 2 * row) % art.Gardens.Length;
        return Stand(art.Gardens[choice < 0 ? choice + art.Gardens.Length : choice], place);
    }
}
