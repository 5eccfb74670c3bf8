using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's reward bar during a concert.</summary>
public class LoveFill : Component
{
    public void Init(int maxReward, int currentReward, CurrencyController.CurrencyType type) { }

    public void SetReward(int reward) { }

    public void GetFameAnimation() { }
}
