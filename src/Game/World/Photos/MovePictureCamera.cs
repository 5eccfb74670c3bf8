using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The square frame of photo mode: dragged, and sized with two fingers, buttons or the keys W and S. It stays in the window.</summary>
/// <remarks>Positions are pixels of the window, sizes are the frame's own units.</remarks>
public class MovePictureCamera : Component, IDragBegin, IDrag, IDragEnd
{
    private const float SmallestSide = 256, UpperMargin = 20, KeyStep = 10;

    /// <summary>Kept free between the frame and the edges of the window.</summary>
    public Vector2 extraPadding;

    private Vector3 offsetPosition;
    private Vector2 screenSizeLimit, padding;
    private SceneObject? cameraRect;
    private int totalTouchesLastFrame;

    private SceneObject Frame => cameraRect ??= Object;

    private Vector3 FramePosition
    {
        get => new(Frame.ToScreen(), 0);
        set => Frame.WorldPosition = new Vector3(ScreenPoints.ToWorld(Frame, value.AsVector2()), value.Z);
    }

    /// <summary>Pixels of one of the frame's units.</summary>
    private Vector2 FrameScale => Frame.ToScreen(Vector2.One) - Frame.ToScreen();

    private static int FingersDown
    {
        get
        {
            var count = 0;
            for (var i = 0; i < Input.Touches.Count; i++)
                if (Input.Touches[i].Phase is not (TouchPhase.Ended or TouchPhase.Cancelled)) count++;
            return count;
        }
    }

    /// <summary>Makes the frame larger, or smaller, by that much.</summary>
    public void Resize(float value)
    {
        // The shorter side counts: in a tall window the frame must not stand over the edges.
        var room = Math.Min(Device.ScreenWidth, Device.ScreenHeight) - 2 * extraPadding.X - UpperMargin;
        var side = Math.Max(SmallestSide, Math.Min(Frame.Size.X + value, room / FrameScale.X));
        Frame.Layout?.Size = new Vector2(side);
        ResetSize();
    }

    /// <summary>Finds out anew where the frame may stand, and keeps it there.</summary>
    public void ResetSize()
    {
        padding = (extraPadding + Frame.Size / 2) * FrameScale;
        screenSizeLimit = Device.ScreenSize - padding;
        MoveTo(FramePosition);
    }

    public void OnDragBegin(PointerEvent e) => offsetPosition = FramePosition - new Vector3(e.Position, 0);

    public void OnDrag(PointerEvent e)
    {
        // Both fingers of a pinch drag; each would pull the frame to itself.
        if (FingersDown > 1) return;
        if (totalTouchesLastFrame == 2 && FingersDown == 1)
        {
            offsetPosition = FramePosition - new Vector3(e.Position, 0);
            totalTouchesLastFrame = 0;
        }
        MoveTo(new Vector3(e.Position, 0) + offsetPosition);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (FingersDown == 0) offsetPosition = Vector3.Zero;
    }

    protected override void OnEnable()
    {
        ResetSize();
        FramePosition = new Vector3((screenSizeLimit + padding) / 2, 0);
    }

    protected override void OnResize() => Resize(0);

    protected override void OnUpdate()
    {
        if (Input.IsHeld(Key.W)) Resize(KeyStep);
        if (Input.IsHeld(Key.S)) Resize(-KeyStep);
        if (FingersDown == 0) totalTouchesLastFrame = 0;
        if (FingersDown != 2 || Input.Touches is not { Count: 2 } touches) return;
        var (distance, before) = Touch.Spread(touches[0], touches[1]);
        if (distance != before) Resize(distance - before);
        totalTouchesLastFrame = 2;
    }

    private void MoveTo(Vector3 target)
    {
        var correction = new Vector3(Vector2.Min(screenSizeLimit - target.AsVector2(), Vector2.Zero) + Vector2.Max(padding - target.AsVector2(), Vector2.Zero), 0);
        // Taken up again where the edge stopped the frame, it comes back with the pointer at once.
        offsetPosition += correction;
        FramePosition = target + correction;
    }
}
