using Encore.Engine;

namespace Encore.Game;

/// <summary>A camera that is dragged by a picture over the whole window.</summary>
internal interface ISurfaceCamera
{
    void OnPointerDown(PointerEvent e);
    void OnPointerUp(PointerEvent e);
    void OnPointerClick(PointerEvent e);
    void OnBeginDrag(PointerEvent e);
    void OnDrag(PointerEvent e);
    void OnEndDrag(PointerEvent e);
}

/// <summary>Stands on the picture and tells the camera of the pointer.</summary>
internal sealed class CameraSurface : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    public ISurfaceCamera? Camera { get; set; }

    public void OnPointerDown(PointerEvent e) => Camera?.OnPointerDown(e);
    public void OnPointerUp(PointerEvent e) => Camera?.OnPointerUp(e);
    public void OnPointerClick(PointerEvent e) => Camera?.OnPointerClick(e);
    public void OnDragBegin(PointerEvent e) => Camera?.OnBeginDrag(e);
    public void OnDrag(PointerEvent e) => Camera?.OnDrag(e);
    public void OnDragEnd(PointerEvent e) => Camera?.OnEndDrag(e);
}

/// <summary>Hands a press on to what lies behind the picture.</summary>
internal sealed class PressBehind
{
    private readonly List<PointerHit> under = [];
    private SceneObject? target;

    public PointerHit Hit { get; private set; }

    /// <summary>What took the press.</summary>
    public SceneObject? Target => target.OrNone();

    public void Down(PointerEvent e)
    {
        under.Clear();
        PointerEvents.Current?.FindUnder(e.Position, under);
        // The first is the picture itself.
        Hit = under.Count > 1 ? under[1] : default;
        target = e.SendTo<IPointerDown>(Hit.Object, static (handler, e) => handler.OnPointerDown(e))
            ?? (Hit.Object?.GetInParents<IPointerClick>() as Component)?.Object;
    }

    public void Up(PointerEvent e) => e.SendTo<IPointerUp>(Target, static (handler, e) => handler.OnPointerUp(e));

    public void Click(PointerEvent e) => e.SendTo<IPointerClick>(Target, static (handler, e) => handler.OnPointerClick(e));

    public void Forget() => target = null;
}
