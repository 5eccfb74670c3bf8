using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The base of every popup: plays its opening and closing, and runs one-shot callbacks when they end.
/// </summary>
public abstract class NavigationItem : Component
{
    private const string OpenState = "open";
    private const string CloseState = "close";

    public delegate void OpenCloseEvent();

    public MemoryPopupType memoryType;

    /// <summary>It opens by itself where the player may be tapping.</summary>
    public bool keepsStrayTapsOff;
    public PopupNavigationController? controller;

    protected Animator? _animator;
    protected CanvasGroup? _canvasGroup;
    private OpenCloseEvent? _onOpenCallback, _onCloseCallback;
    private DateTime startedTime;
    private string command = "";

    /// <summary>An opening or closing runs; meanwhile the item is not popped.</summary>
    public bool animating { get; private set; }

    /// <summary>Hidden beneath another item; it will be shown again.</summary>
    public bool itemSaved { get; private set; }

    /// <summary>Seconds that the item was open the last time.</summary>
    public int timeSpent { get; private set; }

    public CanvasGroup? CanvasGroup => _canvasGroup;

    /// <summary>The name under which the item's screen is counted.</summary>
    public string ScreenName => Name.Replace("(Clone)", "", StringComparison.Ordinal);

    private string TimeKey => "Total_Time_Spent_Looking_" + ScreenName;

    protected override void OnCreate()
    {
        _animator = Get<Animator>();
        _canvasGroup = Get<CanvasGroup>();
        itemSaved = false;
        Vanish();
    }

    protected override void OnEnable()
    {
        if (_animator is null) return;
        animating = false;
        foreach (var link in _animator.GetHooks<NavItemOpenLink>()) link.SetNavItem(this);
        foreach (var link in _animator.GetHooks<NavItemCloseLink>()) link.SetNavItem(this);
    }

    public void SetOpenCloseCallbacks(OpenCloseEvent? onOpen, OpenCloseEvent? onClose)
    {
        _onOpenCallback = onOpen;
        _onCloseCallback = onClose;
    }

    public virtual void Open()
    {
        Object.MoveToFront();
        if (_canvasGroup is not null)
        {
            _canvasGroup.Alpha = 1;
            _canvasGroup.BlocksPointer = true;
        }
        if (_animator is not null)
        {
            Play(OpenState);
            return;
        }
        Object.Active = true;
        OnOpenAnimationEnds();
    }

    public virtual void Close()
    {
        itemSaved = false;
        if (memoryType == MemoryPopupType.Cached) Object.MoveToBack();
        _canvasGroup?.Interactable = false;
        if (_animator is not null)
        {
            Play(CloseState);
            return;
        }
        Object.Active = false;
        OnCloseAnimationEnds();
    }

    /// <summary>Disappears at once; its closing still runs, unseen.</summary>
    public virtual void CloseWithoutWaitingForAnimation()
    {
        Vanish();
        Close();
    }

    public virtual void OnOpenAnimationEnds()
    {
        animating = false;
        var callback = _onOpenCallback;
        _onOpenCallback = null;
        callback?.Invoke();
        if (_canvasGroup is null) return;
        _canvasGroup.Interactable |= !keepsStrayTapsOff;
        _canvasGroup.BlocksPointer = true;
    }

    public virtual void OnCloseAnimationEnds()
    {
        animating = false;
        if (memoryType == MemoryPopupType.Disposable)
        {
            OnClose();
            Object.Active = false;
            if (!itemSaved) Object.Remove();
            return;
        }
        Vanish();
        if (itemSaved) return;
        OnClose();
        Object.Active = false;
    }

    /// <summary>Hides beneath the next item.</summary>
    public void Save()
    {
        itemSaved = true;
        if (_animator is null) Log.Warning("ON CLOSE : No animator attached to Navigation Item");
        else Play(CloseState);
    }

    /// <summary>Shows the item again after the one above has left.</summary>
    public virtual void ReOpen()
    {
        itemSaved = false;
        Object.Active = true;
        if (_animator is null) Log.Warning("ON OPEN : No animator attached to Navigation Item");
        else Play(OpenState);
        Object.MoveToFront();
        _canvasGroup?.Alpha = 1;
    }

    public void OnClose()
    {
        var callback = _onCloseCallback;
        _onCloseCallback = null;
        callback?.Invoke();
    }

    public virtual void CountTimeStarts() => startedTime = NTimeManager.CurrentTime;

    public virtual int CountTimeEnds()
    {
        timeSpent = (int)(NTimeManager.CurrentTime - startedTime).TotalSeconds;
        Preferences.SetInt(TimeKey, GetTotalTimeOpened() + timeSpent);
        return timeSpent;
    }

    public int GetTotalTimeOpened() => Preferences.GetInt(TimeKey);

    /// <summary>
    /// Called when an animator state is left. Only the end of the latest command counts: an item that opens anew while it
    /// closes leaves its closing state too, and must not vanish for it.
    /// </summary>
    internal void StateLeft(string state)
    {
        if (state != command) return;
        command = "";
        if (state == OpenState) OnOpenAnimationEnds();
        else OnCloseAnimationEnds();
    }

    private void Play(string state)
    {
        animating = true;
        command = "";
        if (state == OpenState && keepsStrayTapsOff) StrayTaps.KeepOff(_canvasGroup!);
        _animator!.Play(state);
        command = state;
    }

    private void Vanish()
    {
        if (_canvasGroup is null) return;
        _canvasGroup.Alpha = 0;
        _canvasGroup.Interactable = _canvasGroup.BlocksPointer = false;
    }
}

/// <summary>Tells a popup that its opening has ended.</summary>
public sealed class NavItemOpenLink : StateHook
{
    private NavigationItem? item;

    public void SetNavItem(NavigationItem navItem) => item = navItem;

    protected override void OnLeave() => item?.StateLeft("open");
}

/// <summary>Tells a popup that its closing has ended.</summary>
public sealed class NavItemCloseLink : StateHook
{
    private NavigationItem? item;

    public void SetNavItem(NavigationItem navItem) => item = navItem;

    protected override void OnLeave() => item?.StateLeft("close");
}
