using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts pieces together from their drawings.</summary>
internal static class FurnitureTemplate
{
    /// <summary>The clip of sleepers lies by itself at this angle.</summary>
    private const float LyingTurn = 63.4f;

    /// <summary>In front of whoever sits there.</summary>
    private const int OverPeople = 10000;

    /// <summary>Beyond every picture.</summary>
    private const float Far = 100;

    public static SceneObject Declare(PlaceableDecorationItemData item)
    {
        var piece = new PlaceableDecorationItemController { itemData = item };
        var o = new SceneObject(item.Name)
        {
            Layer = Layers.Find(WorldLayers.Furniture),
            Components = { new PolygonCollider { Points = Footprint(item) }, piece },
        };
        (piece.frontContainer, piece.frontPivotsContainer, var frontSeats) = DeclareSide(item, item.FrontSide, "Front", piece, piece.frontSlices);
        o.Children.Add(piece.frontContainer);
        // A piece with one drawing has the same seats however it is turned.
        var backSeats = frontSeats;
        if (item.FrontSide != item.BackSide)
        {
            (piece.backContainer, piece.backPivotsContainer, backSeats) = DeclareSide(item, item.BackSide, "Back", piece, piece.backSlices);
            piece.backContainer.Active = false;
            o.Children.Add(piece.backContainer);
        }
        for (var i = 0; i < item.ActivityPivots.Count; i++) piece.pivots.Add(new(item.ActivityPivots[i], frontSeats[i], backSeats[i]));
        if (item.UseInteraction) o.Components.Add(new InteractionFurniture { type = item.interaccionType });
        o.Children.Add(new SceneObject("Body") { Layer = Layers.Find(WorldLayers.Bodies), Components = { new PolygonCollider { Points = Body(item) } } });
        // Pieces turn about their tip, and the buttons must stay under the pointer meanwhile.
        var top = TopOf(item.FrontSide.Picture);
        o.Children.Add(FurnitureCanvas.Declare(item.PlaceableType == PlaceableType.Wall ? top : top with { X = 0 }));
        return o;
    }

    private static (SceneObject, SortingGroup, List<SceneObject>) DeclareSide(
        PlaceableDecorationItemData item, FurnitureSide side, string name, PlaceableDecorationItemController piece, List<SpriteRenderer> slices)
    {
        var container = new SceneObject(name);
        foreach (var strip in StripsOf(item))
        {
            var slice = new SpriteRenderer { Picture = side.Picture, Strip = strip };
            slices.Add(slice);
            container.Children.Add(new SceneObject("Slice") { Components = { slice } });
        }
        var seats = side.Seats.Select(seat => DeclareSeat(side, seat)).ToList();
        var pivots = new SceneObject("Pivots") { Components = { new SortingGroup().As(out var group) } }.With([.. seats]);
        if (side.OverPicture is { } over)
            pivots.Children.Add(new SceneObject("Over") { Components = { new PeopleCover(seats) { Picture = over, SortingOrder = OverPeople } } });
        container.Children.Add(pivots);
        piece.sliceRenderers.AddRange(container.GetAllInChildren<SpriteRenderer>(includeInactive: true));
        return (container, group, seats);
    }

    /// <summary>Half a cell wide, around the middle of each cell of the near edges; the outer ones take what hangs over.</summary>
    private static IEnumerable<(float, float)?> StripsOf(PlaceableDecorationItemData item)
    {
        var (width, depth) = item.PlaceableType == PlaceableType.Floor ? (item.Size.X, item.Size.Y) : (1, 1);
        var count = width + depth - 1;
        if (count == 1) return [null];
        return Enumerable.Range(0, count).Select(i => ((float, float)?)(
            i == 0 ? -Far : EdgeBefore(i), i == count - 1 ? Far : EdgeBefore(i + 1)));

        float EdgeBefore(int strip) => (strip - (depth - 1)) * 0.5f - 0.25f;
    }

    private static SceneObject DeclareSeat(FurnitureSide side, SeatArt seat)
    {
        var pose = FurnitureArt.PoseOf(seat.Pose);
        return new SceneObject("Seat")
        {
            Position = new(side.ToUnits(seat.At[0], seat.At[1] + pose.Drop), 0),
            Scale = new(seat.Mirror ? -1 : 1, 1),
            Angle = seat.Pose == "lie" ? LyingTurn - seat.Turn : -seat.Turn,
        };
    }

    /// <summary>The middle of the picture's upper edge, in units beside the pivot.</summary>
    private static Vector2 TopOf(Picture picture) => (new Vector2(0.5f, 1) - picture.Pivot) * picture.Size / picture.PixelsPerUnit;

    private static Vector2[] Footprint(PlaceableDecorationItemData item)
    {
        var (x, y) = (item.Size.X * new Vector2(0.5f, 0.25f), item.Size.Y * new Vector2(-0.5f, 0.25f));
        return [Vector2.Zero, x, x + y, y];
    }

    /// <summary>What the player takes for the piece when pressing it: the footprint as high as the picture.</summary>
    private static Vector2[] Body(PlaceableDecorationItemData item)
    {
        if (Footprint(item) is not [var near, var right, var far, var left]) return [];
        var up = new Vector2(0, Math.Max(0, TopOf(item.FrontSide.Picture).Y - far.Y));
        return [near, right, right + up, far + up, left + up, left];
    }
}
