using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Cameras.Drag;

/// <summary>The camera of story scenes: dragged sideways or up and down, gliding on, and turned to whom the story is about.</summary>
public partial class CameraDrag : Component
{
    public enum DragDirection { Left, Right, Up, Down, All, None }

    [Flags]
    public enum FocusAxis { X = 1, Y = 2, Z = 4, Everything = 7 }

    private Camera? cameraObject;
    private CameraSettings? settings;
    private bool restrictPositionInsideBounds = true;

    /// <summary>Half the height of what the camera sees on the plane of the bounds.</summary>
    private float orthographicSize;

    /// <summary>Where the camera may be, by x and y.</summary>
    public Bounds movementBounds;

    /// <summary>Lies over the whole window and takes the drags. It hands presses on to what lies behind it.</summary>
    public SceneObject? eventsHandlerImage;
    public DragDirection draggableDirection = DragDirection.All;

    /// <summary>The scene's preset.</summary>
    public CameraSettings? Settings => settings;

    /// <summary>Free of its bounds, the camera cannot be dragged either until a direction is set again.</summary>
    public virtual bool RestrictPositionInsideBounds
    {
        get => restrictPositionInsideBounds;
        set
        {
            restrictPositionInsideBounds = value;
            if (!value) draggableDirection = DragDirection.None;
        }
    }

    public Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = restrictPositionInsideBounds
            ? CameraSettings.GetClampedPosition(value, movementBounds)
            : value;
    }

    public Quaternion Rotation
    {
        get => View.Rotation;
        set => View.Rotation = value;
    }

    /// <summary>In degrees.</summary>
    public float FOV
    {
        get => View.FieldOfView;
        set => View.FieldOfView = value;
    }

    private Camera View => cameraObject ??= Get<Camera>() ?? throw new InvalidOperationException($"\"{Name}\" has no camera.");

    /// <summary>Takes over a scene's preset and looks at its focused activity.</summary>
    public void Initialize(CameraSettings preset)
    {
        settings = preset;
        if (smoothMovementTween is not null)
        {
            StopMoving();
            ProcessingFocus = false;
        }
        View.CullingMask = preset.cullingMask;
        (View.NearPlane, View.FarPlane) = (preset.nearClipPlane, preset.farClipPlane);
        (FOV, Rotation) = (preset.fov, preset.rotation);
        Object.WorldPosition = Object.WorldPosition with { Z = preset.position.Z };
        FitBounds(preset);
        Position = preset.position with { X = GetPositionFromActivity() };
    }

    public void SetDraggableDirection(DragDirection direction) => draggableDirection = direction;

    /// <summary>Where the activity stands that the scene is about, else where the preset does.</summary>
    public float GetPositionFromActivity() =>
        NSceneManager.CurrentScene?.FocusedActivity.OrNone()?.Object.WorldPosition.X ?? settings?.position.X ?? Position.X;

    protected override void OnCreate()
    {
        draggableDirection = eventsHandlerImage is null ? DragDirection.None : DragDirection.All;
        if (eventsHandlerImage is not null) eventsHandlerImage.GetOrAdd<CameraSurface>().Camera = this;
        Zevra.CameraDrag = this;
    }

    protected override void OnResize()
    {
        if (settings is null) return;
        // A focus may have changed the view; the bounds are those of the scene as it is seen otherwise.
        var (fov, rotation) = (FOV, Rotation);
        (FOV, Rotation) = (settings.fov, settings.rotation);
        FitBounds(settings);
        (FOV, Rotation) = (fov, rotation);
        Position = Position;
    }

    protected override void OnDestroy() => smoothMovementTween?.Stop(Tween.StopAction.DoNothing);

    private void FitBounds(CameraSettings preset)
    {
        movementBounds = preset.GetBoundsForCamera(View);
        preset.ComputeBounds(View, out _, out var seen);
        orthographicSize = seen.extents.Y;
    }
}
