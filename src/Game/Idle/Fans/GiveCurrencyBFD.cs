using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class GiveCurrencyBFD : Component
{
    public void SetCurrencyReward(double reward, RewardType type) { }

    public void SetFansFeedback(int Count) { }
}
