using Encore.Engine;

namespace Encore.Game;

/// <summary>Wipes the picture away and back, as an effect.</summary>
public class CameraFade : ScreenPass
{
    protected override void OnCreate() => Material ??= Assets.Find<ScreenMaterial>(VedudovivorManager.TransitionController.MaterialPath);

    public void Fade() => Zevra.Transitions?.FadeIn(3, static () => Zevra.Transitions?.FadeOut(0.5f));
}
