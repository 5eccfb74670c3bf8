namespace Encore.Game;

// The entry's own price and availability. Stores may have another opinion.
public abstract partial class GenericObject
{
    public int GetPurchasePrice(DateTime date) => ValueText.Cut(GetPurchasePrices(date)[0]);

    public double[] GetPurchasePrices(DateTime date) => GetModifier(date)?.GetPrices(costAmmounts) ?? costAmmounts;

    public double[] GetPurchasePrices(NStoreObject store, DateTime date) => store.GetPrice(this, date);

    public bool TryBuy(NStoreObject store, int quantity) => store.TryBuy(this, quantity);

    /// <summary>Place of the modifier that makes the price, the last one that holds, or -1.</summary>
    public int EvaluateModifiers(DateTime date) => NEconomyModifier.LastOf(modifiers, date);

    public NEconomyModifier? GetModifier(DateTime date) => EvaluateModifiers(date) is >= 0 and var index ? modifiers[index] : null;

    /// <summary>The first modifier that holds decides.</summary>
    public bool isAvailable(DateTime date)
    {
        foreach (var modifier in modifiers)
            if (modifier.Evaluate(date)) return available && modifier.available;
        return available;
    }
}
