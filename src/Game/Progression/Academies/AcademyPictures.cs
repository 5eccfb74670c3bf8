/*
 * Declares one card picture for each academy plan, layered from the grounds, room 0 and the props
 * around it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Pictures of the academies with their first room: "academies/campus/Card".</summary>
internal static class AcademyPictures
{
    private static readonly RoomPicture Card = new(new(560, 340), new(0, 3.7f), 33);

    public static void Declare()
    {
        foreach (var plan in AcademyPlan.All) Pictures.Declare($"academies/{plan.art}/Card", Card.Size, () => [.. Card.Grounds(plan.Art), .. Card.Room(plan, 0), .. Plants(plan.Art)]);
    }

    /// <summary>
    /// Props with a larger Y come first: one at 3 precedes one at 1.
    /// </summary>
    private static IEnumerable<PictureLayer> Plants(AcademyArt art) =>
        art.Around.OrderByDescending(static prop => prop.At.Y).Select(static prop => Card.Put(SceneryArt.PictureOf(prop.Name), prop.At));
}
