using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the log when its object comes and goes.</summary>
public class DebugDisableObject : Component
{
    protected override void OnEnable() => Log.Info("Was Enabled");

    protected override void OnDisable() => Log.Info("Was disabled");
}
