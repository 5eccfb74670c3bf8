using System.Numerics;

namespace Encore.Engine;

/// <summary>The mouse or one finger, as it is in this frame.</summary>
internal sealed class PointerState(int finger)
{
    public const int Mouse = -1;

    public readonly int Finger = finger;

    /// <summary>The number by which the system knows the finger.</summary>
    public long SystemId;

    public Vector2 Position, Delta, PressPosition;
    public bool Held, Pressed, Released, Cancelled;

    public bool IsMouse => Finger == Mouse;

    public bool IsVirtual => VirtualFingers.Owns(SystemId);

    public void BeginFrame()
    {
        Delta = Vector2.Zero;
        Pressed = Released = Cancelled = false;
    }

    public void MoveTo(Vector2 position)
    {
        Delta += position - Position;
        Position = position;
    }

    public void Press()
    {
        Held = Pressed = true;
        PressPosition = Position;
    }

    public void Release(bool cancelled = false)
    {
        Held = false;
        Released = true;
        Cancelled = cancelled;
    }

    public Touch ToTouch() => new(Finger, Position, Delta,
        Pressed ? TouchPhase.Began
        : Cancelled ? TouchPhase.Cancelled
        : Released ? TouchPhase.Ended
        : Delta != Vector2.Zero ? TouchPhase.Moved
        : TouchPhase.Stationary, IsVirtual);
}
