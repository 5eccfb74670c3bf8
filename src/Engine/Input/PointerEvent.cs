using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// What one pointer does. The same instance serves the mouse or finger all the time: read it inside the handler, do not
/// keep what it says for later. Positions are pixels from the lower left corner.
/// </summary>
public sealed class PointerEvent
{
    internal PointerEvent(PointerState state) => State = state;

    internal PointerState State { get; }

    /// <summary>The number of the finger, or -1 for the mouse.</summary>
    public int Finger => State.Finger;

    public Vector2 Position => State.Position;

    /// <summary>Movement since the last frame.</summary>
    public Vector2 Delta => State.Delta;

    /// <summary>Where the current press began.</summary>
    public Vector2 PressPosition => State.PressPosition;

    /// <summary>The front object under the pointer.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>
    /// The object that gets the drag. Set it to hand the running drag over: the new object gets the next moves and the end,
    /// but no begin; the old one hears no more of it.
    /// </summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>True from the begin of a drag until after its end.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>Set it in <see cref="IPointerDown"/> to begin the drag with the first movement, however small: for sliders.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>1 for a click, 2 for the second one of a double click and so on.</summary>
    public int Clicks => State.Clicks;

    /// <summary>Notches of the wheel, x to the right and y upwards.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>The pointer in the plane of the object: interface units on a canvas, else world units.</summary>
    public Vector2 PositionIn(SceneObject o) => ScreenPoints.ToLocal(o, Position);

    /// <summary>The point of the world that the main camera shows under the pointer.</summary>
    public Vector3 WorldPosition => Camera.Main?.ScreenToWorld(Position) ?? default;

    /// <summary>
    /// Hands the event on to <paramref name="target"/> or its nearest ancestor that handles it, and answers that object:
    /// <c>e.SendTo&lt;IDrag&gt;(list, static (handler, e) => handler.OnDrag(e))</c>.
    /// </summary>
    public SceneObject? SendTo<T>(SceneObject? target, Action<T, PointerEvent> call) where T : class
    {
        var handler = PointerDispatch.FindHandler<T>(target);
        if (handler is not null) PointerDispatch.Call(handler, this, call);
        return handler;
    }
}
