using System.Numerics;
using Encore.Engine;
using Encore.Game.ZiraReduvazo;

namespace Encore.Game;

// A picture over the whole window can drag the camera too. It hands presses on to what lies behind it.
public partial class CameraController
{
    private Vector3 positionBeforeBeginDrag;
    private SceneObject? elementBehind;
    private bool dragging;

    /// <summary>Null where drags of the world's empty ground are enough.</summary>
    public SceneObject? eventsHandlerImage;
    public DragDirection draggableDirection = DragDirection.All;
    public DragAxis draggableAxis = DragAxis.All;

    /// <summary>What took the last press behind the picture.</summary>
    public SceneObject? gameObjectBehindDuringDown;

    /// <summary>Raised when a drag of the picture begins and with each of its steps.</summary>
    public Action? BeingDragged;

    public Vector3 PositionBeforeBeginDrag => positionBeforeBeginDrag;
    public Vector3 MoveDistanceSinceBeginDrag => Vector3.Abs(positionBeforeBeginDrag - Position);

    public void SetDraggableDirection(DragDirection direction) => draggableDirection = direction;

    public void OnPointerDown(PointerEvent e)
    {
        var under = new List<PointerHit>();
        PointerEvents.Current?.FindUnder(e.Position, under);
        elementBehind = under.Count > 1 ? under[1].Object : null;
        gameObjectBehindDuringDown = e.SendTo<IPointerDown>(elementBehind, static (handler, e) => handler.OnPointerDown(e))
            ?? (elementBehind?.GetInParents<IPointerClick>() as Component)?.Object;
    }

    public void OnPointerUp(PointerEvent e) =>
        e.SendTo<IPointerUp>(gameObjectBehindDuringDown.OrNone(), static (handler, e) => handler.OnPointerUp(e));

    public void OnPointerClick(PointerEvent e) =>
        e.SendTo<IPointerClick>(gameObjectBehindDuringDown.OrNone(), static (handler, e) => handler.OnPointerClick(e));

    public void OnBeginDrag(PointerEvent e)
    {
        if (gameObjectBehindDuringDown.IsAlive() || draggableDirection == DragDirection.None || !ZTTutorialController.Finished) return;
        positionBeforeBeginDrag = Position;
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
        if (eventsHandlerImage is not null) eventsHandlerImage.GetOrAdd<CameraEventsHandler>().Camera = this;
    }

    private sealed class CameraEventsHandler : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
    {
        public CameraController? Camera { get; set; }

        public void OnPointerDown(PointerEvent e) => Camera?.OnPointerDown(e);
        public void OnPointerUp(PointerEvent e) => Camera?.OnPointerUp(e);
        public void OnPointerClick(PointerEvent e) => Camera?.OnPointerClick(e);
        public void OnDragBegin(PointerEvent e) => Camera?.OnBeginDrag(e);
        public void OnDrag(PointerEvent e) => Camera?.OnDrag(e);
        public void OnDragEnd(PointerEvent e) => Camera?.OnEndDrag(e);
    }
}
