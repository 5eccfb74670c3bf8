using Encore.Engine;

namespace Encore.Game;

/// <summary>What can be paid for.</summary>
public abstract class GenericObject : DataAsset
{
    public string name = "";

    /// <summary>Replaces the displayed name when set.</summary>
    public string currname = "";

    /// <summary>Keys of the texts that conversations show.</summary>
    public string nameKey = "", descriptionKey = "";
    public CurrencyController.CurrencyType currency;
    public int price;

    /// <summary>The first cost amount.</summary>
    public int costAmmount => price;
}
