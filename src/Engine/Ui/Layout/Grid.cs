/*
 * Measures and places children in equal cells. MeasureContent turns the number of children that
 * take part into columns and lines, and Arrange gives each one a rectangle in the area that the
 * object really got. With a known width both take their columns from ColumnsIn, so the measured
 * height matches the lines placed.
 */
using System.Numerics;

namespace Encore.Engine;

/// <summary>Children in cells of one size, from the upper left corner, line by line.</summary>
public sealed class Grid : Arranger
{
    private Vector2 cellSize = new(120);
    private Vector2 gap = new(20);
    private int columns;
    private bool stretches, centersLastLine;

    public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }

    /// <summary>Air between cells, sideways and downwards.</summary>
    public Vector2 Gap { get => gap; set => Change(ref gap, value); }

    /// <summary>0: as many as fit.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    /// <summary>Cells grow in width until the line is full.</summary>
    public bool Stretches { get => stretches; set => Change(ref stretches, value); }

    /// <summary>A last line with fewer cells stands in the middle.</summary>
    public bool CentersLastLine { get => centersLastLine; set => Change(ref centersLastLine, value); }

    /// <summary>
    /// The last cell needs no gap behind it, so one gap is added to the width: 400 with cells of
    /// 120 and gaps of 20 gives 420 / 140 = 3. The 0.01 keeps rounding from losing a column.
    /// </summary>
    public int ColumnsIn(float width) =>
        columns > 0 ? columns : Math.Max(1, (int)((width + gap.X + 0.01f) / (cellSize.X + gap.X)));

    private int Count()
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (TakesPart(child)) count++;
        return count;
    }

    protected override Vector2 MeasureContent(float width)
    {
        var count = Count();
        if (count == 0) return Vector2.Zero;
        // Without a width or fixed columns, everything wants to stand in one line.
        var across = width > 0 || columns > 0 ? ColumnsIn(width) : count;
        var lines = (count + across - 1) / across;
        return new Vector2(across, lines) * (cellSize + gap) - gap;
    }

    protected override void Arrange(Rect area)
    {
        var across = ColumnsIn(area.Width);
        var size = stretches ? cellSize with { X = (area.Width - gap.X * (across - 1)) / across } : cellSize;
        var left = area.Left + Math.Max(0, area.Width - (size.X + gap.X) * across + gap.X) / 2;
        var index = 0;
        var count = centersLastLine ? Count() : 0;
        var rest = count % across;
        foreach (var child in Object.Children)
        {
            if (!TakesPart(child)) continue;
            // Shifts once, at the last line's first cell: 7 children in 3 columns leave 1, so at
            // index 6 the line moves by 2 * 140 / 2 = 140.
            if (rest > 0 && index == count - rest) left += (across - rest) * (size.X + gap.X) / 2;
            var place = new Vector2(left + index % across * (size.X + gap.X), area.Top - size.Y - index / across * (size.Y + gap.Y));
            Put(child, new Rect(place, size));
            index++;
        }
    }
}
