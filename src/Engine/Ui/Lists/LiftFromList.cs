namespace Encore.Engine;

/// <summary>
/// Lets the player pull an item out of a list: while the finger stays inside the list the list scrolls, outside of it the
/// item is lifted and follows.
/// </summary>
public sealed class LiftFromList : Component, IDragBegin, IDrag, IDragEnd
{
    private SceneObject? list, scroller;

    /// <summary>The rectangle to leave; null: the scroll view around the object.</summary>
    public SceneObject? List { get; init; }

    /// <summary>Asked when the finger leaves the list; false keeps the item there.</summary>
    public Func<bool>? CanLift { get; init; }

    /// <summary>The item left the list. Set <see cref="PointerEvent.Dragged"/> to let another object follow the finger.</summary>
    public Action<PointerEvent>? Lifted { get; init; }

    public Action<PointerEvent>? Moved { get; init; }

    public Action<PointerEvent>? Dropped { get; init; }

    public bool IsLifted { get; private set; }

    public void OnDragBegin(PointerEvent e)
    {
        IsLifted = false;
        list = List ?? Object.GetInParents<ScrollView>()?.Object;
        e.SendTo<IDragBegin>(list, static (list, e) => list.OnDragBegin(e));
        // The list may have given the drag to one around it. This object still decides who gets the moves.
        scroller = e.Dragged == Object ? list : e.Dragged;
        e.Dragged = Object;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsLifted)
        {
            if (list is not null && (list.LocalRect.Contains(e.PositionIn(list)) || CanLift?.Invoke() == false))
            {
                e.SendTo<IDrag>(scroller, static (list, e) => list.OnDrag(e));
                return;
            }
            e.SendTo<IDragEnd>(scroller, static (list, e) => list.OnDragEnd(e));
            IsLifted = true;
            Lifted?.Invoke(e);
            if (e.Dragged != Object) return;
        }
        Moved?.Invoke(e);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (IsLifted) Dropped?.Invoke(e);
        else e.SendTo<IDragEnd>(scroller, static (list, e) => list.OnDragEnd(e));
        IsLifted = false;
    }
}
