using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts the save with its scene, then leaves.</summary>
public sealed class SaveManagerInitializator : Component
{
    protected override void OnCreate() => SaveManager.Initialize();

    protected override void OnStart() => Object.Remove();
}
