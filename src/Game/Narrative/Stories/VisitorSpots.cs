using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The places on an academy's grounds where visitors stand, the best ones first. The first lies close to a room: too close for
/// visitors with a stall.
/// </summary>
public sealed class VisitorSpots(params Vector2[] places) : NSceneRootObject
{
    private readonly StoryVisitor?[] visitors = new StoryVisitor?[places.Length];

    /// <summary>Gives a visitor the first free place, or the last one when all are taken.</summary>
    public Vector2 Take(StoryVisitor visitor)
    {
        var free = Array.FindIndex(visitors, visitor.Prop.Length > 0 ? 1 : 0, static v => !v.IsAlive());
        if (free < 0) free = places.Length - 1;
        visitors[free] = visitor;
        return places[free];
    }
}
