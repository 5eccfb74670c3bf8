using Encore.Engine;

namespace Encore.Game;

/// <summary>One slot of a paged grid of items.</summary>
public class ItemLogCore : Component
{
    /// <summary>Shows the item at the page's start plus the slot's number.</summary>
    public virtual void Configure(int i, int startIndex)
    {
    }

    public virtual void DisableSlot()
    {
    }
}
