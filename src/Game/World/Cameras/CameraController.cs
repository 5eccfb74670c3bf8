using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy's camera: eases to where it is sent, pans with the finger, zooms, and never looks beyond the grounds.</summary>
public class CameraController : Component
{
    public enum DragDirection { Left, Right, Up, Down, All, None }

    public enum DragAxis { Horizontal, Vertical, All }

    public float minZoom, maxZoom;
    public List<CameraZoomSetting> availableZooms = [];

    /// <summary>While set, the camera stands still.</summary>
    public bool Locked;

    /// <summary>Where the camera eases to.</summary>
    public Vector3 targetPosition;

    public List<CameraZoomSetting> AvailableZooms => availableZooms;
    public bool IsInteractable { get; private set; } = true;
    public bool IsFocusing { get; private set; }

    public Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = value;
    }

    /// <summary>Takes the named zoom as start and largest size. It is called again after every change of academy.</summary>
    public void Initialize(string zoomSettingName) => throw new NotImplementedException();

    public void Center(Vector3 target) => targetPosition = target with { Z = Position.Z };

    public void Focus(Vector3 target, float duration) => throw new NotImplementedException();

    public void SmoothMove(Vector3 target, float speed) => throw new NotImplementedException();

    /// <summary>Moves along with something that is dragged near the edge of the screen.</summary>
    public void FollowTarget(Vector3 wordlspaceTarget) => throw new NotImplementedException();

    public void SetInteractable(bool state) => IsInteractable = state;

    public void SetDraggableDirection(DragDirection direction) => throw new NotImplementedException();

    public void Zoom(float Increment) => throw new NotImplementedException();
}

/// <summary>A named size of the view: half its height in units.</summary>
public sealed class CameraZoomSetting
{
    public string name = "";
    public float zoomSize;

    public string Name => name;
    public float ZoomSize => zoomSize;
}

/// <summary>The part of the world that the academy's camera may show.</summary>
public class CameraBoundsProvider : Component
{
    public Rect Bounds { get; set; }
}
