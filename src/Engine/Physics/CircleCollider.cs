using System.Numerics;

namespace Encore.Engine;

/// <summary>A circle; it stays one under an uneven scale, which then counts with its larger side.</summary>
public sealed class CircleCollider : Collider
{
    private float radius = 0.5f;

    public float Radius { get => radius; set => Set(ref radius, value); }

    private protected override void Build(ColliderShape shape, in Matrix3x2 toWorld)
    {
        var scale = MathF.Max(new Vector2(toWorld.M11, toWorld.M12).Length(), new Vector2(toWorld.M21, toWorld.M22).Length());
        shape.Set([Vector2.Zero], toWorld, radius * scale);
    }
}
