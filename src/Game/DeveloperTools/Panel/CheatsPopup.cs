using Encore.Engine;

namespace Encore.Game;

/// <summary>The popup of the developers' panel. While it is open, it and its dialogs lie over counters, notes and lessons.</summary>
public sealed class CheatsPopup : ModalWithClosePopup, IEscapeWatcher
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

    /// <summary>Lessons, reveals and concerts take the back key from the popups, but the panel and its dialogs lie over all of them.</summary>
    public void OnEscape(KeyEvent e)
    {
        if (e.Used || !Input.BackPressed || controller?.IsAnyPopupOpen() != true || ReadReplayInputs.Instance.IsReading) return;
        e.Used = true;
        controller.GoBack();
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

    /// <summary>When all popups are closed at once, a kept one that was not in front is merely taken off the stack.</summary>
    private void LeaveFromBelow()
    {
        if (!animating) Object.Active = false;
    }
}
