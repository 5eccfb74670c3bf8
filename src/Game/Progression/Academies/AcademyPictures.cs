using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Pictures of the academies with their first room: "academies/campus/Card".</summary>
internal static class AcademyPictures
{
    private static readonly RoomPicture Card = new(new(560, 340), new(0, 3.7f), 33);

    public static void Declare()
    {
        foreach (var plan in AcademyPlan.All) Pictures.Declare($"academies/{plan.art}/Card", Card.Size, () => [.. Grounds(plan.Art), .. Card.Room(plan, 0), .. Plants(plan.Art)]);
    }

    private static IEnumerable<PictureLayer> Grounds(AcademyArt art)
    {
        var tile = new Vector2(art.Lawn.Size![0], art.Lawn.Size[1]);
        for (var y = -2 * tile.Y; y < art.Horizon.AboveTopRow; y += tile.Y)
            for (var x = -2 * tile.X; x < 2 * tile.X; x += tile.X) yield return Card.Put(art.Lawn.Picture, new Vector2(x, y) + tile * art.Lawn.Picture.Pivot);
        yield return Card.Put(art.Horizon.Picture, new(-art.Horizon.Width / 2, art.Horizon.AboveTopRow));
        yield return Card.Put(art.Lane);
        yield return Card.Put(art.Plot);
    }

    private static IEnumerable<PictureLayer> Plants(AcademyArt art) =>
        art.Around.OrderByDescending(static prop => prop.At.Y).Select(static prop => Card.Put(SceneryArt.PictureOf(prop.Name), prop.At));
}
