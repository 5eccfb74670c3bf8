using System.Numerics;

namespace Encore.Engine;

// How points of the world reach the camera's area. The camera looks along +z; a perspective one makes far things smaller.
public sealed partial class Camera
{
    private const float RadiansPerDegree = MathF.PI / 180;

    /// <summary>Far things look smaller; <see cref="FieldOfView"/> counts in place of <see cref="OrthographicSize"/>.</summary>
    public bool IsPerspective { get; set; }

    /// <summary>The vertical angle of a perspective view, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>A perspective camera shows nothing nearer than this distance.</summary>
    public float NearPlane { get; set; } = 0.3f;

    /// <summary>A perspective camera shows nothing farther than this distance.</summary>
    public float FarPlane { get; set; } = 1000;

    /// <summary>The camera's turn in space, on top of its object's angle. Pictures keep facing the viewer.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>From 0 to 1 over the visible area, from its lower left corner.</summary>
    public Vector2 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world - Object.WorldPosition, Quaternion.Inverse(Orientation));
        var half = HalfSize(IsPerspective ? Math.Max(seen.Z, 0.0001f) : 0);
        return seen.AsVector2() / half * 0.5f + new Vector2(0.5f);
    }

    /// <summary>The point of the world's plane (z = 0) that is seen there.</summary>
    public Vector3 ViewportToWorld(Vector2 viewport) => OnPlane(viewport, 0);

    /// <summary>The point seen there at a distance from the camera: (x, y, distance).</summary>
    public Vector3 ViewportToWorld(Vector3 viewportAndDistance)
    {
        var distance = viewportAndDistance.Z;
        var flat = (viewportAndDistance.AsVector2() - new Vector2(0.5f)) * 2 * HalfSize(distance);
        return Object.WorldPosition + Vector3.Transform(new Vector3(flat, distance), Orientation);
    }

    private Quaternion Orientation
    {
        get
        {
            var angle = Object.WorldAngle;
            return angle == 0 ? Rotation : Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * RadiansPerDegree);
        }
    }

    /// <summary>Half of the world that is visible at a distance.</summary>
    private Vector2 HalfSize(float distance)
    {
        var half = IsPerspective ? MathF.Tan(FieldOfView * RadiansPerDegree / 2) * distance : OrthographicSize;
        return new Vector2(half * Aspect, half);
    }

    private Vector3 OnPlane(Vector2 viewport, float z)
    {
        var near = ViewportToWorld(new Vector3(viewport, 0));
        var far = ViewportToWorld(new Vector3(viewport, 1));
        var step = far.Z - near.Z;
        // A camera that looks along the plane meets it nowhere; one that stands in it sees it at its own place.
        var point = Math.Abs(step) < 1e-6f ? near : near + (far - near) * ((z - near.Z) / step);
        return point with { Z = z };
    }

    /// <summary>Whether things at this depth show at all; only a perspective camera leaves any out.</summary>
    internal bool ShowsDepth(float z)
    {
        if (!IsPerspective) return true;
        var distance = z - Object.WorldPosition.Z;
        return distance >= NearPlane && distance <= FarPlane;
    }

    /// <summary>Whether any of a renderer's area lies in the camera's view.</summary>
    internal bool Sees(Renderer renderer)
    {
        var o = renderer.Object;
        if ((CullingMask & 1 << o.Layer) == 0) return false;
        var z = IsPerspective ? o.WorldPosition.Z : 0;
        return ShowsDepth(z) && renderer.Bounds.Transform(o.WorldMatrix * ToSurface(SurfaceSize, z)).Overlaps(SurfaceArea(SurfaceSize));
    }

    /// <summary>From world points at a depth to the pixels of a surface, which run downwards.</summary>
    internal Matrix3x2 ToSurface(Vector2 surfaceSize, float z = 0)
    {
        var area = SurfaceArea(surfaceSize);
        var distance = IsPerspective ? Math.Max(z - Object.WorldPosition.Z, 0.0001f) : 0;
        var scale = area.Height / 2 / HalfSize(distance).Y;
        var center = OnPlane(new Vector2(0.5f), z);
        var matrix = Matrix3x2.CreateTranslation(-center.X, -center.Y);
        var angle = Object.WorldAngle;
        if (angle != 0) matrix *= Matrix3x2.CreateRotation(-angle * RadiansPerDegree);
        matrix *= Matrix3x2.CreateScale(scale, -scale);
        matrix.Translation += area.Center;
        return matrix;
    }

    /// <summary>The camera's part of a surface, in pixels that run downwards.</summary>
    internal Rect SurfaceArea(Vector2 surfaceSize) =>
        new(new Vector2(Viewport.Left, 1 - Viewport.Top) * surfaceSize, Viewport.Size * surfaceSize);
}
