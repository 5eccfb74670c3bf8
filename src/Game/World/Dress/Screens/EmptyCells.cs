using Encore.Engine;

namespace Encore.Game;

/// <summary>Fills up a grid with empty cells, as far as the view around it reaches.</summary>
internal sealed class EmptyCells : Component
{
    private readonly List<SceneObject> cells = [];

    /// <summary>Call it after what lies in the grid has changed.</summary>
    public void FillUp()
    {
        var grid = Get<Grid>()!;
        var across = grid.ColumnsIn(Object.Size.X);
        var lines = (int)((Object.Parent!.Size.Y + grid.Gap.Y) / (grid.CellSize.Y + grid.Gap.Y));
        var full = Object.Children.Count(o => o is { Active: true, IsRemoved: false } && !cells.Contains(o));
        var missing = Math.Max(lines, (full + across - 1) / across) * across - full;
        while (cells.Count < missing)
        {
            cells.Add(Kit.EmptyCell());
            Object.Children.Add(cells[^1]);
        }
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Active = i < missing;
            cells[i].MoveToFront();
        }
    }

    protected override void OnResize() => FillUp();
}
