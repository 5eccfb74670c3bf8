using System.Collections;

namespace Encore.Engine;

/// <summary>A block of cells. Enumerates them with x fastest, then y, then z; with a size of 0 along any axis it is empty.</summary>
public readonly record struct CellBox(Cell Position, Cell Size) : IEnumerable<Cell>
{
    public CellBox(int x, int y, int width, int depth) : this(new Cell(x, y), new Cell(width, depth, 1)) { }

    /// <summary>The first cell behind the box along each axis.</summary>
    public Cell End => Position + Size;

    public int Count => Math.Max(0, Size.X) * Math.Max(0, Size.Y) * Math.Max(0, Size.Z);

    public bool Contains(Cell cell) =>
        cell.X >= Position.X && cell.Y >= Position.Y && cell.Z >= Position.Z && cell.X < End.X && cell.Y < End.Y && cell.Z < End.Z;

    /// <summary>The smallest box around both; an empty box adds nothing.</summary>
    public CellBox Include(CellBox other)
    {
        if (Count == 0) return other;
        if (other.Count == 0) return this;
        var min = new Cell(Math.Min(Position.X, other.Position.X), Math.Min(Position.Y, other.Position.Y), Math.Min(Position.Z, other.Position.Z));
        var end = new Cell(Math.Max(End.X, other.End.X), Math.Max(End.Y, other.End.Y), Math.Max(End.Z, other.End.Z));
        return new CellBox(min, end - min);
    }

    /// <summary>The cell's number in the order of enumeration.</summary>
    internal int IndexOf(Cell cell)
    {
        var at = cell - Position;
        return (at.Z * Size.Y + at.Y) * Size.X + at.X;
    }

    internal Cell this[int index] => Position + new Cell(index % Size.X, index / Size.X % Size.Y, index / (Size.X * Size.Y));

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<Cell> IEnumerable<Cell>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => $"{Position} size {Size}";

    public struct Enumerator(CellBox box) : IEnumerator<Cell>
    {
        private readonly int count = box.Count;
        private int index = -1;

        public readonly Cell Current => box[index];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => ++index < count;

        public void Reset() => index = -1;

        public readonly void Dispose() { }
    }
}
