using Encore.Engine;

namespace Encore.Game;

/// <summary>How long the mailbox stays closed after each opening.</summary>
public class MailboxTimers : DataAsset
{
    /// <summary>Seconds after the first openings, one entry each.</summary>
    [Serialized] private int[] tutorialInSeconds = [];

    /// <summary>Minutes after all later ones; the ladder starts anew after a pause.</summary>
    [Serialized] private int[] dailyInMinutes = [];

    public int[] TutorialInSeconds => tutorialInSeconds;
    public int[] DailyInMinutes => dailyInMinutes;
}
