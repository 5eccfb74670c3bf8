using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Shows the hall's coins, its gems or both.</summary>
public class CurrencyUIController : Component
{
    public CurrencyController? currencyController;
    public Label? coinsText, cashText;

    /// <summary>Where gains fly to; without one, to the label.</summary>
    public SceneObject? coinsIcon, cashIcon;

    private CountingLabel? coins, cash;
    private bool isListening;

    public Label? CoinsText => coinsText;
    public Label? CashText => cashText;

    protected override void OnEnable() => Initialize();

    protected override void OnDisable()
    {
        if (isListening) currencyController!.RemoveListener(UpdateUI, this);
        isListening = false;
    }

    /// <summary>Nothing happens before the hall has a purse; that calls again when it is there.</summary>
    public void Initialize(CurrencyController? purse = null)
    {
        currencyController ??= purse ?? ZTGameManager.Instance?.currencyController;
        if (currencyController is null || isListening) return;
        isListening = true;
        currencyController.AddListener(UpdateUI, this);
        coins = coinsText is null ? null : new(this, coinsText, currencyController.Coins, HallMoney.Short);
        cash = cashText is null ? null : new(this, cashText, currencyController.Cash, HallMoney.Short);
    }

    public void UpdateUI()
    {
        coins?.CountTo(currencyController!.Coins);
        cash?.CountTo(currencyController!.Cash);
    }

    internal SceneObject? TargetOf(CurrencyController.CurrencyType type) => type switch
    {
        CurrencyController.CurrencyType.Coins => coinsIcon ?? coinsText?.Object,
        CurrencyController.CurrencyType.Cash => cashIcon ?? cashText?.Object,
        _ => null,
    };
}
