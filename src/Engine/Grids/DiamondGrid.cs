using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Cells that lie as diamonds on the ground. The object stands at the lower tip of cell (0, 0); x runs up and to the
/// right, y up and to the left. A cell's corner is its lower, nearest tip.
/// </summary>
public sealed class DiamondGrid : Component
{
    /// <summary>
    /// Part of a cell by which points count as further inside: a corner stays in its cell although positions are rounded,
    /// in saved texts above all.
    /// </summary>
    private const float Tolerance = 1f / 512;

    /// <summary>Width and height of one cell's diamond.</summary>
    public Vector2 CellSize { get; set; } = new(1, 0.5f);

    /// <summary>The cell under a point of the world, whatever the point's depth; its z is always 0.</summary>
    public Cell CellAt(Vector3 world) => CellAt(world.AsVector2());

    public Cell CellAt(Vector2 world)
    {
        var point = Object.ToLocal(world) / CellSize;
        return new Cell(Floor(point.Y + point.X), Floor(point.Y - point.X));
    }

    /// <summary>The world point of the cell's corner, at the grid's own depth.</summary>
    public Vector3 CornerOf(Cell cell) => new(Object.ToWorld(LocalCornerOf(cell)), Object.WorldPosition.Z);

    /// <summary>The cell's corner in the grid's own units.</summary>
    public Vector2 LocalCornerOf(Cell cell) => new Vector2(cell.X - cell.Y, cell.X + cell.Y) * CellSize / 2;

    private static int Floor(float value) => (int)MathF.Floor(value + Tolerance);
}
