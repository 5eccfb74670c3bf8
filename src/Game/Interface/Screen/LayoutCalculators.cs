using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Makes an entry of a list as high as the view around the list.</summary>
public class AutoHeight : Component
{
    /// <summary>Null: the object's own.</summary>
    public RectLayout? layoutElementComponent;

    protected override void OnStart() => OnResize();

    protected override void OnResize()
    {
        if ((layoutElementComponent ?? Object.Layout) is { } layout && Object.Parent?.Parent is { } view) layout.Size = layout.Size with { Y = view.Size.Y };
    }
}

/// <summary>Makes two cells of a grid fill the view three levels above it: side by side in a wide window, stacked in a tall one.</summary>
public class Calcule : Component
{
    /// <summary>Null: the one on the same object.</summary>
    public Grid? Grid;

    protected override void OnStart() => OnResize();

    protected override void OnResize()
    {
        if ((Grid ??= Get<Grid>()) is not { } grid || Object.Parent?.Parent?.Parent is not { } view) return;
        var cells = OrientationComponent.IsLandscape ? new Vector2(2, 1) : new Vector2(1, 2);
        grid.CellSize = view.Size / cells - grid.Gap - new Vector2(grid.Padding.Left + grid.Padding.Right, grid.Padding.Top + grid.Padding.Bottom);
    }
}
