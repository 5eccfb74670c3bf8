namespace Encore.Game;

/// <summary>The first concert on a stage.</summary>
public static class TutorialConcertBlock2
{
    /// <summary>What the garden asks for and how long it lasts, in seconds, until the lesson about concerts is over.</summary>
    public static int HeartsTutorial = 5, DurationTutorial = 10;
}
