/*
 * Turns pointer drags into camera movement and keeps a smoothed velocity that carries the camera
 * on after release. OnBeginDrag opens a drag, OnDrag shifts Position by each permitted step, and
 * OnLateUpdate measures the speed until OnEndDrag leaves the rest to Glide. Drag and glide both
 * write through Position, whose setter may clamp them, and both pause while a smooth focus move
 * holds moving true.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.Cameras.Drag;

// The world under the finger follows it, and glides on when it is let go.
public partial class CameraDrag : ISurfaceCamera
{
    /// <summary>Below so many world units a second the camera stands.</summary>
    private const float SlowestGlide = 1;

    private readonly PressBehind behind = new();
    private bool dragging;
    private Vector2 velocity;
    private Vector3 previousPosition;

    /// <summary>A drag that is let go moves on.</summary>
    public bool inertia = true;

    /// <summary>The smaller, the sooner the camera stands.</summary>
    public float decelerationRate = 0.135f;

    /// <summary>Raised when a drag begins and after each of its steps.</summary>
    public Action? onDrag;

    /// <summary>What took the last press behind the picture.</summary>
    public SceneObject? gameObjectBehindDuringDown => behind.Target;
    public PointerHit raycastResultOfGameObjectBehindDuringDown => behind.Hit;

    public bool Dragging
    {
        get => dragging && draggableDirection != DragDirection.None;
        set => dragging = value;
    }

    public Vector3 PositionBeforeBeginDrag { get; set; }
    public Vector3 MoveDistanceSinceBeginDrag => Vector3.Abs(PositionBeforeBeginDrag - Position);

    private bool CanDrag => !moving && draggableDirection != DragDirection.None;

    public void OnPointerDown(PointerEvent e) => behind.Down(e);

    public void OnPointerUp(PointerEvent e) => behind.Up(e);

    public void OnPointerClick(PointerEvent e) => behind.Click(e);

    public void OnBeginDrag(PointerEvent e)
    {
        if (!CanDrag) return;
        behind.Forget();
        PositionBeforeBeginDrag = Position;
        dragging = true;
        onDrag?.Invoke();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!CanDrag || !dragging) return;
        var step = settings?.draggableAxis switch
        {
            CameraSettings.DragAxis.Horizontal => e.Delta with { Y = 0 },
            CameraSettings.DragAxis.Vertical => e.Delta with { X = 0 },
            _ => e.Delta,
        };
        if (!Allows(step)) return;
        // Pixels become world units, and the minus sends the camera against the finger. With
        // aspect 2, half height 5 and a screen 2000 wide, 100 pixels right move it 1 unit left.
        Position -= new Vector3(step * (View.Aspect * orthographicSize * 2 / Device.ScreenWidth), 0);
        onDrag?.Invoke();
    }

    public void OnEndDrag(PointerEvent e) => dragging = false;

    protected override void OnLateUpdate()
    {
        // The speed below divides by the frame time, so a frame of no length must not get there.
        if (moving || Time.RealDelta <= 0) return;
        if (!dragging && velocity != Vector2.Zero) Glide();
        if (dragging && inertia)
        {
            var moved = (Position - previousPosition) / Time.RealDelta;
            // Blending evens out jerky fingers: a frame of 0.02 s counts for a fifth, one of 0.1 s
            // or longer replaces the old velocity.
            velocity = Vector2.Lerp(velocity, moved.AsVector2(), Math.Clamp(Time.RealDelta * 10, 0, 1));
        }
        previousPosition = Position;
    }

    private void Glide()
    {
        // The power makes the slowdown independent of frame rate. At 0.135 a velocity of 100 drops
        // to 1.35 after one second.
        velocity *= MathF.Pow(decelerationRate / 10, Time.RealDelta);
        if (Math.Abs(velocity.X) < SlowestGlide) velocity.X = 0;
        if (Math.Abs(velocity.Y) < SlowestGlide) velocity.Y = 0;
        if (velocity != Vector2.Zero) Position += new Vector3(velocity * Time.RealDelta, 0);
    }

    /// <summary>
    /// Tests the finger's step, not the camera's: Left needs X of 0 or more. A refused step is
    /// dropped whole, with its other axis.
    /// </summary>
    private bool Allows(Vector2 step) => draggableDirection switch
    {
        DragDirection.Left => step.X >= 0,
        DragDirection.Right => step.X <= 0,
        DragDirection.Up => step.Y >= 0,
        DragDirection.Down => step.Y <= 0,
        _ => true,
    };
}
