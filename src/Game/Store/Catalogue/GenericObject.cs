namespace Encore.Game;

/// <summary>An entry of the catalogue: something with a price, in one currency or in several at once.</summary>
/// <remarks>Prices, balances and payments are lists with one number for each of <see cref="Currencies"/>; the first is the main price.</remarks>
public abstract partial class GenericObject
{
    public bool available = true;
    public double[] costAmmounts = [0];

    /// <summary>Paid in the catalogue's usual currencies, whatever <see cref="costCurrencies"/> holds.</summary>
    public bool defaultCurrency = true;
    public NCurrency[] costCurrencies = [new()];
    public List<NEconomyModifier> modifiers = [];

    /// <summary>Keys of the texts that players read.</summary>
    public string nameKey = "", descriptionKey = "";

    /// <summary>From times when everything had one price. Nothing reads them.</summary>
    public int oldCostAmmount;
    public string oldCurrency = "";

    /// <summary>The main price.</summary>
    public int costAmmount
    {
        get => ValueText.Cut(costAmmounts[0]);
        set => costAmmounts[0] = value;
    }

    /// <summary>Id of the main currency of its own. A variable may be set by its name, too.</summary>
    public string currency
    {
        get => costCurrencies[0].guid;
        set => costCurrencies[0] = new NCurrency(SaveManager.GetPersistentVariableBase(value));
    }

    public NCurrency[] Currencies => defaultCurrency ? TradingManager.GetDefaultCurrencies() : costCurrencies;

    /// <summary>What the player has of each currency.</summary>
    public double[] CurrencyValues
    {
        get => Array.ConvertAll(Currencies, static currency => currency.GetValue());
        set
        {
            var currencies = Currencies;
            for (var i = 0; i < currencies.Length; i++) currencies[i].SetValue(value[i]);
        }
    }

    public virtual void InitilizeCurrencies(VariableBase? variable) => costCurrencies = [new NCurrency(variable)];

    public int findCostCurrency(NCurrency wanted) => NCurrency.IndexOf(costCurrencies, wanted);

    public int findCostCurrency(InventoryItemData wanted) => NCurrency.IndexOf(costCurrencies, wanted);

    public int findCostCurrency(VariableBase wanted) => NCurrency.IndexOf(costCurrencies, wanted);
}
