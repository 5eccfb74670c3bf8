using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The stack of popups. Callers fetch one with <see cref="GetPopup{T}(string)"/>, set its callbacks and push it; a push goes
/// with a pop, a presentation with a presented pop.
/// </summary>
public sealed partial class PopupNavigationController : ZevraToolManager
{
    private const string CurrentScreenKey = "Current_Visited_Screen";
    private const string LastScreenKey = "Last_Visited_Screen";
    private const string NoPopup = "Main";

    /// <summary>Popups placed in the scene, and later every closed one that is kept.</summary>
    public List<NavigationItem> _cachedPopups = [];
    public string PopupPath = "Popups/";

    private readonly Stack<NavigationItem> _navigationStack = new();

    public delegate void AllPopupsClosedDelegate();

    /// <summary>Raised when the last item leaves the stack.</summary>
    public static event AllPopupsClosedDelegate? OnAllPopupsClosed;

    public static event AllPopupsClosedDelegate? OnAnyPopupOpened;

    public int NavigationStackCount => _navigationStack.Count;

    /// <summary>Takes the placed popups over; a return from another scene calls it again.</summary>
    public override void Init()
    {
        foreach (var popup in _cachedPopups)
        {
            popup.memoryType = MemoryPopupType.Cached;
            popup.controller = this;
        }
    }

    public bool IsAnyPopupOpen() => _navigationStack.Count > 0;

    /// <summary>Whether one of that kind is open, in front or beneath others.</summary>
    public bool IsOpen<T>() where T : NavigationItem
    {
        foreach (var item in _navigationStack)
            if (item is T) return true;
        return false;
    }

    /// <summary>The front item, if any is open.</summary>
    public NavigationItem? Top => _navigationStack.TryPeek(out var top) ? top : null;

    /// <summary>Whether the front item's object has exactly that name; copies of templates end in "(Clone)".</summary>
    public bool IsPopupEnabled(string popupName) => GetPopupIfIsOnTop(popupName) is not null;

    public NavigationItem? GetPopupIfIsOnTop(string popupName) =>
        _navigationStack.TryPeek(out var top) && top.Name == popupName ? top : null;

    /// <summary>Shows an item as the new front screen and hides the one below.</summary>
    public void PushNavigationItem(NavigationItem item)
    {
        if (_navigationStack.TryPeek(out var top)) top.Save();
        PresentNavigationItem(item);
        OnAnyPopupOpened?.Invoke();
        Preferences.SetText(CurrentScreenKey, item.ScreenName);
    }

    /// <summary>Shows an item over the front screen, which stays visible.</summary>
    public void PresentNavigationItem(NavigationItem item)
    {
        _navigationStack.Push(item);
        item.Object.Active = true;
        item.Open();
        item.CountTimeStarts();
    }

    /// <summary>Lays a popup over the present one. Both its buttons take it away again.</summary>
    /// <param name="name">The popup.</param>
    /// <param name="fill">Gives it what it is to show.</param>
    public void PresentPopup<T>(string name, Action<T>? fill = null) where T : ModalWithClosePopup
    {
        if (GetPopup<T>(name) is not { } popup) return;
        popup.SetOnAccept(PopPresentedNavigationItem);
        popup.SetonClose(PopPresentedNavigationItem);
        fill?.Invoke(popup);
        PresentNavigationItem(popup);
    }

    /// <summary>Shows a popup in place of the present one, which comes back when it is closed: for pages as large as what leads to them.</summary>
    public void PushPopup<T>(string name) where T : ModalWithClosePopup
    {
        if (GetPopup<T>(name) is not { } popup) return;
        popup.SetOnAccept(PopNavigationItem);
        popup.SetonClose(PopNavigationItem);
        PushNavigationItem(popup);
    }

    /// <summary>Closes the front screen, unless it is still moving, and shows the one below again.</summary>
    public void PopNavigationItem()
    {
        if (!TryTakeTop(out var item)) return;
        Preferences.SetText(LastScreenKey, item.ScreenName);
        item.CountTimeEnds();
        item.Close();
        ShowNext(reopen: true);
    }

    public void PopPresentedNavigationItem()
    {
        if (!TryTakeTop(out var item)) return;
        item.CountTimeEnds();
        item.Close();
        ShowNext(reopen: false);
    }

    public void PopNavigationItemWithOutWaitingForAnimation()
    {
        if (!TryTakeTop(out var item)) return;
        item.CloseWithoutWaitingForAnimation();
        ShowNext(reopen: true);
    }

    public void CloseAll()
    {
        EmptyStack(static _ => { });
        RaiseAllClosed();
    }

    public void CloseAllWithoutTriggeringAllClosedEvent() =>
        EmptyStack(static item => Preferences.SetText(LastScreenKey, item.ScreenName));

    /// <summary>Only the front item closes with its movement; those beneath just go.</summary>
    private void EmptyStack(Action<NavigationItem> each)
    {
        for (var isTop = true; _navigationStack.TryPop(out var item); isTop = false)
        {
            each(item);
            if (isTop) item.Close();
            if (item.memoryType == MemoryPopupType.Disposable) item.Object.Remove();
            else Keep(item);
        }
    }

    private bool TryTakeTop(out NavigationItem item)
    {
        if (!_navigationStack.TryPeek(out item!) || item.animating) return false;
        _navigationStack.Pop();
        Keep(item);
        return true;
    }

    private void Keep(NavigationItem item)
    {
        if (item.memoryType == MemoryPopupType.Cached && !_cachedPopups.Contains(item)) _cachedPopups.Add(item);
    }

    private void ShowNext(bool reopen)
    {
        if (!_navigationStack.TryPeek(out var next)) RaiseAllClosed();
        else if (reopen) next.ReOpen();
    }

    private static void RaiseAllClosed()
    {
        OnAllPopupsClosed?.Invoke();
        Preferences.SetText(CurrentScreenKey, NoPopup);
    }
}
