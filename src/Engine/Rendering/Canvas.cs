using System.Numerics;

namespace Encore.Engine;

public enum CanvasSpace
{
    /// <summary>Covers the window, in units of which its short side has 1080, or more if it is nearly square.</summary>
    Screen,
    /// <summary>Stands in the world like any object.</summary>
    World,
}

/// <summary>
/// The root of interface objects: they draw in tree order, as one thing among the world's renderers. A canvas below
/// another one draws in its place there, unless it names a layer of its own: that lifts it out. Any other lies on
/// <see cref="SortingLayers.UI"/> or <see cref="SortingLayers.WorldUI"/> unless told otherwise.
/// </summary>
/// <remarks>World positions of objects on a screen canvas are interface units from the window's lower left corner.</remarks>
public sealed class Canvas : Sorted
{
    /// <summary>The window's short side in interface units.</summary>
    public const float ShortSide = 1080;

    /// <summary>What a tall window has at least from top to bottom.</summary>
    public const float LowestTall = 1756;

    private CanvasSpace space;

    public CanvasSpace Space
    {
        get => space;
        set => DrawList.Change(ref space, value);
    }

    /// <summary>
    /// How many pixels of the window one interface unit takes: as many as leave enough units for what is arranged for wide
    /// windows, or for what is arranged for tall ones.
    /// </summary>
    public static float PixelsPerUnit
    {
        get
        {
            var size = Vector2.Max(Device.ScreenSize, Vector2.One);
            var wide = Math.Min(size.X / ByWindow.NarrowestWide, size.Y / ShortSide);
            var tall = Math.Min(size.X / ShortSide, size.Y / LowestTall);
            return Math.Max(wide, tall);
        }
    }

    /// <summary>The window in interface units.</summary>
    public static Vector2 WindowSize => Device.ScreenSize / PixelsPerUnit;

    /// <summary>The outermost canvas around an object, which decides whether it lives on the screen or in the world.</summary>
    public static Canvas? RootOf(SceneObject o)
    {
        Canvas? root = null;
        for (var at = o; at is not null; at = at.Parent)
            if (at.Get<Canvas>() is { } canvas) root = canvas;
        return root;
    }

    internal bool CoversWindow => space == CanvasSpace.Screen && (Object.Parent is null || RootOf(Object.Parent) is null);

    protected internal override void OnEnable() => FitWindow();

    protected internal override void OnResize() => FitWindow();

    private void FitWindow()
    {
        if (!CoversWindow) return;
        var size = WindowSize;
        var layout = Object.Layout ??= new RectLayout();
        layout.Size = size;
        layout.Position = size / 2;
    }

    /// <summary>From the units of a canvas that covers the window to pixels that run downwards.</summary>
    internal Matrix3x2 ToSurface(Vector2 surfaceSize)
    {
        var scale = PixelsPerUnit * (surfaceSize.Y / Math.Max(1, Device.ScreenHeight));
        var matrix = new Matrix3x2(scale, 0, 0, -scale, 0, surfaceSize.Y);
        // The canvas covers the window wherever its parent stands.
        return Object.Parent is { } parent && Matrix3x2.Invert(parent.WorldMatrix, out var inverse) ? inverse * matrix : matrix;
    }
}
