using Encore.Engine;

namespace Encore.Game;

/// <summary>Sends the dock away while its object shows: for menus in the world, which would lie below it.</summary>
public sealed class DockClaim : Component
{
    protected override void OnEnable() => ZTGameManager.Instance?.mainHudController?.ClaimDock(true);

    protected override void OnDisable() => ZTGameManager.Instance?.mainHudController?.ClaimDock(false);
}
