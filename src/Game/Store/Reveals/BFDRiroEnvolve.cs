using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates an idol's evolution.</summary>
public class BFDRiroEnvolve : Component
{
    public Action? onEndBFD;

    /// <summary>Call it before the idol evolves.</summary>
    public void SetEvolve(RiroData data) { }

    public void SetEndAction(Action? end) => onEndBFD = end;
}
