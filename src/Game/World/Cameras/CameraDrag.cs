using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Cameras.Drag;

/// <summary>The camera of story scenes, which the player drags sideways or up and down.</summary>
public class CameraDrag : Component
{
    public enum DragDirection { Left, Right, Up, Down, All, None }

    [Flags]
    public enum FocusAxis { X = 1, Y = 2, Z = 4, Everything = 7 }

    public DragDirection draggableDirection = DragDirection.All;

    public virtual bool RestrictPositionInsideBounds { get; set; } = true;
    public bool Focusing { get; set; }
    public bool ResettingFocus { get; set; }
    public bool ProcessingFocus { get; set; }

    public Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = value;
    }

    public CameraSettings? Settings { get; private set; }

    /// <summary>Takes over a scene's preset.</summary>
    public void Initialize(CameraSettings settings) => Settings = settings;

    public void SetDraggableDirection(DragDirection direction) => draggableDirection = direction;
}

/// <summary>How the camera of a story scene looks at one of its activities.</summary>
public class FocusSettings
{
    public bool useTimeFromCameraData = true;
    public float time;
    public bool useTimeCurveModifierFromCameraData = true;
    public float fov;
    public CameraDrag.FocusAxis positionAxis = CameraDrag.FocusAxis.X;
    public Vector2 positionOffset;
    public CameraDrag.FocusAxis positionResetAxis = CameraDrag.FocusAxis.Everything;
    public CameraDrag.FocusAxis rotationAxis;
    public Vector3 rotation;

    public FocusSettings() { }

    public FocusSettings(float fov) => this.fov = fov;
}
