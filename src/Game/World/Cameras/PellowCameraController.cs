using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Pellowmere;

/// <summary>A free camera for wide scenes: swiped, pinched or turned with the wheel, kept inside a rectangle, and sent to a target.</summary>
public partial class PellowCameraController : Component
{
    private const float SmallestSize = 0.1f, BoundsMargin = 0.001f;

    private float originalCameraZ;
    private Vector3 startPosition, cameraVelocity;

    /// <summary>Whether pinches and swipes are heard at all, in every scene.</summary>
    public static bool allowZoom = true, allowSwipe = true;

    /// <summary>With a popup open, a focused camera keeps its usual limits.</summary>
    public static bool overrideZoomInPopup;

    /// <summary>Swipes and pinches move the camera.</summary>
    public bool controlCamera = true;

    /// <summary>The main camera, unless another one is given.</summary>
    public Camera? cam;
    public bool useBounds;
    public float boundMinX = -150, boundMaxX = 150, boundMinY = -150, boundMaxY = 150;

    /// <summary>Off until the present press ends; see <see cref="CancelCamera"/>.</summary>
    public bool cameraControlEnabled = true;

    /// <summary>The camera is locked on a target.</summary>
    public bool focusedCamera;
    public float minOrthographicSize = 4, maxOrthographicSize = 7;
    public float minFocusedSize, maxFocusedSize, minFocusedSizeInPopup, maxFocusedSizeInPopup;

    /// <summary>How many frames a swipe takes to arrive.</summary>
    public float cameraSmooth = 1;

    /// <summary>The last target of a focus.</summary>
    public Vector3 targetPosition;

    /// <summary>After each zoom of an orthographic camera: how far it is out (0 to 1), the range of sizes and the largest.</summary>
    public static event Action<float, float, float>? OnZoomProgress;

    private Camera View => cam ??= Camera.MainFor(Object) ?? throw new InvalidOperationException($"\"{Name}\" has no camera to move.");

    private static bool IsPopupOpen => Zevra.PopUp?.IsAnyPopupOpen() == true;

    private Vector3 Place
    {
        get => View.Object.WorldPosition;
        set => View.Object.WorldPosition = value;
    }

    /// <summary>Looks at a target.</summary>
    /// <param name="target">Where it is; the camera keeps its depth.</param>
    /// <param name="zoomOut">Shows much around it, else little.</param>
    /// <param name="locksCamera">The player can only zoom until <see cref="ResetFocus"/>.</param>
    /// <param name="useFocusedLimits">How much is "much": the largest focused size, else the largest size of all.</param>
    /// <param name="overrideZoom">Takes no notice of an open popup.</param>
    public void FocusTarget(Vector3 target, bool zoomOut, bool locksCamera, bool useFocusedLimits, bool overrideZoom)
    {
        (controlCamera, focusedCamera) = (!locksCamera, locksCamera);
        var (min, max) = FocusedLimits(overrideZoom);
        View.OrthographicSize = !zoomOut ? min : useFocusedLimits ? max : maxOrthographicSize;
        targetPosition = target with { Z = Place.Z };
        View.Object.MoveInWorldTo(targetPosition, 1);
    }

    public void ResetFocus()
    {
        (controlCamera, focusedCamera) = (true, false);
        View.OrthographicSize = (minOrthographicSize + maxOrthographicSize) / 2;
        View.Object.MoveInWorldTo(Place with { X = startPosition.X }, 0.1f);
    }

    /// <summary>Sets the zoom of a focused camera, 0 being nearest.</summary>
    public void PercentageZoom(float percentage, bool overrideZoom)
    {
        var (min, max) = FocusedLimits(overrideZoom);
        View.OrthographicSize = min + Math.Clamp(percentage, 0, 1) * (max - min);
    }

    /// <summary>Lets the present press move the camera no more.</summary>
    public void CancelCamera() => cameraControlEnabled = false;

    /// <summary>Keeps the whole view inside the bounds; a view larger than they are shrinks.</summary>
    public void CameraInBounds()
    {
        if (!controlCamera || !useBounds || View.IsPerspective) return;
        var size = new Vector2(boundMaxX - boundMinX, boundMaxY - boundMinY);
        View.OrthographicSize = Math.Min(View.OrthographicSize, Math.Min(size.Y / 2, size.X / (2 * View.Aspect)) - BoundsMargin);
        var half = new Vector2(View.Aspect, 1) * View.OrthographicSize;
        Place = new Vector3(
            Math.Clamp(Place.X, boundMinX + half.X, boundMaxX - half.X),
            Math.Clamp(Place.Y, boundMinY + half.Y, boundMaxY - half.Y),
            Place.Z);
    }

    /// <summary>Taps count wherever they are.</summary>
    public bool IsPointerOverUIObject() => false;

    protected override void OnCreate()
    {
        canUseMouse = !OperatingSystem.IsAndroid() && !OperatingSystem.IsIOS();
        startPosition = Place;
        originalCameraZ = Place.Z;
        maxFocusedSize = maxFocusedSizeInPopup = View.OrthographicSize;
        (minFocusedSize, minFocusedSizeInPopup) = CameraAspectRatioAdjust.SmallerThan16_9 ? (3, 5) : (2.5f, 4);
    }

    protected override void OnLateUpdate() => CameraInBounds();

    private (float Min, float Max) FocusedLimits(bool overrideZoom) =>
        IsPopupOpen && !overrideZoom ? (minFocusedSizeInPopup, maxFocusedSizeInPopup) : (minFocusedSize, maxFocusedSize);

    private void MoveBy(Vector2 pixels)
    {
        var way = View.ScreenToWorld(pixels) - View.ScreenToWorld(Vector2.Zero);
        var target = (Place - way) with { Z = originalCameraZ };
        Place = Follow(Place with { Z = originalCameraZ }, target, cameraSmooth * Time.Delta);
    }

    /// <summary>A spring that arrives without swinging over.</summary>
    private Vector3 Follow(Vector3 from, Vector3 to, float smoothTime)
    {
        if (smoothTime <= 0 || Time.Delta <= 0) return to;
        var omega = 2 / smoothTime;
        var x = omega * Time.Delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var pull = (cameraVelocity + omega * change) * Time.Delta;
        cameraVelocity = (cameraVelocity - omega * pull) * decay;
        var result = to + (change + pull) * decay;
        if (Vector3.Dot(to - from, result - to) <= 0) return result;
        cameraVelocity = Vector3.Zero;
        return to;
    }

    private void Zoom(Vector2 center, float ratio)
    {
        if (View.IsPerspective)
        {
            View.FieldOfView = Math.Clamp(View.FieldOfView * ratio, 0.1f, 179.9f);
            return;
        }
        var size = Math.Max(SmallestSize, View.OrthographicSize * ratio);
        if (focusedCamera) ZoomFocused(size);
        else ZoomAround(center, size);
    }

    private void ZoomAround(Vector2 center, float size)
    {
        var point = View.ScreenToWorld(center);
        View.OrthographicSize = Math.Clamp(size, minOrthographicSize, maxOrthographicSize);
        Place += point - View.ScreenToWorld(center);
        RaiseProgress(minOrthographicSize, maxOrthographicSize, 0);
    }

    private void ZoomFocused(float size)
    {
        var (min, max) = FocusedLimits(overrideZoomInPopup);
        if (IsPopupOpen && overrideZoomInPopup)
        {
            // Near, the target stands beside the popup.
            var aside = size > View.OrthographicSize ? 0 : 1.75f;
            View.Object.MoveInWorldTo(targetPosition + new Vector3(aside, 0, 0), 1);
        }
        View.OrthographicSize = Math.Clamp(size, min, Math.Max(min, max));
        RaiseProgress(min, max, 0.001f);
    }

    /// <param name="min">The smallest size.</param>
    /// <param name="max">The largest size.</param>
    /// <param name="margin">Keeps a range of nothing from dividing by zero.</param>
    private void RaiseProgress(float min, float max, float margin)
    {
        var range = max - min + margin;
        OnZoomProgress?.Invoke((View.OrthographicSize - min) / range, range, max);
    }
}
