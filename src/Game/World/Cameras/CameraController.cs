using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy's camera: eases to where it is sent, pans with the finger, zooms, and looks beyond the grounds only where a menu needs the room.</summary>
public partial class CameraController : Component
{
    public enum DragDirection { Left, Right, Up, Down, All, None }

    public enum DragAxis { Horizontal, Vertical, All }

    private const float EaseSeconds = 0.1f;

    /// <summary>From a room's near tip to the point that is in the middle when the whole room shows.</summary>
    public static readonly Vector3 OverRoom = new(0, 4, 0);

    private WorldInputManager? input;
    private Camera? camera;
    private CameraBoundsProvider? boundsProvider;
    private Vector3 startDragCameraPosition, currentDragScreenPosition, startDragScreenPosition;
    private bool isDragActive, hasStarted;
    private float coveredLeft;

    public bool restrictPositionInsideBounds = true;

    /// <summary>Keeps <see cref="Bounds"/> as they are; else they follow the provider.</summary>
    public bool isEditingBounds;
    public AnimationCurve curveFocus = AnimationCurve.Between(0, 1);
    public List<CameraZoomSetting> availableZooms = [];

    /// <summary>While set, the camera stands still.</summary>
    public bool Locked;

    /// <summary>Where the camera eases to.</summary>
    public Vector3 targetPosition;

    public List<CameraZoomSetting> AvailableZooms => availableZooms;
    public bool IsInteractable { get; private set; } = true;
    public bool IsFocusing { get; private set; }
    public Rect Bounds { get; set; }

    /// <summary>What the camera saw of the world when the academy opened.</summary>
    public Rect CameraBounds { get; private set; }

    public CameraBoundsProvider? BoundsProvider
    {
        get => Scenes.Find(ref boundsProvider);
        set => boundsProvider = value;
    }

    public Rect currentBounds => BoundsProvider?.Bounds ?? default;

    /// <summary>Where the camera itself may be, at its present zoom.</summary>
    public Rect MovementBounds => new(currentBounds.Min + HalfView, currentBounds.Size - 2 * HalfView);

    /// <summary>The share of the window's width that a drawer covers. What was in the middle moves to that of the rest.</summary>
    public float CoveredLeft
    {
        get => coveredLeft;
        set
        {
            targetPosition.X -= (value - coveredLeft) * HalfView.X;
            coveredLeft = value;
        }
    }

    /// <summary>What the player sees of the world beside such a drawer.</summary>
    public Rect FreeView
    {
        get
        {
            var seen = View.VisibleArea;
            var hidden = coveredLeft * seen.Width;
            return new Rect(seen.Left + hidden, seen.Bottom, seen.Width - hidden, seen.Height);
        }
    }

    public Vector3 Position
    {
        get => Object.WorldPosition;
        set => Object.WorldPosition = value;
    }

    private Camera View => camera ??= Get<Camera>() ?? throw new InvalidOperationException($"\"{Name}\" has no camera.");

    private Vector2 HalfView => new Vector2(View.Aspect, 1) * View.OrthographicSize;

    private bool IsBound => restrictPositionInsideBounds && !View.IsPerspective && BoundsProvider is not null;

    private float UnitsPerPixel => View.OrthographicSize * 2 / View.PixelHeight;

    /// <summary>Takes the named zoom as the largest size. It is called again after every change of academy.</summary>
    public void Initialize(string zoomSettingName)
    {
        draggableDirection = eventsHandlerImage is null ? DragDirection.None : DragDirection.All;
        InstallEventsHandler();
        var preset = availableZooms.Find(zoom => zoom.name == zoomSettingName);
        if (preset is not null) originalZoom = preset.zoomSize;
        else if (originalZoom == 0) originalZoom = Size;
        maxZoom = originalZoom;
        zoom = openingZoom ?? maxZoom;
        FitView();
        CameraBounds = View.VisibleArea;
        currentDragScreenPosition = default;
        targetPosition = Position;
    }

    /// <summary>Lets a point come to the middle of the window, or of what a drawer leaves free of it.</summary>
    public void Center(Vector3 target)
    {
        placeBefore = null;
        targetPosition = new Vector3(target.X - coveredLeft * HalfView.X, target.Y, Position.Z);
    }

    /// <summary>Moves straight to a point, along <see cref="curveFocus"/>.</summary>
    public void Focus(Vector3 target, float duration)
    {
        Log.Info($"FOCUS CAMERA TO {target}");
        StartRoutine(FocusSteps(target with { Z = Position.Z }, duration));
    }

    /// <summary>One frame's step towards a point.</summary>
    public void SmoothMove(Vector3 target, float speed)
    {
        var step = (target with { Z = Position.Z } - Position) * Math.Clamp(Time.Delta * speed, 0, 1);
        Position += step;
        targetPosition += step;
    }

    /// <summary>Moves along with something that is dragged near the edge of the screen.</summary>
    public void FollowTarget(Vector3 wordlspaceTarget)
    {
        if (!IsInteractable) return;
        Log.Info("Smoot move camera");
        var pointer = Input.PointerPosition / Device.ScreenSize;
        pointer.X = (pointer.X - coveredLeft) / (1 - coveredLeft);
        if (pointer is { X: >= 0.1f and <= 0.9f, Y: >= 0.2f and <= 0.8f }) return;
        var fromCenter = (pointer - new Vector2(0.5f)) * new Vector2(1, 1.5f);
        SmoothMove(wordlspaceTarget, fromCenter.Length());
    }

    /// <summary>One frame's pull towards what the player carries, unless the pointer's pixel lies within the limits.</summary>
    public void BringAlong(Vector3 carried, Vector3 pointer, int left, int right, int bottom, int top)
    {
        var (x, y) = ((int)pointer.X, (int)pointer.Y);
        if (x < left || x > right || y < bottom || y > top) targetPosition = Vector3.Lerp(targetPosition, carried with { Z = Position.Z }, Math.Min(Time.Delta, 1));
    }

    public void SetInteractable(bool state)
    {
        IsInteractable = state;
        eventsHandlerImage?.Get<Image>()?.CatchesPointer = state;
    }

    protected override void OnStart()
    {
        hasStarted = true;
        Listen();
    }

    protected override void OnEnable()
    {
        if (hasStarted) Listen();
    }

    protected override void OnDisable()
    {
        isDragActive = false;
        if (input is null) return;
        input.OnStartEmptyDrag -= OnWorldInputManagerStartEmptyDrag;
        input.OnEmptyDrag -= OnWorldInputManagerEmptyDrag;
        input.OnEndEmptyDrag -= OnWorldInputManagerEndEmptyDrag;
        input = null;
    }

    protected override void OnLateUpdate()
    {
        if (Locked) return;
        YieldToDrawer();
        if (isDragActive)
        {
            var moved = (currentDragScreenPosition - startDragScreenPosition) * UnitsPerPixel;
            targetPosition = startDragCameraPosition - moved;
        }
        Position += (targetPosition - Position) * Math.Clamp(Time.RealDelta / EaseSeconds, 0, 1);
        ReadPinch();
        ReadWheel();
        FitView();
        YieldToMenu();
        if (IsBound) StayInside();
    }

    public void OnWorldInputManagerStartEmptyDrag(Vector2 screenPosition)
    {
        startDragScreenPosition = currentDragScreenPosition = new Vector3(screenPosition, 0);
        startDragCameraPosition = Position;
        placeBefore = null;
        isDragActive = true;
    }

    public void OnWorldInputManagerEmptyDrag(Vector2 screenPosition) => currentDragScreenPosition = new Vector3(screenPosition, 0);

    public void OnWorldInputManagerEndEmptyDrag() => isDragActive = false;

    private void Listen()
    {
        if (input is not null || (input = Scenes.Find<WorldInputManager>()) is null) return;
        input.OnStartEmptyDrag += OnWorldInputManagerStartEmptyDrag;
        input.OnEmptyDrag += OnWorldInputManagerEmptyDrag;
        input.OnEndEmptyDrag += OnWorldInputManagerEndEmptyDrag;
    }

    private void StayInside()
    {
        var position = Position;
        var hidden = new Vector2(2 * coveredLeft * HalfView.X, 0);
        // A view that is larger than the bounds keeps them in its middle.
        var leeway = Vector2.Max(Bounds.Size / 2 - HalfView, Vector2.Zero) + new Vector2(beyond, 0);
        var inside = Vector2.Clamp(position.AsVector2(), Bounds.Center - leeway - hidden, Bounds.Center + leeway);
        Position = new Vector3(inside, position.Z);
    }

    private IEnumerator<Wait> FocusSteps(Vector3 target, float duration)
    {
        IsFocusing = true;
        var start = Position;
        for (var elapsed = 0f; elapsed <= duration && duration > 0; elapsed += Time.Delta)
        {
            Position = targetPosition = Vector3.Lerp(start, target, Math.Clamp(curveFocus.At(elapsed / duration), 0, 1));
            yield return Wait.NextFrame;
        }
        Position = targetPosition = target;
        IsFocusing = false;
    }
}
