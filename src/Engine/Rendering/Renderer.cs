using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// A component that draws. In the world, renderers sort by layer, then order, then scene order. Below a
/// <see cref="Canvas"/> they draw in tree order with it, unless they name a <see cref="SortingLayer"/> of their own.
/// </summary>
public abstract class Renderer : Sorted
{
    /// <summary>Place in the draw list, or -1 while the renderer is not in it.</summary>
    internal int DrawIndex = -1;

    public Color Tint { get; set; } = Color.White;

    /// <summary>What the renderer covers, in the units of its object; used for culling and hit tests.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>Whether the pointer stops here. Off for decoration.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Whether a point of the object (in its own units) is part of what the player sees and can touch.</summary>
    public virtual bool Contains(Vector2 point) => Bounds.Contains(point);

    /// <summary>Draws in the units of its object; the painter's transform is set already.</summary>
    protected internal abstract void Draw(Painter painter);
}
