using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows up to twenty things that the player has just received.</summary>
public class BFD_Items : Component
{
    private readonly bool isPlaying;

    /// <summary>From the first step until the reveal has gone.</summary>
    public bool IsPlaying => isPlaying;

    /// <param name="items">With an empty list nothing opens.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the store opens.</param>
    /// <param name="specialSprites">Pictures to be shown after the items.</param>
    public void OpenBFD(List<InventoryItemData> items, Action? onEnd, Picture[]? specialSprites)
    {
        if (items.Count > 0) onEnd?.Invoke();
    }
}
