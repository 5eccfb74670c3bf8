using Encore.Engine;

namespace Encore.Game;

/// <summary>The rate prompt's place in the service locator.</summary>
public class RateMeManager : Component
{
    /// <summary>There is no shop page on which the game could be rated, so nobody is asked.</summary>
    public void AskForReviewNow() { }
}
