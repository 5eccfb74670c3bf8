using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Writes on the offer of coins how many they are.</summary>
public class AdPlusCoinsButton : Component
{
    public required Label CoinsText { get; init; }
    public double CoinsValue { get; private set; }

    public void SetCoins(double value)
    {
        CoinsValue = value;
        CoinsText.Text = $"+{Extensions.NumberToNotation(value)} {HallMoney.CoinTag}";
    }

    protected override void OnEnable() => StartRoutine(Calculate());

    private IEnumerator<Wait> Calculate()
    {
        while (!ZTGameManager.IsAllDataLoaded) yield return Wait.NextFrame;
        SetCoins(ZTGameManager.AdsController.CalculatePlusCoins());
        if (CoinsValue == 0) ZTGameManager.AdsController.ForceNextAd();
    }
}
