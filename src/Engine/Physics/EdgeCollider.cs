using System.Numerics;

namespace Encore.Engine;

/// <summary>An open line without an inside: rays and circles find it, points only on the line itself.</summary>
public sealed class EdgeCollider : Collider
{
    private IReadOnlyList<Vector2> points = [];

    /// <summary>The line's points in the units of the object. Assign a new list to change them.</summary>
    public IReadOnlyList<Vector2> Points { get => points; set => Set(ref points, value); }

    private protected override void Build(ColliderShape shape, in Matrix3x2 toWorld) => shape.Set([.. points], toWorld, isClosed: false);
}
