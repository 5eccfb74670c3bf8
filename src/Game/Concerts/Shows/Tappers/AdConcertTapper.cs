using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A little clock in the academy. It pops at the first touch, and knows no combo.</summary>
public class AdConcertTapper : ConcertTapper, IPointerDown
{
    private const float Size = 0.5f;

    protected override bool IsPaused => !Zevra.IsWindowInView;

    public override void Spawn(Vector3 worldPos, float extraDuration)
    {
        base.Spawn(worldPos, extraDuration);
        GrowTo(Size);
    }

    public void OnPointerDown(PointerEvent e)
    {
        tapsRequiredForReward = 1;
        Tap();
    }

    public override void TapsCompleted() => Pop();
}
