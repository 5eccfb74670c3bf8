using Encore.Engine;

namespace Encore.Game;

/// <summary>A sign in the world that is neither seen nor tapped while a menu is open over somebody: it might stand among the menu's buttons.</summary>
internal sealed class YieldsToMenu : Component
{
    private const float SecondsToFade = 0.12f;

    private readonly CanvasGroup group = new();

    protected override void OnCreate() => Object.Components.Add(group);

    protected override void OnUpdate()
    {
        group.BlocksPointer = ZTGameManager.Instance?.mainHudController is not { IsDockClaimed: true };
        group.Alpha = Math.Clamp(group.Alpha + (group.BlocksPointer ? 1 : -1) * Time.Delta / SecondsToFade, 0, 1);
    }
}
