using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Tells taps, swipes and pinches apart. Only a gesture that was seen from its beginning is written.
public sealed partial class WriteReplayInputs
{
    /// <summary>The pixels that a finger must travel for a swipe, and each of two for a pinch.</summary>
    private const float SwipeWay = 50, PinchWay = 20;

    private readonly List<Touch> fingers = [];
    private Vector2? startTouchPosition, touchZeroStartPos, touchOneStartPos;

    private void WatchFingers()
    {
        fingers.Clear();
        for (var i = 0; i < Input.Touches.Count; i++)
            if (!Input.Touches[i].IsVirtual) fingers.Add(Input.Touches[i]);
        if (fingers.Count == 0 && Input.Mouse is { } mouse) fingers.Add(mouse);

        if (fingers.Count > 0) WriteResolution();
        if (fingers is [var only]) WatchOne(only);
        else startTouchPosition = null;
        if (fingers is [var zero, var one]) WatchTwo(zero, one);
        else touchZeroStartPos = touchOneStartPos = null;
    }

    private void ForgetGesture() => startTouchPosition = touchZeroStartPos = touchOneStartPos = null;

    private void WatchOne(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began) startTouchPosition = touch.Position;
        if (touch.Phase != TouchPhase.Ended || startTouchPosition is not { } start) return;
        var end = touch.Position;
        if (Vector2.Distance(start, end) > SwipeWay)
        {
            WriteGesture($"Swipe {start.X} {start.Y} {end.X} {end.Y}");
            return;
        }
        FollowField(isTapped: true);
        WriteGesture($"Tap {end.X} {end.Y}");
    }

    private void WatchTwo(Touch zero, Touch one)
    {
        if (zero.Phase == TouchPhase.Began || one.Phase == TouchPhase.Began) (touchZeroStartPos, touchOneStartPos) = (zero.Position, one.Position);
        if ((zero.Phase != TouchPhase.Ended && one.Phase != TouchPhase.Ended) || (touchZeroStartPos, touchOneStartPos) is not ({ } s0, { } s1)) return;
        var (e0, e1) = (zero.Position, one.Position);
        if (Vector2.Distance(s0, e0) > PinchWay && Vector2.Distance(s1, e1) > PinchWay)
            WriteGesture($"Pinch {s0.X} {s0.Y} {e0.X} {e0.Y} {s1.X} {s1.Y} {e1.X} {e1.Y}");
    }
}
