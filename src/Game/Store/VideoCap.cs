using Encore.Engine;

namespace Encore.Game;

/// <summary>Pales the button of a video that has been watched often enough today. It can still be pressed, and then says when there is more.</summary>
internal sealed class VideoCap(string placement) : Component
{
    private const float Pale = 0.5f;

    private readonly CanvasGroup group = new();

    protected override void OnCreate() => Object.Add(group);

    protected override void OnEnable() => StartRoutine(Look());

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            group.Alpha = Zevra.Ads?.IsAdCappedAvailable(placement) == false ? Pale : 1;
            yield return Wait.Until(static () => CommercialScreen.IsOnAir);
            yield return Wait.While(static () => CommercialScreen.IsOnAir);
        }
    }
}
