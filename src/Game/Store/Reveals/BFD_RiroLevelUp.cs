using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates an idol's new level.</summary>
public class BFD_RiroLevelUp : Component
{
    public Action? onEndBFD;

    /// <summary>Call it before the idol rises: the old values show first.</summary>
    public void SetLevelUp(RiroData idol) { }

    public void SetEndAction(Action? end) => onEndBFD = end;
}
