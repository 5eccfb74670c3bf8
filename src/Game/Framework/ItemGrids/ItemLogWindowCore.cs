using Encore.Engine;

namespace Encore.Game;

/// <summary>A window that lists items on pages.</summary>
public abstract class ItemLogWindowCore : Component
{
    /// <summary>The page that is shown; -1 until one has come to rest.</summary>
    public int mainPage = -1;

    /// <summary>For windows that keep one of their pages at hand.</summary>
    public ItemLogPageBase? currentPage;

    public abstract int TotalOrderedItems { get; }
}
