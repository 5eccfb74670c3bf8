using System.Globalization;
using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class GridTests : IDisposable
{
    private static readonly Tile Free = new("free"), Taken = new("taken");

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private DiamondGrid Grid(float x = 0, float y = 0)
    {
        var grid = new DiamondGrid();
        stage.Add(new SceneObject("room") { Position = new Vector3(x, y, 0.5f), Components = { grid } });
        return grid;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-38.5f, 9.5f)]
    [InlineData(1033.3f, -702.1f)]
    public void A_corner_lies_in_its_cell_even_after_its_position_was_a_text(float x, float y)
    {
        var grid = Grid(x, y);
        foreach (var cell in new CellBox(-20, -20, 45, 45))
        {
            var corner = grid.CornerOf(cell);
            Assert.Equal(cell, grid.CellAt(corner with { Z = 10 }));
            Assert.Equal(cell, grid.CellAt(new Vector3(Reread(corner.X), Reread(corner.Y), -0.01f)));
        }

        static float Reread(float value) =>
            float.Parse(value.ToString("0.###", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);
    }

    [Fact]
    public void X_runs_up_right_and_y_up_left()
    {
        var grid = Grid(10, 0);
        Assert.Equal(new Vector3(10.5f, 0.25f, 0.5f), grid.CornerOf(new Cell(1, 0)));
        Assert.Equal(new Vector3(9.5f, 0.25f, 0.5f), grid.CornerOf(new Cell(0, 1)));
        Assert.Equal(new Cell(0, 0), grid.CellAt(new Vector2(10.45f, 0.25f)));
        Assert.Equal(new Cell(0, -1), grid.CellAt(new Vector2(10.45f, 0.1f)));
    }

    [Fact]
    public void Blocks_run_along_x_first_and_a_flat_box_is_empty()
    {
        var box = new CellBox(new Cell(4, -1, 0), new Cell(2, 2, 2));
        Assert.Equal("(4, -1, 0) (5, -1, 0) (4, 0, 0) (5, 0, 0) (4, -1, 1) (5, -1, 1) (4, 0, 1) (5, 0, 1)", string.Join(' ', box));
        Assert.Empty(new CellBox(0, 0, 3, 0));
    }

    [Fact]
    public void A_tilemap_keeps_its_tiles_and_its_bounds()
    {
        var map = new Tilemap();
        Grid().Object.Children.Add(new SceneObject("floor") { Components = { map } });
        map.Fill(new CellBox(0, 0, 3, 2), Free);
        map[new Cell(1, 1)] = Taken;
        map[new Cell(-1, 0)] = Taken;
        Assert.Equal(new CellBox(-1, 0, 4, 2), map.Cells);
        Assert.Equal([Taken, Free, Free, Free, null, Free, Taken, Free], map.Cells.Select(cell => map[cell]));

        map.Fill(map.Cells, null);
        map[new Cell(50, 50)] = null;
        Assert.Equal(new CellBox(-1, 0, 4, 2), map.Cells);
        Assert.All(map.Cells, cell => Assert.Null(map[cell]));
        Assert.Equal(new Rect(-1.5f, -0.25f, 3, 1.5f), map.Bounds);
    }
}
