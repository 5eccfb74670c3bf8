using System.Numerics;

namespace Encore.Engine;

public enum Key
{
    Unknown, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Shift, Control, Alt,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9, Minus, Plus,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}

public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase);

/// <summary>
/// The state of pointer, fingers and keys in this frame. Positions are pixels from the lower left corner.
/// The mouse is the first finger of the pointer but no <see cref="Touch"/>.
/// </summary>
public static class Input
{
    public static Vector2 PointerPosition => throw new NotImplementedException();

    /// <summary>Already false in the frame of the release.</summary>
    public static bool PointerHeld => throw new NotImplementedException();

    public static bool PointerPressed => throw new NotImplementedException();

    public static bool PointerReleased => throw new NotImplementedException();

    /// <summary>Notches of the wheel in this frame, upwards positive.</summary>
    public static float Wheel => throw new NotImplementedException();

    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();

    public static bool IsHeld(Key key) => throw new NotImplementedException();

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool IsPressed(Key key) => throw new NotImplementedException();
}
