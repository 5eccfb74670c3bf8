using Encore.Engine;

namespace Encore.Game;

/// <summary>A place for one idol. While it is empty, a tap calls the next who waits in the list.</summary>
public class RiroDragSlotBase : Component, IDropTarget, IPointerDown
{
    public Color colorWithRiro = Color.White, colorWhithOutRiro = Color.White;

    /// <summary>Shown while the place is empty.</summary>
    public readonly SceneObject ObjWithRiro = Kit.Icon("plus", 56);

    /// <summary>Holds the idol's icon.</summary>
    public readonly SceneObject riroParent = new("Holder") { Layout = Place.Fill() };
    public RiroDragIconBase? currentRiro;

    private PopupDragRiroBase? popupBase;

    public RiroDragIconBase? CurrentRiro => currentRiro;
    public SceneObject RiroParent => riroParent;
    public Image imgSlot => Get<Image>()!;

    public void Init(PopupDragRiroBase popup) => popupBase = popup;

    public void setCurrentRiro(RiroDragIconBase? idol)
    {
        currentRiro = idol;
        imgSlot.Tint = idol is null ? colorWhithOutRiro : colorWithRiro;
        ObjWithRiro.Active = idol is null;
        popupBase?.UpdateIdolsSlots();
    }

    public void RemoveRiro() => currentRiro?.ResetPosition(doSFX: false);

    public void OnPointerDown(PointerEvent e)
    {
        if (currentRiro is null) popupBase?.NextIdol?.Come(this);
    }

    public virtual void OnDrop(PointerEvent e)
    {
        if (e.Dragged?.Get<RiroDragIconBase>() is not { IsLocked: false } dropped || currentRiro is { IsLocked: true }) return;
        var left = dropped.MySlot;
        if (left != this)
        {
            if (currentRiro is not { } occupant) left?.setCurrentRiro(null);
            else if (left is not null) occupant.SetSlot(left);
            else occupant.ResetPosition(doSFX: false);
        }
        dropped.SetSlot(this);
    }
}
