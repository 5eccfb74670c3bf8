using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The places on an academy's grounds where visitors stand: the spawn points below it, the best ones first. Only the last
/// has room for a stall.
/// </summary>
public sealed class VisitorSpots : NSceneRootObject
{
    /// <summary>Between the first two rooms and left of the first: beside the dock, not behind it.</summary>
    private static readonly Vector2[] Places = [new(4.9f, -0.15f), new(7, -0.7f), new(-8.6f, -0.3f), new(-8.9f, 3.1f)];

    /// <summary>The first two of them in a tall window, which shows little beside the first room and much before it.</summary>
    private static readonly Vector2[] TallPlaces = [new(3.2f, -2.3f), new(-3.2f, -2.3f)];

    /// <summary>What two people and a stall take, from the place of their feet.</summary>
    private static readonly Rect Couple = new(-0.9f, -0.1f, 1.8f, 1.7f), Stall = new(-0.5f, -0.1f, 2.5f, 3.2f);

    private readonly Dictionary<NBackgroundSpawnPoint, StoryVisitor> visitors = [];

    /// <summary>The ground that is kept free of plants.</summary>
    internal static IEnumerable<Rect> Clearings =>
        Places.Concat(TallPlaces).Select(static place => Couple with { Min = Couple.Min + place }).Append(Stall with { Min = Stall.Min + Places[^1] });

    public static SceneObject Declare() => new SceneObject().With(new VisitorSpots())
        .With([.. Places.Select(static (_, i) => new SceneObject("Spot") { Position = new(PlaceOf(i), 0), Components = { new NBackgroundSpawnPoint() } })]);

    /// <summary>
    /// Gives a visitor the first free place, or the last one for a stall or when all are taken. Whoever must not be missed gets the best
    /// place in any case, and who stands there moves on.
    /// </summary>
    public Vector2 Take(StoryVisitor visitor)
    {
        var points = Object.GetAllInChildren<NBackgroundSpawnPoint>();
        if (visitor.ComesFirst && visitors.GetValueOrDefault(points[0]).OrNone() is { IsLeaving: false, ComesFirst: false } other)
        {
            visitors[points[0]] = visitor;
            other.MoveTo(Take(other));
            return points[0].Object.WorldPosition.AsVector2();
        }
        var free = points.FirstOrDefault(point => visitor.Prop.Length == 0 && visitors.GetValueOrDefault(point).OrNone() is null or { IsLeaving: true }) ?? points[^1];
        visitors[free] = visitor;
        return free.Object.WorldPosition.AsVector2();
    }

    protected override void OnResize()
    {
        foreach (var (i, point) in Object.GetAllInChildren<NBackgroundSpawnPoint>().Index())
        {
            point.Object.Position = new(PlaceOf(i), 0);
            visitors.GetValueOrDefault(point).OrNone()?.StandAt(point.Object.WorldPosition.AsVector2());
        }
    }

    private static Vector2 PlaceOf(int spot) => ByWindow.IsTall && spot < TallPlaces.Length ? TallPlaces[spot] : Places[spot];
}

/// <summary>Marks a place of a story scene where something can appear.</summary>
public class NBackgroundSpawnPoint : Component;
