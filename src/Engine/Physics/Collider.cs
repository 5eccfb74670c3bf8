using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// An area of the world that can be found with <see cref="Colliders"/> and touched by the pointer. Nothing is simulated.
/// It follows its object, mirrored and turned parents included, at once.
/// </summary>
public abstract class Collider : Component
{
    private readonly ColliderShape shape = new();
    private Matrix3x2 builtFor;
    private bool isStale = true;
    private Vector2 offset;

    /// <summary>Moves the area, in the units of its object.</summary>
    public Vector2 Offset { get => offset; set => Set(ref offset, value); }

    /// <summary>The upright rectangle around the area, in the world.</summary>
    public Rect Bounds => Shape.Bounds;

    public bool Contains(Vector2 world) => Shape.Touches(world, 0);

    internal ColliderShape Shape
    {
        get
        {
            var matrix = Object.WorldMatrix;
            if (!isStale && matrix == builtFor) return shape;
            builtFor = matrix;
            isStale = false;
            Build(shape, Matrix3x2.CreateTranslation(offset) * matrix);
            return shape;
        }
    }

    /// <summary>Puts the area's outline into the shape.</summary>
    private protected abstract void Build(ColliderShape shape, in Matrix3x2 toWorld);

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isStale = true;
    }
}
