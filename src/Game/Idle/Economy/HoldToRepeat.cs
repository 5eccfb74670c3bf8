using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// Makes the button beside it buy again and again while it is held: after 0.3 s, then ever sooner, at last every 0.1 s. One that
/// sells nothing now shakes its head.
/// </summary>
public sealed class HoldToRepeat : Component, IPointerDown, IPointerUp, ITappedFast
{
    private const float DelayToUpgrade = 0.3f, Quickening = 0.05f;
    private const int LastIteration = 4;

    private bool isHoldingUpgradeButton;
    private int iterationUpgrade;

    /// <summary>When it was pressed, or last bought something. A slow frame in which the press comes is no part of it.</summary>
    private double since;

    public required Action Repeat { get; init; }

    public void OnPointerDown(PointerEvent e)
    {
        var button = Get<Button>()!;
        if (button.IsUsable) Begin();
        else button.Refuse("SFX_Error");
    }

    public void OnPointerUp(PointerEvent e) => End();

    public void Begin()
    {
        since = Time.Now;
        iterationUpgrade = 0;
        isHoldingUpgradeButton = true;
    }

    public void End() => isHoldingUpgradeButton = false;

    /// <summary>Answers a purchase, the quicker the faster they come.</summary>
    public void Bounce()
    {
        var seconds = 0.1f - 0.01f * iterationUpgrade;
        Object.ScaleTo(1.1f, seconds, Easing.InBounce).Then(() => Object.ScaleTo(1, seconds, Easing.OutQuad));
    }

    protected override void OnDisable() => End();

    protected override void OnUpdate()
    {
        if (!isHoldingUpgradeButton) return;
        if (Time.Now - since < DelayToUpgrade - Quickening * iterationUpgrade) return;
        iterationUpgrade = Math.Min(iterationUpgrade + 1, LastIteration);
        since = Time.Now;
        Repeat();
    }
}
