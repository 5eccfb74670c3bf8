using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The places on an academy's grounds where visitors stand: the spawn points below it, the best ones first. The first lies
/// close to a room: too close for visitors with a stall.
/// </summary>
public sealed class VisitorSpots : NSceneRootObject
{
    private readonly Dictionary<NBackgroundSpawnPoint, StoryVisitor> visitors = [];

    public static SceneObject Declare(params IEnumerable<Vector2> places) => new SceneObject().With(new VisitorSpots())
        .With([.. places.Select(static place => new SceneObject("Spot") { Position = new(place, 0), Components = { new NBackgroundSpawnPoint() } })]);

    /// <summary>Gives a visitor the first free place, or the last one when all are taken.</summary>
    public Vector2 Take(StoryVisitor visitor)
    {
        var points = Object.GetAllInChildren<NBackgroundSpawnPoint>();
        var free = points.Skip(visitor.Prop.Length > 0 ? 1 : 0).FirstOrDefault(point => !visitors.GetValueOrDefault(point).IsAlive()) ?? points[^1];
        visitors[free] = visitor;
        return free.Object.WorldPosition.AsVector2();
    }
}

/// <summary>Marks a place of a story scene where something can appear.</summary>
public class NBackgroundSpawnPoint : Component;
