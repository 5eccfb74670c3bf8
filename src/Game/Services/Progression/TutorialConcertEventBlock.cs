using Encore.Engine;

namespace Encore.Game;

/// <summary>The lesson about concerts. It is never running yet.</summary>
public class TutorialConcertEventBlock : Component
{
    /// <summary>Length of a concert within the lessons, in seconds.</summary>
    public static float DurationTutorial = 10;
}
