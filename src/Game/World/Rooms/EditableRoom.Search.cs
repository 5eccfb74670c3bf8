using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Where something fits.
public sealed partial class EditableRoom
{
    /// <summary>How near a station may be to the corner of a cell on which somebody is to stand.</summary>
    private const float StationReach = 0.15f;

    /// <summary>So many pieces of litter find a place in a house that is furnished to the limit.</summary>
    private const int KeptForLitter = 2;

    private const float WallHeight = 3;

    /// <summary>Up to this height above the floor a wall piece goes to the lower rail.</summary>
    private const float LowerRailReach = 1.2f;

    /// <summary>Whether a point lies on the floor, whatever stands there.</summary>
    internal bool IsFloor(Vector3 point) => mainTilemap.Cells.Contains(Grid.CellAt(point));

    public bool CanSpawnPlaceable(PlaceableDecorationItemController piece) => GetAvailablePositionForPlaceable(piece, out _) is not null;

    /// <summary>Whether the room keeps enough floor for its share of the people and the litter once furniture lies there.</summary>
    public bool HasFreeLimitPositions(CellBox area, PlaceableType type)
    {
        if (type != PlaceableType.Floor) return true;
        var rooms = Math.Max(1, DecorationManager.Instance?.roomsInHouse.Count ?? 1);
        var idols = ZTGameManager.Instance?.userIdolsManager?.LimitIdols ?? 0;
        // The player wants to stand as well. Rounded down, the shares of all rooms would not hold everybody.
        var limit = (idols + 1 + KeptForLitter + rooms - 1) / rooms;
        // Litter is swept up one day, and must not cost a piece its place until then.
        var free = GetAvailablePlaces(mainTilemap.Cells, PlaceableType.Floor) + (Get<RoomTrashController>()?.Pieces.Count ?? 0);
        var footprint = area.Size.X * area.Size.Y;
        var keepsFloor = free - footprint >= limit;
        Log.Info($"LIMIT PLACE IN ROOM IS {limit} CURRENT ARE {free} {free - footprint} {keepsFloor} {footprint}");
        return keepsFloor;
    }

    /// <summary>The first place where a piece from the menu fits, as it is or turned by a quarter.</summary>
    public CellBox? GetAvailablePositionForPlaceable(PlaceableDecorationItemController piece, out bool turned)
    {
        turned = false;
        var size = piece.InitialItemArea.Size;
        if (FirstFit(size, piece.PlaceableType) is { } fit)
        {
            // A square piece fits both walls alike, and hangs mirrored on the left one.
            turned = piece.PlaceableType == PlaceableType.Wall && Grid.CornerOf(fit.Position).X < WallFlipLimit;
            return fit;
        }
        turned = true;
        return FirstFit(new Cell(size.Y, size.X, 1), piece.PlaceableType);
    }

    /// <summary>The free place nearest to a point, or else to the middle; among the good ones if the caller tells which they are.</summary>
    public CellBox? GetAvailablePositionForPlaceable(CellBox area, PlaceableType type, Predicate<CellBox>? isGood = null, Vector3? point = null)
    {
        CellBox? nearest = null;
        var distance = float.PositiveInfinity;
        foreach (var place in FreePlaces(area.Size, type))
        {
            var far = Vector3.DistanceSquared(Grid.CornerOf(place.Position), point ?? RoomCenterWorldspace);
            if (far < distance && isGood?.Invoke(place) != false) (nearest, distance) = (place, far);
        }
        return nearest;
    }

    /// <summary>Any free place of the area's size, among the good ones if the caller tells which they are.</summary>
    public CellBox? GetRandomPositionForPlaceable(CellBox area, PlaceableType type, Predicate<CellBox>? isGood = null)
    {
        var places = FreePlaces(area.Size, type);
        if (isGood is not null) places = places.FindAll(isGood);
        return places.Count == 0 ? null : Chance.Pick(places);
    }

    /// <summary>Moves a point on one of the back walls to the nearer of its two rails, where wall pieces hang; others stay.</summary>
    public Vector3 OnWall(Vector3 point, Cell size)
    {
        var (min, max) = (MinGridLimit, MaxGridLimit);
        var corner = Grid.CornerOf(max + new Cell(1, 1));
        var fromCorner = MathF.Abs(point.X - corner.X);
        var height = point.Y - (corner.Y - fromCorner / 2);
        var isRight = point.X > corner.X;
        var length = isRight ? max.Y - min.Y + 1 : max.X - min.X + 1;
        if (height < 0 || height > WallHeight || fromCorner > length / 2f) return point;

        // A rail is one cell deep and as long as the wall; the piece must end on it.
        var rail = height < LowerRailReach ? 1 : 3;
        var span = Math.Max(size.X, size.Y);
        var along = Math.Clamp((int)(length - 2 * fromCorner), 0, length - span);
        return Grid.CornerOf(isRight ? new Cell(max.X + 1 + rail, min.Y + rail + along) : new Cell(min.X + rail + along, max.Y + 1 + rail));
    }

    private CellBox? FirstFit(Cell size, PlaceableType type)
    {
        foreach (var cell in MapOf(type).Cells)
        {
            var place = new CellBox(cell, size);
            if (CanTakeArea(place, type)) return place;
        }
        return null;
    }

    /// <summary>Those right behind a station only where the furniture has left nothing else.</summary>
    private List<CellBox> FreePlaces(Cell size, PlaceableType type)
    {
        var (places, behindStations) = (new List<CellBox>(), new List<CellBox>());
        foreach (var cell in MapOf(type).Cells)
        {
            var place = new CellBox(cell, size);
            if (CanTakeArea(place, type)) (IsStationAt(Grid.CornerOf(cell)) ? behindStations : places).Add(place);
        }
        return places.Count > 0 ? places : behindStations;
    }

    private static bool IsStationAt(Vector3 corner)
    {
        Span<Collider> found = new Collider[8];
        var count = Engine.Colliders.AllNear(corner.AsVector2(), StationReach, found, Layers.Mask(WorldLayers.Furniture));
        foreach (var collider in found[..count])
            if (collider.Object.Get<InteractionFurniture>() is not null) return true;
        return false;
    }
}
