using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Shows the counters, which count up and down to a new value.</summary>
public class CurrencyUIController : Component
{
    public Label? coinsText, cashText, seasonText;

    public Label? CoinsText => coinsText;
    public Label? CashText => cashText;
}
