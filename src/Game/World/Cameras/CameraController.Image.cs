using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A picture over the whole window can drag the camera too. It hands presses on to what lies behind it.
public partial class CameraController : ISurfaceCamera
{
    private readonly PressBehind behind = new();
    private Vector3 positionBeforeBeginDrag;
    private bool dragging;

    /// <summary>Null where drags of the world's empty ground are enough.</summary>
    public SceneObject? eventsHandlerImage;
    public DragDirection draggableDirection = DragDirection.All;
    public DragAxis draggableAxis = DragAxis.All;

    /// <summary>What took the last press behind the picture.</summary>
    public SceneObject? gameObjectBehindDuringDown => behind.Target;
    public PointerHit raycastResultOfGameObjectBehindDuringDown => behind.Hit;

    /// <summary>Raised when a drag of the picture begins and with each of its steps.</summary>
    public Action? BeingDragged;

    public Vector3 PositionBeforeBeginDrag => positionBeforeBeginDrag;
    public Vector3 MoveDistanceSinceBeginDrag => Vector3.Abs(positionBeforeBeginDrag - Position);

    public void SetDraggableDirection(DragDirection direction) => draggableDirection = direction;

    public void OnPointerDown(PointerEvent e) => behind.Down(e);

    public void OnPointerUp(PointerEvent e) => behind.Up(e);

    public void OnPointerClick(PointerEvent e) => behind.Click(e);

    public void OnBeginDrag(PointerEvent e)
    {
        if (behind.Target is not null || draggableDirection == DragDirection.None || !ZTTutorialController.Finished) return;
        positionBeforeBeginDrag = Position;
        placeBefore = null;
        dragging = true;
        BeingDragged?.Invoke();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!dragging || Input.Touches.Count > 1) return;
        var step = draggableAxis switch
        {
            DragAxis.Horizontal => e.Delta with { Y = 0 },
            DragAxis.Vertical => e.Delta with { X = 0 },
            _ => e.Delta,
        };
        if (!Allows(step)) return;
        Position -= new Vector3(step * UnitsPerPixel, 0);
        targetPosition = Position;
        BeingDragged?.Invoke();
    }

    public void OnEndDrag(PointerEvent e) => dragging = false;

    private bool Allows(Vector2 delta) => draggableDirection switch
    {
        DragDirection.Left => delta.X >= 0,
        DragDirection.Right => delta.X <= 0,
        DragDirection.Up => delta.Y >= 0,
        DragDirection.Down => delta.Y <= 0,
        DragDirection.All => true,
        _ => false,
    };

    private void InstallEventsHandler()
    {
        if (eventsHandlerImage is not null) eventsHandlerImage.GetOrAdd<CameraSurface>().Camera = this;
    }
}
