using Encore.Engine;

namespace Encore.Game;

/// <summary>The screen where new idols are drawn.</summary>
public class GatchaStore : Component
{
    /// <summary>Runs after the reveal.</summary>
    public Action? onGacha;
}
