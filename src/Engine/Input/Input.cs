using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// The state of pointer, fingers and keys in this frame. Positions are pixels from the lower left corner.
/// The mouse is the first finger of the pointer but no <see cref="Touch"/>.
/// </summary>
/// <remarks>A press and a release that come within one frame show in two frames, so that nobody misses either.</remarks>
public static class Input
{
    public static Vector2 PointerPosition => InputFeed.Primary.Position;

    /// <summary>Already false in the frame of the release.</summary>
    public static bool PointerHeld => InputFeed.Primary.Held;

    public static bool PointerPressed => !InputClaim.IsMade && InputFeed.Primary.Pressed;

    /// <summary>How many clicks came in quick succession at the pointer's place, the present or last one included.</summary>
    public static int PointerClicks => InputFeed.Primary.Clicks;

    public static bool PointerReleased => InputFeed.Primary.Released;

    /// <summary>Notches of the wheel in this frame, upwards positive.</summary>
    public static float Wheel => InputClaim.IsMade ? 0 : InputFeed.Wheel.Y;

    public static IReadOnlyList<Touch> Touches => InputFeed.Touches;

    /// <summary>The mouse as if it were a finger, from its press to its release; for tools, since no claim hides it.</summary>
    public static Touch? Mouse => InputFeed.MouseState is { Held: true } or { Released: true } ? InputFeed.MouseState.ToTouch() : null;

    /// <summary>Escape, unless the control that has the keyboard used it.</summary>
    public static bool BackPressed => IsPressed(Key.Escape);

    /// <summary>Keys that go into a text field do not count here.</summary>
    public static bool IsHeld(Key key) => !InputClaim.IsMade && InputFeed.Held[(int)key];

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool IsPressed(Key key) => !InputClaim.IsMade && InputFeed.Pressed[(int)key];
}
