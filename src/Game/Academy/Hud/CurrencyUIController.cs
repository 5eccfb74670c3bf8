using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Shows the counters, which count up and down to a new value.</summary>
public class CurrencyUIController : Component
{
    public CurrencyController? currencyController;
    public Label? coinsText, cashText, seasonText;

    private CountingLabel? coins, cash, season;

    public Label? CoinsText => coinsText;
    public Label? CashText => cashText;

    protected override void OnEnable()
    {
        currencyController ??= ZTGameManager.CurrencyController;
        currencyController.AddListener(Refresh, this);
        coins = Begin(coinsText, currencyController.Coins);
        cash = Begin(cashText, currencyController.Cash);
        season = Begin(seasonText, currencyController.Seasons);
    }

    protected override void OnDisable() => currencyController!.RemoveListener(Refresh, this);

    private void Refresh()
    {
        coins?.CountTo(currencyController!.Coins);
        cash?.CountTo(currencyController!.Cash);
        season?.CountTo(currencyController!.Seasons);
    }

    private CountingLabel? Begin(Label? label, int value) => label is null ? null : new(this, label, value, Numbers.Grouped);
}
