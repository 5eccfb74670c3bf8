using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// One half of the window, with the pad that shows what it is for. Fingers may land anywhere on their half. The mouse, which is
/// in one place only, is the left finger everywhere but on the right pad.
/// </summary>
public class TouchArea : Component, IPointerDown, IPointerUp, ITappedFast
{
    public required TapHit zone;
    public required SceneObject pad;
    public bool isRight;

    private bool pressedRight;

    public void OnPointerDown(PointerEvent e)
    {
        pressedRight = isRight && (e.Finger >= 0 || pad.LocalRect.Contains(e.PositionIn(pad)));
        if (pressedRight) zone.OnRightDown();
        else zone.OnLeftDown();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (pressedRight) zone.OnRightUp();
        else zone.OnLeftUp();
    }
}
