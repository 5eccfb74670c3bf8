using Encore.Engine;

namespace Encore.Game;

/// <summary>Clears the screen of the HUD while its dialog is open.</summary>
public sealed class HidesHud : Component
{
    protected override void OnEnable() => Show(false);

    // One dialog may have taken over from another.
    protected override void OnDisable() => Show(Scenes.Find<HidesHud>() is null);

    private static void Show(bool shown)
    {
        // A group of its own: others hide the HUD for their own reasons.
        if (ZTGameManager.Instance?.mainHudController?.container.OrNone() is not { ActiveInHierarchy: true } hud) return;
        hud.GetOrAdd<CanvasGroup>().BlocksPointer = shown;
        hud.FadeTo(shown ? 1 : 0, 0.16f);
    }
}
