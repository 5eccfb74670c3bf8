using System.Numerics;

namespace Encore.Engine;

/// <summary>A closed outline, of any shape that does not cross itself.</summary>
public sealed class PolygonCollider : Collider
{
    private IReadOnlyList<Vector2> points = [];

    /// <summary>Corners in the units of the object. Assign a new list to change them.</summary>
    public IReadOnlyList<Vector2> Points { get => points; set => Set(ref points, value); }

    private protected override void Build(ColliderShape shape, in Matrix3x2 toWorld) => shape.Set([.. points], toWorld);
}
