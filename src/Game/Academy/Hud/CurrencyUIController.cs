using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Shows the counters, which count up and down to a new value.</summary>
public class CurrencyUIController : LocalizedComponent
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
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        currencyController!.RemoveListener(Refresh, this);
    }

    public override void OnLocalize()
    {
        coins?.Write();
        cash?.Write();
        season?.Write();
    }

    private void Refresh()
    {
        coins?.CountTo(currencyController!.Coins);
        cash?.CountTo(currencyController!.Cash);
        season?.CountTo(currencyController!.Seasons);
    }

    private CountingLabel? Begin(Label? label, int value) => label is null ? null : new(this, label, value, Numbers.Grouped);
}
