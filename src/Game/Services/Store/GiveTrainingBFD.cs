using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's training points, rising over the place where it trained.</summary>
public class GiveTrainingBFD : Component
{
    public void SetLevelChange(RiroData idol, int target, int required) { }
}
