using Encore.Engine;

namespace Encore.Game;

/// <summary>What opens by itself may come up under a finger that is still tapping the game behind it, or thanking for a gift.</summary>
internal static class StrayTaps
{
    /// <summary>Counted from the beginning of the opening.</summary>
    private const float Seconds = 1.5f;

    /// <summary>All buttons below the group rest for a moment, and look so.</summary>
    public static void KeepOff(CanvasGroup group)
    {
        group.ShowsDisabled = true;
        group.Interactable = false;
        group.Delay(() =>
        {
            group.Interactable = true;
            group.ShowsDisabled = false;
        }, Seconds);
    }
}
