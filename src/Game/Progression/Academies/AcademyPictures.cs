using System.Numerics;
using Encore.Engine;
using static Encore.Game.PlaceableDecorationItemController;

namespace Encore.Game;

/// <summary>Pictures of the academies with their first room as it was on its first day: "academies/campus/Card".</summary>
internal static class AcademyPictures
{
    public static readonly Vector2 Size = new(560, 340);

    private const float PixelsPerUnit = 33;

    /// <summary>The point of the world in the middle of the picture, beside the room's near tip.</summary>
    private static readonly Vector2 Middle = new(0, 3.7f);

    public static void Declare()
    {
        foreach (var plan in AcademyPlan.All) Pictures.Declare($"academies/{plan.art}/Card", Size, () => [.. Grounds(plan.Art), .. Room(plan), .. Plants(plan.Art)]);
    }

    private static IEnumerable<PictureLayer> Grounds(AcademyArt art)
    {
        var tile = new Vector2(art.Lawn.Size![0], art.Lawn.Size[1]);
        for (var y = -2 * tile.Y; y < art.Horizon.AboveTopRow; y += tile.Y)
            for (var x = -2 * tile.X; x < 2 * tile.X; x += tile.X) yield return Put(art.Lawn.Picture, new Vector2(x, y) + tile * art.Lawn.Picture.Pivot);
        yield return Put(art.Horizon.Picture, new(-art.Horizon.Width / 2, art.Horizon.AboveTopRow));
        yield return Put(art.Lane.Picture, art.Lane.Place);
        yield return Put(art.Plot.Picture, art.Plot.Place);
    }

    private static IEnumerable<PictureLayer> Room(AcademyPlan academy)
    {
        var (room, wallpaper) = (academy.rooms[0], academy.rooms[0].wallpaper!);
        foreach (var part in (string[])["floor_wood", "shade_floor"]) yield return Put(SceneryArt.Current.Room[part]);
        yield return Put(wallpaper.PictureFor(EditableWall.Wall.BackLeft), SceneryArt.Current.Room["shade_wall_left"].Place);
        yield return Put(wallpaper.PictureFor(EditableWall.Wall.BackRight), SceneryArt.Current.Room["shade_wall_right"].Place);
        foreach (var part in (IEnumerable<string>)["shade_wall_left", "shade_wall_right", .. academy.Art.Skirts]) yield return Put(SceneryArt.Current.Room[part]);
        foreach (var piece in room.pieces.OrderByDescending(static piece => piece.item!.PlaceableType).ThenByDescending(static piece => piece.x + piece.y))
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

    private static IEnumerable<PictureLayer> Plants(AcademyArt art) =>
        art.Around.OrderByDescending(static prop => prop.At.Y).Select(static prop => Put(SceneryArt.PictureOf(prop.Name), prop.At));

    private static PictureLayer Put(SceneryPiece piece) => Put(piece.Picture, piece.Place);

    /// <summary>The world counts upwards, pictures count downwards.</summary>
    private static PictureLayer Put(Picture picture, Vector2 place, bool isMirrored = false)
    {
        var scale = PixelsPerUnit / picture.PixelsPerUnit;
        var at = Size / 2 + (place - Middle) * new Vector2(PixelsPerUnit, -PixelsPerUnit);
        var pivot = picture.Size * new Vector2(picture.Pivot.X, 1 - picture.Pivot.Y);
        return new(picture, Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(isMirrored ? -scale : scale, scale) * Matrix3x2.CreateTranslation(at), Color.White);
    }
}
