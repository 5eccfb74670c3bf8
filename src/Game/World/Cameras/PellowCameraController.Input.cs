/*
 * Turns the mouse or the fingers into presses, swipes and pinches, which go to the listeners and
 * then to the camera. OnUpdate picks one reader per frame; both end in Begin, Move and End for a
 * single pointer and in Pinch for zooming, so they share one set of rules. Begin has to come
 * first, as it sets the place and time by which End tells a tap.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Pellowmere;

// What mouse or fingers do, told as touches, taps, swipes and pinches. Positions are pixels.
public partial class PellowCameraController
{
    private double touch0StartTime;
    private Vector2 touch0StartPosition, touch0LastPosition;
    private bool canUseMouse;

    public Action<Vector2>? onStartTouch, onEndTouch, onTap;

    /// <summary>Gets the movement of this frame.</summary>
    public Action<Vector2>? onSwipe;

    /// <summary>Gets the distance of the fingers before and now.</summary>
    public Action<float, float>? onPinch;

    public float maxDistanceForTap = 40;

    /// <summary>In seconds.</summary>
    public float maxDurationForTap = 0.4f;
    public bool ignoreUI;

    /// <summary>Takes the mouse where there can be one, else the fingers.</summary>
    public bool useMouse = true;

    /// <summary>How much nearer a notch of the wheel brings.</summary>
    public float mouseScrollSpeed = 2;

    public bool isTouching { get; set; }
    public Vector2 touchPosition => touch0LastPosition;

    protected override void OnUpdate()
    {
        if (useMouse && canUseMouse) ReadMouse();
        else ReadTouches();
    }

    private void ReadMouse()
    {
        var position = Input.PointerPosition;
        // The frame of the press only begins; this sets touch0LastPosition, so the first movement
        // is not a jump from the previous press.
        if (Input.PointerPressed) Begin(position);
        else if (Input.PointerHeld) Move(position, position - touch0LastPosition);
        if (Input.PointerReleased) End(position);
        // With a mouseScrollSpeed of 2, a notch forward gives the ratio 1 / 2 and halves the size
        // of the view; a notch back doubles it.
        if (Input.Wheel != 0) Pinch(position, 1, Input.Wheel > 0 ? mouseScrollSpeed : 1 / mouseScrollSpeed);
    }

    private void ReadTouches()
    {
        switch (Input.Touches)
        {
            case { Count: 1 } one:
                ReadTouch(one[0]);
                break;
            case { Count: 2 } two:
                // A lifting finger would distort the distance, so that frame is skipped;
                // isTouching stays on, and the remaining finger can go on swiping.
                if (IsEnding(two[0]) || IsEnding(two[1])) break;
                isTouching = true;
                var (now, before) = Touch.Spread(two[0], two[1]);
                if (before != now) Pinch((two[0].Position + two[1].Position) / 2, before, now);
                break;
            default:
                // End has already cleared isTouching after a normal lift, so this reports presses
                // that stopped otherwise, such as a cancelled touch or a pinch.
                if (isTouching) onEndTouch?.Invoke(touch0LastPosition);
                isTouching = false;
                cameraControlEnabled = true;
                break;
        }
    }

    private void ReadTouch(in Touch touch)
    {
        // The movement comes from the touch itself, because a pinch leaves touch0LastPosition
        // where it was.
        if (touch.Phase == TouchPhase.Began) Begin(touch.Position);
        else if (touch.Phase == TouchPhase.Moved) Move(touch.Position, touch.Delta);
        else if (touch.Phase == TouchPhase.Ended) End(touch.Position);
    }

    private static bool IsEnding(in Touch touch) => touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    private void Begin(Vector2 position)
    {
        touch0StartPosition = touch0LastPosition = position;
        touch0StartTime = Time.RealNow;
        isTouching = true;
        onStartTouch?.Invoke(position);
    }

    private void Move(Vector2 position, Vector2 movement)
    {
        touch0LastPosition = position;
        if (isTouching && movement != Vector2.Zero) Swipe(movement);
    }

    private void End(Vector2 position)
    {
        // By default 0.3 seconds and 30 pixels make a tap, 0.5 seconds do not. Only start and end
        // are compared, not the way between.
        var isTap = isTouching && Time.RealNow - touch0StartTime <= maxDurationForTap && Vector2.Distance(position, touch0StartPosition) <= maxDistanceForTap;
        if (isTap) onTap?.Invoke(position);
        onEndTouch?.Invoke(position);
        isTouching = false;
        // Comes after the listeners, so a CancelCamera called from one of them does not outlast
        // the press.
        cameraControlEnabled = true;
    }

    private void Swipe(Vector2 movement)
    {
        if (!allowSwipe) return;
        onSwipe?.Invoke(movement);
        if (controlCamera && cameraControlEnabled) MoveBy(movement);
    }

    private void Pinch(Vector2 center, float oldDistance, float newDistance)
    {
        if (!allowZoom || newDistance <= 0) return;
        onPinch?.Invoke(oldDistance, newDistance);
        // A focused camera still zooms when controlCamera is off. Fingers going from 100 to 200
        // pixels apart give 0.5, a nearer view.
        if ((controlCamera && cameraControlEnabled) || focusedCamera) Zoom(center, oldDistance / newDistance);
    }
}
