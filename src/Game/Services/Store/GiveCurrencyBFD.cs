using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The little "+N" over a place where something was gained.</summary>
public class GiveCurrencyBFD : Component
{
    public void SetCurrencyReward(int reward, CurrencyController.CurrencyType currency, bool frontUI, float speed) { }

    public void SetLoveReward(int reward, int required) { }
}
