using System.Numerics;

namespace Encore.Engine;

/// <summary>Turns the states of one pointer into hovering, presses, clicks and drags.</summary>
internal sealed class PointerTrack(PointerState state)
{
    /// <summary>Whoever taps the same thing for so long means it.</summary>
    private const float MeantSeconds = 1.5f;

    private readonly PointerEvent e = new(state);
    private readonly List<SceneObject> hovered = [];
    private readonly List<SceneObject> chain = [];
    private SceneObject? clickable;

    public PointerState State => state;

    public void Step()
    {
        e.Under = PointerHits.Front(state.Pressed ? state.PressPosition : state.Position);
        Hover(e.Under);
        if (state.Pressed) Press();
        // A quick hand moves and lets go within one frame.
        if (state.Held || state is { Released: true, Cancelled: false }) Move();
        if (state.Released) Release();
        if (state.IsMouse) Scroll();
        else if (state.Released) Hover(null);
    }

    /// <summary>Ends what is going on without a click or a drop.</summary>
    public void Cancel()
    {
        End();
        Hover(null);
    }

    private void Press()
    {
        End();
        KeyboardFocus.PressedOn(e.Under);
        e.Dragged = FindDraggable(e.Under);
        e.DragsAtOnce = false;
        var toClick = PointerDispatch.FindHandler<IPointerClick>(e.Under);
        var toPress = PointerDispatch.FindHandler<IPointerDown>(e.Under) ?? toClick;
        if (IsMeantForAnother(toPress)) return;
        clickable = WhileInteractable(toClick);
        e.Pressed = WhileInteractable(toPress);
        Send<IPointerDown>(e.Pressed, static (h, e) => h.OnPointerDown(e));
    }

    /// <summary>
    /// Many people click twice by habit. The second click means what the first one met, not what has come under the pointer since.
    /// And whoever taps about for speed means what lies there to be tapped.
    /// </summary>
    private bool IsMeantForAnother(SceneObject? met)
    {
        var isAnother = met != state.Met;
        if (isAnother) (state.Met, state.MetSince) = (met, Time.RealNow);
        if (met is null) return false;
        return (isAnother && state.Clicks > 1 && !PointerDispatch.Handles<ITappedFast>(met))
            || (state.IsHasty && Time.RealNow - state.MetSince < MeantSeconds && PointerDispatch.FindHandler<ITappedAlone>(met) is not null);
    }

    private void Move()
    {
        if (state.HasWandered) ForgetPanned();
        if (e.Dragged is null) return;
        if (!e.IsDragging)
        {
            if (state.Position == state.PressPosition || (!e.DragsAtOnce && !state.HasWandered)) return;
            BeginDrag();
        }
        if (state.Delta != Vector2.Zero) Send<IDrag>(e.Dragged, static (h, e) => h.OnDrag(e));
    }

    /// <summary>Whoever pans the world takes what was pressed along under the pointer: that is no click.</summary>
    private void ForgetPanned()
    {
        if (clickable is not null && Canvas.RootOf(clickable) is null) clickable = null;
    }

    private void BeginDrag()
    {
        e.IsDragging = true;
        clickable = null;
        if (e.Pressed != e.Dragged) EndPress();
        Send<IDragBegin>(e.Dragged, static (h, e) => h.OnDragBegin(e));
    }

    private void Release()
    {
        if (state.HasWandered) ForgetPanned();
        EndPress();
        if (!state.Cancelled)
        {
            if (e.IsDragging) Send<IDropTarget>(FindInteractable<IDropTarget>(e.Under), static (h, e) => h.OnDrop(e));
            else if (clickable is not null && PointerDispatch.FindHandler<IPointerClick>(e.Under) == clickable)
                Send<IPointerClick>(clickable, static (h, e) => h.OnPointerClick(e));
        }
        End();
    }

    private void EndPress()
    {
        var pressed = e.Pressed;
        Send<IPointerUp>(pressed, static (h, e) => h.OnPointerUp(e));
        e.Pressed = null;
    }

    private void End()
    {
        EndPress();
        if (e.IsDragging) Send<IDragEnd>(e.Dragged, static (h, e) => h.OnDragEnd(e));
        e.IsDragging = false;
        e.Dragged = clickable = null;
    }

    private void Scroll()
    {
        e.Scroll = InputFeed.Wheel;
        if (e.Scroll != Vector2.Zero) Send<IScroll>(FindInteractable<IScroll>(e.Under), static (h, e) => h.OnScroll(e));
    }

    /// <summary>The object and all its ancestors count as hovered; only the differences are told.</summary>
    private void Hover(SceneObject? under)
    {
        if (under == (hovered.Count > 0 ? hovered[0] : null)) return;
        chain.Clear();
        for (var o = under; o is not null; o = o.Parent) chain.Add(o);
        for (var i = 0; i < hovered.Count; i++)
            if (!chain.Contains(hovered[i])) Send<IPointerExit>(hovered[i], static (h, e) => h.OnPointerExit(e));
        for (var i = chain.Count - 1; i >= 0; i--)
            if (!hovered.Contains(chain[i])) Send<IPointerEnter>(chain[i], static (h, e) => h.OnPointerEnter(e));
        hovered.Clear();
        hovered.AddRange(chain);
        if (state.IsMouse) Device.Platform.SetCursor(CursorOver(under));
    }

    private static CursorShape CursorOver(SceneObject? under)
    {
        for (var o = under; o is not null; o = o.Parent)
        {
            if (o.Get<IHasCursor>() is { } own) return own.Cursor;
            if (PointerDispatch.Handles<IPointerClick>(o)) return CursorShape.Hand;
        }
        return CursorShape.Arrow;
    }

    private void Send<T>(SceneObject? target, Action<T, PointerEvent> call) where T : class => PointerDispatch.Call(target, e, call);

    /// <summary>A switched-off control swallows the press; it does not fall through to what lies around it.</summary>
    private static SceneObject? WhileInteractable(SceneObject? o) => o is not null && CanvasGroup.AllowsInteraction(o) ? o : null;

    /// <summary>Drags and wheel pass switched-off objects by: a list scrolls under a disabled button.</summary>
    private static SceneObject? FindInteractable<T>(SceneObject? o) where T : class
    {
        var found = PointerDispatch.FindHandler<T>(o);
        while (found is not null && !CanvasGroup.AllowsInteraction(found)) found = PointerDispatch.FindHandler<T>(found.Parent);
        return found;
    }

    private static SceneObject? FindDraggable(SceneObject? o)
    {
        for (; o is not null; o = o.Parent)
            if ((PointerDispatch.Handles<IDrag>(o) || PointerDispatch.Handles<IDragBegin>(o)) && CanvasGroup.AllowsInteraction(o)) return o;
        return null;
    }
}
