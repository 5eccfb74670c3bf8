using System.Numerics;
using Encore.Engine;

namespace Encore.Game.UI;

/// <summary>Lets the tester drag a panel, placed from the window's upper left corner, without that being recorded. It stays whole in the window.</summary>
public sealed class DragAndDropUI : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    public void OnPointerDown(PointerEvent e) => WriteReplayInputs.Instance.IsWriteAllowed = false;

    public void OnPointerUp(PointerEvent e) => WriteReplayInputs.Instance.IsWriteAllowed = WriteReplayInputs.Instance.isWriting;

    /// <summary>A drag may begin on one of the panel's buttons, which has taken the press.</summary>
    public void OnDragBegin(PointerEvent e) => OnPointerDown(e);

    public void OnDrag(PointerEvent e) => MoveTo(Object.Layout!.Position + e.PositionIn(Object) - Object.LocalRect.Center);

    public void OnDragEnd(PointerEvent e) => OnPointerUp(e);

    /// <summary>The window and the panel both change their size.</summary>
    protected override void OnLateUpdate() => MoveTo(Object.Layout!.Position);

    private void MoveTo(Vector2 corner)
    {
        var room = Vector2.Max(Canvas.WindowSize - Object.Size, Vector2.Zero);
        Object.Layout!.Position = Vector2.Clamp(corner, new(0, -room.Y), new(room.X, 0));
    }
}
