using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The icon under the finger. A LiftFromList beside it scrolls the list until the finger leaves it.
public partial class RiroDragIconBase : IPointerDown, IPointerUp, IDragBegin, IDragEnd, IDropTarget
{
    private const string CarriedLayer = "OverUI";

    public delegate void Drag(bool interact);

    /// <summary>A drag begins or ends, of whatever icon: told false, then true. While it lasts, what lies below the finger is not an icon.</summary>
    public static event Drag? OnStartDrag, OnEndDrager;

    /// <summary>Lifts the icon out of the popup while it is carried.</summary>
    public readonly Canvas canvas = new();
    public readonly CanvasGroup group = new();

    /// <summary>The place that holds the icon, or none.</summary>
    public RiroDragSlotBase? mySlot;

    /// <summary>The icon's cell in the list, and where it lies there.</summary>
    private SceneObject? originalParent;
    private Vector3 originalPosition;

    /// <summary>Whether a place took the icon during this drag; whether a drag runs; whether it has left the list.</summary>
    private bool newSlot, draging, isMoving;

    /// <summary>The player may be aiming at a neighbour in the list, so the icon's cell leaves a gap there for a while.</summary>
    private bool leavesGap;

    /// <summary>How far the list was scrolled when the drag began.</summary>
    private Vector2? listOffset;

    /// <summary>The drag has moved the list, not the icon.</summary>
    private bool isScrolling => !isMoving && popupBase?.Scroll.Offset != listOffset;

    protected override void OnCreate()
    {
        originalParent = Object.Parent;
        originalPosition = Object.Position;
        OnStartDrag += ChangeInteract;
        OnEndDrager += ChangeInteract;
    }

    protected override void OnDestroy()
    {
        OnStartDrag -= ChangeInteract;
        OnEndDrager -= ChangeInteract;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        isMoving = false;
        if (isLocked) return;
        leavesGap = true;
        ChangeInteract(false);
        Object.StopTweens();
        Object.Scale = Vector2.One;
        Object.ScaleTo(0.75f, 0.1f, Easing.Linear).Then(() => Object.ScaleTo(1.2f, 0.05f, Easing.Linear));
    }

    void IDragBegin.OnDragBegin(PointerEvent e) => OnBeginDrag(e);

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (isLocked)
        {
            ShowInfoLock();
            return;
        }
        newSlot = false;
        draging = true;
        listOffset = popupBase?.Scroll.Offset;
        OnStartDrag?.Invoke(false);
    }

    void IDragEnd.OnDragEnd(PointerEvent e) => OnEndDrag(e);

    /// <summary>Comes after a drop.</summary>
    public virtual void OnEndDrag(PointerEvent e)
    {
        if (isLocked) return;
        OnEndDrager?.Invoke(true);
        if (!newSlot)
        {
            if (MustLand && !isScrolling) GoToSomePlace();
            else if (isMoving) ResetPosition(doSFX: true);
            else Rest();
        }
        draging = false;
    }

    /// <summary>The icon has left the list, or was never in it, and follows the finger.</summary>
    public virtual void OnDrag(PointerEvent e)
    {
        if (isLocked) return;
        isMoving = true;
        canvas.SortingLayer = CarriedLayer;
        Object.WorldPosition = new Vector3(ScreenPoints.ToWorld(Object, e.Position), 0);
    }

    /// <summary>What is dropped on an icon is meant for the place that holds it.</summary>
    public virtual void OnDrop(PointerEvent e) => mySlot?.OnDrop(e);

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (isLocked)
        {
            ShowInfoLock();
            return;
        }
        ChangeInteract(true);
        // The end of a drag has its own say.
        if (draging) return;
        Rest();
        if (mySlot is not null) ResetPosition(doSFX: true);
        else if (popupBase?.GetFreeSlot() is { } free) SetSlot(free);
        else if (popupBase?.GetRandomSlot() is { } other) TakePlace(other);
        else ReturnAnimation();
    }

    public virtual void SetSlot(RiroDragSlotBase slot)
    {
        Play(popupBase?.PlaceSFX);
        onSelectRiro?.Invoke();
        newSlot = true;
        if (mySlot != slot && mySlot?.CurrentRiro == this) mySlot.setCurrentRiro(null);
        PutInto(slot.RiroParent);
        mySlot = slot;
        slot.setCurrentRiro(this);
        if (leavesGap)
        {
            originalParent?.Get<Image>()?.Enabled = false;
            popupBase?.CloseGapsSoon();
        }
        else
        {
            originalParent?.Active = false;
        }
        DropAnimation();
    }

    /// <summary>Takes the place by itself, while the player may already choose.</summary>
    internal void HopTo(RiroDragSlotBase slot)
    {
        leavesGap = true;
        SetSlot(slot);
    }

    /// <summary>The icon is in a place, and the player looks elsewhere.</summary>
    internal void CloseGap() => originalParent?.Active = false;

    /// <summary>Takes the place, or says why not.</summary>
    internal void Come(RiroDragSlotBase slot)
    {
        if (isLocked) ShowInfoLock();
        else SetSlot(slot);
    }

    /// <summary>Takes the place in the next frame, when it has been laid out.</summary>
    /// <param name="slot">The place.</param>
    /// <param name="destroyParent">The icon gives up its cell in the list, and so stays where it is put.</param>
    public void SetSlotDelay(RiroDragSlotBase slot, bool destroyParent)
    {
        StopAllRoutines();
        StartRoutine(SettingSlotDelay());

        IEnumerator<Wait> SettingSlotDelay()
        {
            yield return Wait.NextFrame;
            SetSlot(slot);
            if (!destroyParent) yield break;
            originalParent?.Remove();
            (originalParent, isLocked) = (null, true);
        }
    }

    /// <summary>Back to the list.</summary>
    public virtual void ResetPosition(bool doSFX)
    {
        if (originalParent is null) return;
        mySlot?.setCurrentRiro(null);
        mySlot = null;
        leavesGap = false;
        originalParent.Active = true;
        originalParent.Get<Image>()?.Enabled = true;
        PutInto(originalParent);
        DropAnimation();
        if (doSFX) Play(popupBase?.DropSFX);
    }

    public void ChangeInteract(bool interact) => group.BlocksPointer = interact;

    /// <summary>A lesson runs in which no icon may miss: the one about a new academy.</summary>
    protected virtual bool MustLand =>
        ZTGameManager.ZTTutorialController.tutorialBlocks.GetValueOrDefault(TutorialKeys.NewLocation) is TutorialNewLocationBlock { IsLeading: true };

    private void GoToSomePlace()
    {
        if (popupBase?.GetFreeSlot() is { } free) SetSlot(free);
        // Whoever had a place needs nobody else's.
        else if (mySlot is { } own) SetSlot(own);
        else if (popupBase?.riroSlots.Find(static slot => slot.Object.ActiveInHierarchy && slot.CurrentRiro is not { IsLocked: true }) is { } first) TakePlace(first);
        else ResetPosition(doSFX: true);
    }

    private void TakePlace(RiroDragSlotBase slot)
    {
        if (slot.CurrentRiro != this) slot.RemoveRiro();
        SetSlot(slot);
    }

    private void PutInto(SceneObject parent)
    {
        canvas.SortingLayer = null;
        Object.Parent = parent;
        Object.Position = originalPosition;
    }

    private void Rest()
    {
        Object.StopTweens();
        Object.Scale = Vector2.One;
    }

    private void ReturnAnimation()
    {
        DropAnimation();
        Play(popupBase?.DropSFX);
    }

    private void DropAnimation()
    {
        Object.StopTweens();
        Object.Scale = new Vector2(1.2f);
        Object.ScaleTo(0.7f, 0.12f, Easing.Linear).Then(() => Object.ScaleTo(1, 0.12f, Easing.Linear));
    }

    private static void Play(string? sound)
    {
        if (sound is { Length: > 0 }) Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}
