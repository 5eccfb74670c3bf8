using System.Numerics;
using Encore.Engine;
using static Encore.Game.PlaceableDecorationItemController;

namespace Encore.Game;

/// <summary>Puts drawings of the world together to a picture of a part of it, such as a room as it was on its first day.</summary>
/// <param name="Size">Of the picture.</param>
/// <param name="Middle">The point of the world in its middle, beside the room's near tip.</param>
/// <param name="Scale">How large a unit of the world is.</param>
internal sealed record RoomPicture(Vector2 Size, Vector2 Middle, float Scale)
{
    /// <summary>The ground of an academy, its horizon, the lane and the plot of the first room.</summary>
    public IEnumerable<PictureLayer> Grounds(AcademyArt art)
    {
        var tile = new Vector2(art.Lawn.Tile);
        for (var y = -2 * tile.Y; y < art.Horizon.AboveTopRow; y += tile.Y)
            for (var x = -2 * tile.X; x < 2 * tile.X; x += tile.X) yield return Put(art.Lawn.Picture, new Vector2(x, y) + tile * art.Lawn.Picture.Pivot);
        yield return Put(art.Horizon.Picture, new(-art.Horizon.Width / 2, art.Horizon.AboveTopRow));
        yield return Put(art.Lane);
        yield return Put(art.Plot);
    }

    public IEnumerable<PictureLayer> Room(AcademyPlan academy, int index)
    {
        var (room, art) = (academy.rooms[index], SceneryArt.Current.Room);
        foreach (var part in (string[])["floor_wood", "shade_floor"]) yield return Put(art[part]);
        yield return Put(room.wallpaper!.PictureFor(EditableWall.Wall.BackLeft), art["shade_wall_left"].Place);
        yield return Put(room.wallpaper.PictureFor(EditableWall.Wall.BackRight), art["shade_wall_right"].Place);
        foreach (var part in (IEnumerable<string>)["shade_wall_left", "shade_wall_right", .. academy.Art.Skirts]) yield return Put(art[part]);
        foreach (var piece in room.pieces.OrderByDescending(static piece => piece.item!.PlaceableType).ThenByDescending(static piece => piece.x + piece.y))
            foreach (var layer in Furniture(piece)) yield return layer;
    }

    /// <summary>The world counts upwards, pictures count downwards.</summary>
    public PictureLayer Put(Picture picture, Vector2 place, bool isMirrored = false, float size = 1)
    {
        var scale = size * Scale / picture.PixelsPerUnit;
        var pivot = picture.Size * new Vector2(picture.Pivot.X, 1 - picture.Pivot.Y);
        return new(picture, Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(isMirrored ? -scale : scale, scale) * Matrix3x2.CreateTranslation(PointOf(place)), Color.White);
    }

    public PictureLayer Put(SceneryPiece piece) => Put(piece.Picture, piece.Place);

    /// <summary>Where a point of the world lies in the picture.</summary>
    public Vector2 PointOf(Vector2 place) => Size / 2 + (place - Middle) * new Vector2(Scale, -Scale);

    private IEnumerable<PictureLayer> Furniture(PiecePlan piece)
    {
        var item = piece.item!;
        var isWall = item.PlaceableType == PlaceableType.Wall;
        var side = !isWall && piece.facing is Orientation.Back or Orientation.Right ? item.BackSide : item.FrontSide;
        var isMirrored = isWall ? piece.facing == Orientation.Back : piece.facing is Orientation.Left or Orientation.Right;
        var place = new Vector2((piece.x - piece.y) * 0.5f, (piece.x + piece.y) * 0.25f);
        yield return Put(side.Picture, place, isMirrored);
        if (side.OverPicture is { } over) yield return Put(over, place, isMirrored);
    }
}
