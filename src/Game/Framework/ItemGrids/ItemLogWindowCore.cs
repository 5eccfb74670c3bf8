using Encore.Engine;

namespace Encore.Game;

/// <summary>A window that lists items on pages.</summary>
public abstract class ItemLogWindowCore : Component
{
    /// <summary>The page that is shown; -1 until one has come to rest.</summary>
    public int mainPage = -1;

    public abstract int TotalOrderedItems { get; }
}
