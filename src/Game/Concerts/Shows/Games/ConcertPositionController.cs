using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where everybody stands at a tap concert.</summary>
public class ConcertPositionController : Component
{
    /// <summary>The places of the fans, best first.</summary>
    public required List<Vector3> Positions { get; init; }

    /// <summary>Its children are the places of the line-up.</summary>
    public required SceneObject IdolsParent { get; init; }

    /// <summary>What the fans look at.</summary>
    public required SceneObject ConcertCenter { get; init; }
}
