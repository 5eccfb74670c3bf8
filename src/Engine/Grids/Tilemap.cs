using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Tiles on the cells of the <see cref="DiamondGrid"/> at or above its object, which stands where the grid stands.
/// A cell without a tile is null.
/// </summary>
public sealed class Tilemap : Renderer
{
    private Tile?[] tiles = [];
    private CellBox cells;
    private Rect? bounds;

    /// <summary>The box around all cells that were ever painted. It grows, but emptied cells do not make it smaller.</summary>
    public CellBox Cells => cells;

    public Tile? this[Cell cell]
    {
        get => cells.Contains(cell) ? tiles[cells.IndexOf(cell)] : null;
        set
        {
            if (!cells.Contains(cell))
            {
                if (value is null) return;
                Grow(new CellBox(cell, new Cell(1, 1, 1)));
            }
            tiles[cells.IndexOf(cell)] = value;
        }
    }

    public void Fill(CellBox box, Tile? tile)
    {
        if (tile is not null) Grow(box);
        foreach (var cell in box) this[cell] = tile;
    }

    public override Rect Bounds => bounds ??= FindBounds();

    protected internal override void Draw(Painter painter)
    {
        if (Grid is not { } grid) return;
        for (var i = tiles.Length - 1; i >= 0; i--)
            if (tiles[i]?.Picture is { } picture) painter.Draw(picture, AreaOf(picture, grid.LocalCornerOf(cells[i])), Tint);
    }

    private DiamondGrid? Grid => Object.GetInParents<DiamondGrid>();

    private static Rect AreaOf(Picture picture, Vector2 corner)
    {
        var size = picture.Size / picture.PixelsPerUnit;
        return new Rect(corner - size * picture.Pivot, size);
    }

    private void Grow(CellBox box)
    {
        var grown = cells.Include(box);
        if (grown == cells) return;
        var moved = new Tile?[grown.Count];
        for (var i = 0; i < tiles.Length; i++) moved[grown.IndexOf(cells[i])] = tiles[i];
        (tiles, cells, bounds) = (moved, grown, null);
    }

    private Rect FindBounds()
    {
        if (Grid is not { } grid || cells.Count == 0) return default;
        var (near, far) = (cells.Position, cells.End);
        var left = grid.LocalCornerOf(new Cell(near.X, far.Y)).X;
        var right = grid.LocalCornerOf(new Cell(far.X, near.Y)).X;
        return Rect.FromCorners(new Vector2(left, grid.LocalCornerOf(near).Y), new Vector2(right, grid.LocalCornerOf(far).Y));
    }
}
