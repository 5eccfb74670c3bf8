using Encore.Engine;

namespace Encore.Game;

/// <summary>A page of a grid of items. Beyond the last page comes the first.</summary>
public abstract class ItemLogPageBase : Component
{
    private int _CurrentPage;

    public event Action<int>? OnPageChanged;

    /// <summary>Number of the last page.</summary>
    public abstract int PageLimit { get; }
    public abstract int TotalSlots { get; }
    public abstract int TotalItems { get; }

    public int CurrentPage
    {
        get => _CurrentPage;
        set => _CurrentPage = value > PageLimit ? 0 : value < 0 ? PageLimit : value;
    }

    protected void RaisePageChanged(int page) => OnPageChanged?.Invoke(page);
}
