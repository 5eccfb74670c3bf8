using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>How a scene's camera stands, and how far the player may drag it.</summary>
public class CameraSettings
{
    public enum DragAxis { Horizontal, Vertical, All }

    public enum Side { Top, Left, Right, Bottom }

    public Vector3 position;
    public Quaternion rotation = Quaternion.Identity;
    public int cullingMask = ~0;

    /// <summary>In degrees.</summary>
    public float fov = 60;
    public float nearClipPlane = 0.3f;
    public float farClipPlane = 1000;

    /// <summary>World depth of the plane on which <see cref="frontMoveBounds"/> lie.</summary>
    public float boundsPlaneDepth;

    /// <summary>Seconds that a focus takes.</summary>
    public float focusTime;
    public EasingCurves.List focusTimeEaseModifier;
    public DragAxis draggableAxis;

    /// <summary>What may be seen of the world, nearest to the camera and on the plane of bounds.</summary>
    public Bounds backMoveBounds, frontMoveBounds;

    public Vector3 Position => position;
    public Quaternion Rotation => rotation;
    public int CullingMask => cullingMask;
    public float FOV => fov;
    public float NearClipPlane => nearClipPlane;
    public float FarClipPlane => farClipPlane;
    public float BoundsPlaneDepth => boundsPlaneDepth;
    public float FocusTime => focusTime;
    public EasingCurves.List FocusTimeEaseModifier => focusTimeEaseModifier;
    public DragAxis DraggableAxis => draggableAxis;
    public Bounds BackMoveBounds => backMoveBounds;
    public Bounds FrontMoveBounds => frontMoveBounds;
    public bool HasSetBounds => frontMoveBounds.extents is { X: not 0, Y: not 0 };

    /// <summary>Takes the camera as it stands.</summary>
    public void SetDefaultSettings(Camera camera)
    {
        position = camera.Object.WorldPosition;
        rotation = camera.Rotation;
        cullingMask = camera.CullingMask;
        fov = camera.FieldOfView;
        nearClipPlane = camera.NearPlane;
        farClipPlane = camera.FarPlane;
    }

    /// <summary>What the camera sees, nearest to it and on the plane of bounds.</summary>
    public void ComputeBounds(Camera camera, out Bounds backBounds, out Bounds frontBounds)
    {
        backBounds = SeenAt(camera, nearClipPlane);
        frontBounds = SeenAt(camera, boundsPlaneDepth - camera.Object.WorldPosition.Z);
    }

    /// <summary>
    /// Where the camera may stand so that its whole view stays inside the bounds. A side along which it sees more than that holds
    /// only the middle.
    /// </summary>
    public Bounds GetBoundsForCamera(Camera camera)
    {
        ComputeBounds(camera, out _, out var view);
        var room = Vector3.Max(frontMoveBounds.extents - view.extents, Vector3.Zero);
        return new Bounds(frontMoveBounds.center with { Z = view.center.Z }, room with { Z = 0 });
    }

    /// <summary>The nearest point inside the bounds, at its own depth.</summary>
    public static Vector3 GetClampedPosition(Vector3 position, Bounds bounds) =>
        Vector3.Clamp(position, bounds.Min, bounds.Max) with { Z = position.Z };

    /// <summary>For authors: moves one side of both bounds to where the camera's view ends.</summary>
    public void SetSideOfBounds(Camera camera, Side side)
    {
        ComputeBounds(camera, out var backView, out var frontView);
        if (!HasSetBounds) (backMoveBounds, frontMoveBounds) = (backView, frontView);
        backMoveBounds = WithSide(backMoveBounds, backView, side);
        frontMoveBounds = WithSide(frontMoveBounds, frontView, side);
    }

    private static Bounds WithSide(Bounds bounds, Bounds view, Side side)
    {
        var (min, max) = (bounds.Min, bounds.Max);
        switch (side)
        {
            case Side.Top: max.Y = view.Max.Y; break;
            case Side.Bottom: min.Y = view.Min.Y; break;
            case Side.Left: min.X = view.Min.X; break;
            case Side.Right: max.X = view.Max.X; break;
        }
        min.Z = max.Z = view.center.Z;
        return new Bounds((min + max) / 2, (max - min) / 2);
    }

    private static Bounds SeenAt(Camera camera, float distance)
    {
        var area = camera.PixelArea;
        return Bounds.FromCorners(
            camera.ScreenToWorld(new Vector3(area.Min, distance)),
            camera.ScreenToWorld(new Vector3(area.Max, distance)));
    }
}
