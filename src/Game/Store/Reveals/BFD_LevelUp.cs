using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates a new fame level.</summary>
public class BFD_LevelUp : Component
{
    private Action? onEndBFD;

    public void SetLevelUp(int level) { }

    public void SetEndAction(Action? end) => onEndBFD = end;
}
