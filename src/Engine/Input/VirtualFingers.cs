using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Fingers that the game moves itself, to play input back. What they do shows from the next frame on, as that of real fingers
/// does, and goes on when the window loses the keyboard. Positions are pixels from the lower left corner.
/// </summary>
public static class VirtualFingers
{
    /// <summary>Far from the numbers that systems give to real fingers.</summary>
    private const long FirstId = long.MinValue;

    /// <summary>Whether a frame has shown all that the fingers were told to do.</summary>
    public static bool HaveArrived => !InputFeed.HoldsVirtual;

    public static void Press(byte finger, Vector2 position) => InputFeed.PressTouch(FirstId + finger, position);

    public static void Move(byte finger, Vector2 position) => InputFeed.MoveTouch(FirstId + finger, position);

    public static void Release(byte finger, Vector2 position) => InputFeed.ReleaseTouch(FirstId + finger, position);

    /// <summary>Lifts the finger without a click or a drop.</summary>
    public static void Cancel(byte finger, Vector2 position) => InputFeed.CancelTouch(FirstId + finger, position);

    internal static bool Owns(long id) => id <= FirstId + byte.MaxValue;
}
