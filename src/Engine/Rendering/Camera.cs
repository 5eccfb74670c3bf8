using System.Numerics;

namespace Encore.Engine;

/// <summary>A view of the world. The first active one whose object is tagged "MainCamera" is <see cref="Main"/>.</summary>
/// <remarks>
/// Screen points are pixels from the lower left corner, viewport points run from 0 to 1 over the camera's own area.
/// World depth (z) grows away from the viewer.
/// </remarks>
public sealed partial class Camera : Component
{
    public const string MainTag = "MainCamera";

    public static Camera? Main => World.Current.Systems.Get<CameraList>().Main;

    /// <summary>As <see cref="Main"/>, also while the main camera's own object is being created and it is not active yet.</summary>
    public static Camera? MainFor(SceneObject asking) => (asking.Tag == MainTag ? asking.Get<Camera>() : null) ?? Main;

    /// <summary>Half the visible height, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Which layers (see <see cref="Layers.Mask"/>) the camera shows.</summary>
    public int CullingMask { get; set; } = ~0;

    /// <summary>Off: canvases that stand in the world, such as bubbles and signs, do not show.</summary>
    public bool ShowsCanvases { get; set; } = true;

    /// <summary>Fills the camera's area first; a clear colour keeps what cameras before it drew.</summary>
    public Color Background { get; set; } = Color.Black;

    /// <summary>Cameras draw from the lowest to the highest.</summary>
    public int Depth { get; set; }

    /// <summary>The camera's part of the window, from 0 to 1.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Draws into a picture in place of the window.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>The camera's area in pixels.</summary>
    public Rect PixelArea
    {
        get
        {
            var screen = SurfaceSize;
            return new Rect(Viewport.Min * screen, Vector2.Max(Viewport.Size * screen, Vector2.One));
        }
    }

    internal Vector2 SurfaceSize => Target is { } target ? new Vector2(target.Width, target.Height) : Device.ScreenSize;

    public float PixelWidth => PixelArea.Width;
    public float PixelHeight => PixelArea.Height;

    /// <summary>Width over height.</summary>
    public float Aspect => PixelWidth / PixelHeight;

    /// <summary>What the camera sees of the world's plane (z = 0).</summary>
    public Rect VisibleArea
    {
        get
        {
            var area = Rect.FromCorners(ViewportToWorld(Vector2.Zero).AsVector2(), ViewportToWorld(Vector2.One).AsVector2());
            var other = Rect.FromCorners(ViewportToWorld(Vector2.UnitX).AsVector2(), ViewportToWorld(Vector2.UnitY).AsVector2());
            var min = Vector2.Min(area.Min, other.Min);
            return new Rect(min, Vector2.Max(area.Max, other.Max) - min);
        }
    }

    /// <summary>The point of the world's plane (z = 0) that is seen at a pixel.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel) => ViewportToWorld(ToViewport(pixel));

    /// <summary>The point seen at a pixel, at a distance from the camera: (x, y, distance).</summary>
    public Vector3 ScreenToWorld(Vector3 pixelAndDistance) =>
        ViewportToWorld(new Vector3(ToViewport(pixelAndDistance.AsVector2()), pixelAndDistance.Z));

    public Vector2 WorldToScreen(Vector3 world)
    {
        var area = PixelArea;
        return area.Min + WorldToViewport(world) * area.Size;
    }

    private Vector2 ToViewport(Vector2 pixel)
    {
        var area = PixelArea;
        return (pixel - area.Min) / area.Size;
    }
}
