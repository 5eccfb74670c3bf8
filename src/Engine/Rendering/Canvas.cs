namespace Encore.Engine;

public enum CanvasSpace
{
    /// <summary>Covers the window, in units of which the window's short side is 1080.</summary>
    Screen,
    /// <summary>Stands in the world like any object.</summary>
    World,
}

/// <summary>The root of interface objects: they draw in tree order, as one thing among the world's renderers.</summary>
public sealed class Canvas : Component
{
    /// <summary>The window's short side in interface units.</summary>
    public const float ShortSide = 1080;

    public CanvasSpace Space { get; set; } = CanvasSpace.Screen;
    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }
}
