using Encore.Engine;

namespace Encore.Game;

/// <summary>The popup of the developers' panel. While it is open, it and its dialogs lie over counters, notes and lessons.</summary>
public sealed class CheatsPopup : ModalWithClosePopup
{
    public const string PopupName = "CheatsPopup";

    private Canvas? stack;
    private int usualOrder;

    /// <summary>Kept for its scene, so that it opens as it was left.</summary>
    public override void Open()
    {
        memoryType = MemoryPopupType.Cached;
        Object.Name = PopupName;
        base.Open();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        PopupNavigationController.OnAllPopupsClosed += LeaveFromBelow;
        if ((stack = Canvas.RootOf(Object)) is null) return;
        usualOrder = stack.SortingOrder;
        stack.SortingOrder = CheatsManager.ButtonOrder + 1;
    }

    protected override void OnDisable()
    {
        PopupNavigationController.OnAllPopupsClosed -= LeaveFromBelow;
        stack?.SortingOrder = usualOrder;
    }

    /// <summary>Lessons take the back key from the popups, but the panel is no part of them.</summary>
    protected override void OnUpdate()
    {
        if (!PopupNavigationController.AllowBackButton && Input.BackPressed && controller?.Top == this) OnCloseButton();
    }

    /// <summary>When all popups are closed at once, a kept one that was not in front is merely taken off the stack.</summary>
    private void LeaveFromBelow()
    {
        if (!animating) Object.Active = false;
    }
}
