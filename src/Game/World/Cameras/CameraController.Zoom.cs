using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Zooms are half the window's short side in units: a tall window shows as much of a room as a wide one, also beside a drawer.
public partial class CameraController
{
    /// <summary>A notch of the wheel does as much as two fingers that move apart by this many pixels.</summary>
    private const float PixelsPerNotch = 160;

    private const float PinchShare = 0.25f;
    private const float WheelSeconds = 0.08f;
    private const float SmallestView = 0.1f;

    /// <summary>Keeps the view a hair smaller than bounds that are as large as it.</summary>
    private const float BoundsMargin = 0.001f;

    private float zoom, originalZoom, wheelLeft;

    /// <summary>Follows <see cref="CoveredLeft"/>.</summary>
    private float yieldedLeft;

    public float minZoom, maxZoom;

    /// <summary>The zoom with which an academy opens; without one, the largest.</summary>
    public float? openingZoom;

    /// <summary>Zoom for one pixel by which two fingers move apart.</summary>
    public float zoomAmout = 0.01f;

    /// <summary>The zoom that shows, which may be less than chosen where the bounds are narrow.</summary>
    private float Size => View.OrthographicSize * Narrowness;

    private float Narrowness => Math.Min(1, View.Aspect * (1 - yieldedLeft));

    public void Zoom(float Increment)
    {
        if (!IsInteractable)
        {
            Log.Info("No es interactuable");
            return;
        }
        SetZoom(Size - Increment);
        Log.Info("Target size " + zoom.ToString(SaveCulture.Instance));
        Log.Info("New size " + Size.ToString(SaveCulture.Instance));
    }

    /// <summary>Zooms by two points that move apart or together; what shows between them stays there.</summary>
    public void OnPinch(Vector2 center, float oldDistance, float newDistance, Vector2 touchDelta)
    {
        var point = View.ScreenToWorld(center);
        SetZoom(Math.Max(SmallestView, Size * oldDistance / newDistance));
        ShowAt(center, point);
    }

    private void ReadPinch()
    {
        if (!IsInteractable || Input.Touches is not { Count: 2 } touches) return;
        var (distance, before) = Touch.Spread(touches[0], touches[1]);
        if (Math.Abs(distance - before) > 1) Zoom((distance - before) * zoomAmout * PinchShare);
    }

    /// <summary>Spreads each notch over some frames, around the pointer.</summary>
    private void ReadWheel()
    {
        if (Input.Wheel != 0 && IsInteractable && (input is null || input.IsOverWorld()))
            wheelLeft += Input.Wheel * PixelsPerNotch * zoomAmout * PinchShare * Math.Max(1, Size / (openingZoom ?? Size));
        if (wheelLeft == 0) return;
        var step = Math.Abs(wheelLeft) < 0.01f ? wheelLeft : wheelLeft * Math.Clamp(Time.RealDelta / WheelSeconds, 0, 1);
        wheelLeft -= step;
        var point = View.ScreenToWorld(Input.PointerPosition);
        if (!IsInteractable) return;
        SetZoom(Size - step);
        ShowAt(Input.PointerPosition, point);
    }

    private void ShowAt(Vector2 pixel, Vector3 point)
    {
        Position += point - View.ScreenToWorld(pixel);
        placeBefore = null;
        if (!isDragActive) targetPosition = Position;
    }

    /// <summary>Widens the view little by little while a drawer opens in a tall window.</summary>
    private void YieldToDrawer()
    {
        if (yieldedLeft == coveredLeft) return;
        var before = HalfView.X;
        yieldedLeft += (coveredLeft - yieldedLeft) * Math.Clamp(Time.RealDelta / EaseSeconds, 0, 1);
        if (Math.Abs(coveredLeft - yieldedLeft) < 0.001f) yieldedLeft = coveredLeft;
        FitView();
        targetPosition.X -= coveredLeft * (HalfView.X - before);
    }

    private void SetZoom(float size)
    {
        zoom = Math.Clamp(size, minZoom, maxZoom);
        FitView();
    }

    /// <summary>Shows as much as was chosen, but never more than the bounds and their outskirts hold.</summary>
    private void FitView()
    {
        var size = zoom / Narrowness;
        if (IsBound)
        {
            if (!isEditingBounds) Bounds = currentBounds;
            var widest = BoundsProvider!.Outskirts ?? Bounds;
            size = Math.Min(size, Math.Min(widest.Height / 2, widest.Width / (2 * View.Aspect)) - BoundsMargin);
        }
        View.OrthographicSize = size;
    }
}
