using System.Numerics;

namespace Encore.Engine;

/// <summary>The mouse or one finger, as it is in this frame.</summary>
internal sealed class PointerState(int finger)
{
    public const int Mouse = -1;

    private const float DoubleClickSeconds = 0.35f, HastySeconds = 0.5f;

    /// <summary>How far a press may wander, in interface units, before it is a drag.</summary>
    private const float DragThreshold = 10;

    /// <summary>Fingers do not come down in the same place twice.</summary>
    private const float DoubleTapDistance = 40;

    public readonly int Finger = finger;

    /// <summary>The number by which the system knows the finger.</summary>
    public long SystemId;

    public Vector2 Position, Delta, PressPosition;
    public bool Held, Pressed, Released, Cancelled;

    /// <summary>How many presses came in quick succession at this place, the present one included.</summary>
    public int Clicks;

    /// <summary>What the last press met.</summary>
    public SceneObject? Met;

    /// <summary>Since when all presses have met that.</summary>
    public double MetSince;

    /// <summary>The press followed quickly on a click, wherever that was.</summary>
    public bool IsHasty;

    /// <summary>When the last click ended; what was no click begins no double click either.</summary>
    private double releasedAt = double.MinValue;

    public bool IsMouse => Finger == Mouse;

    public bool IsVirtual => VirtualFingers.Owns(SystemId);

    public bool HasWandered => !IsWithin(DragThreshold);

    private bool IsWithin(float units) => Vector2.Distance(Position, PressPosition) < units * Canvas.PixelsPerUnit;

    /// <summary>A finger that taps again is a new one for the system, but it goes on counting where the last one left.</summary>
    public void Follow(PointerState last) =>
        (PressPosition, Clicks, releasedAt, Met, MetSince) = (last.PressPosition, last.Clicks, last.releasedAt, last.Met, last.MetSince);

    /// <summary>As if it had never been used.</summary>
    public void Reset()
    {
        BeginFrame();
        (Held, Clicks, Met, releasedAt, Position) = (false, 0, null, double.MinValue, Vector2.Zero);
    }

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
        var pause = Time.RealNow - releasedAt;
        Clicks = IsWithin(IsMouse ? DragThreshold : DoubleTapDistance) && pause < DoubleClickSeconds ? Clicks + 1 : 1;
        IsHasty = pause < HastySeconds;
        PressPosition = Position;
    }

    public void Release(bool cancelled = false)
    {
        Held = false;
        Released = true;
        Cancelled = cancelled;
        releasedAt = HasWandered || cancelled ? double.MinValue : Time.RealNow;
    }

    public Touch ToTouch() => new(Finger, Position, Delta,
        Pressed ? TouchPhase.Began
        : Cancelled ? TouchPhase.Cancelled
        : Released ? TouchPhase.Ended
        : Delta != Vector2.Zero ? TouchPhase.Moved
        : TouchPhase.Stationary, IsVirtual);
}
