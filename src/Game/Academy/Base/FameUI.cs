using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's level, and the one place where experience becomes fame.</summary>
public class FameUI : Component
{
    public void SquashStar() { }
}
