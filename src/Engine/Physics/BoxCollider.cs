using System.Numerics;

namespace Encore.Engine;

/// <summary>A rectangle around the object's position plus offset.</summary>
public sealed class BoxCollider : Collider
{
    private Vector2 size = Vector2.One;

    public Vector2 Size { get => size; set => Set(ref size, value); }

    private protected override void Build(ColliderShape shape, in Matrix3x2 toWorld)
    {
        var half = size / 2;
        shape.Set([-half, new(half.X, -half.Y), half, new(-half.X, half.Y)], toWorld);
    }
}
