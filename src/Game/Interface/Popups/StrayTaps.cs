using Encore.Engine;

namespace Encore.Game;

/// <summary>What opens by itself may come up under a finger that is still tapping the game behind it, or thanking for a gift.</summary>
internal static class StrayTaps
{
    /// <summary>From the beginning of the opening, and from the last tap. Who taps on for longer than the longest rest means the buttons.</summary>
    private const float Rest = 1.5f, Quiet = 0.6f, LongestRest = 3;

    /// <summary>What a player sees and decides takes so long to become a tap.</summary>
    private const float Reaction = 0.4f;

    /// <summary>Whether a tap of now can have been meant for something that has been in its place since then, and not for what was there before.</summary>
    public static bool IsMeantFor(double shownSince) => Time.Now - shownSince >= Reaction;

    /// <summary>All buttons below the group rest until the taps have stopped, but not for long, and look so.</summary>
    public static void KeepOff(CanvasGroup group, float rest = Rest)
    {
        group.ShowsDisabled = true;
        group.Interactable = false;
        group.StartRoutine(WaitForQuiet(group, rest));
    }

    /// <summary>For a popup to which a tap on something else has led: whoever taps on has chosen nothing there yet.</summary>
    public static void KeepOff(NavigationItem popup)
    {
        if (popup.Object.Find("Card")?.Get<CanvasGroup>() is { } card) KeepOff(card, Quiet);
    }

    private static IEnumerator<Wait> WaitForQuiet(CanvasGroup group, float rest)
    {
        try
        {
            var latest = Time.Now + LongestRest;
            for (var end = Time.Now + rest; Time.Now < end;)
            {
                yield return Wait.NextFrame;
                if (Presses.Begun().Count > 0) end = Math.Min(latest, Math.Max(end, Time.Now + Quiet));
            }
        }
        finally
        {
            // Also if something hides the buttons before their rest is over.
            group.Interactable = true;
            group.ShowsDisabled = false;
        }
    }
}
