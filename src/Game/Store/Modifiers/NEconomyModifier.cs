namespace Encore.Game;

/// <summary>Changes prices, or takes things off the shelf, at certain times and under certain conditions.</summary>
public class NEconomyModifier
{
    public string name = "";

    /// <summary>Whether things can be bought while it holds.</summary>
    public bool available = true;

    /// <summary>Adds to each price; else it multiplies them.</summary>
    public bool costAdditive;
    public float costPriceMultiplier = 1, costAdditiveAmount;

    // Nothing reads these: what is sold back has a fixed price.
    public ConstIntOperations[] costOperations = [];
    public double[] costs = [];
    public bool sellAdditive;
    public float sellpriceMultiplier = 1, sellAdditiveAmount;

    public NTimeModifier timeLapse = new();
    public NVarModifier variable = new();

    public string Name { get => name; set => name = value; }
    public bool Available { get => available; set => available = value; }
    public bool CostAdditive { get => costAdditive; set => costAdditive = value; }
    public float CostAdditiveAmount { get => costAdditiveAmount; set => costAdditiveAmount = value; }
    public float CostPriceMultiplier { get => costPriceMultiplier; set => costPriceMultiplier = value; }
    public bool SellAdditive { get => sellAdditive; set => sellAdditive = value; }
    public float SellAdditiveAmount { get => sellAdditiveAmount; set => sellAdditiveAmount = value; }
    public float SellpriceMultiplier { get => sellpriceMultiplier; set => sellpriceMultiplier = value; }

    /// <summary>Whether it holds.</summary>
    public bool Evaluate(DateTime date) => timeLapse.Evaluate(date) && variable.Evaluate();

    public bool Evaluate(DateTime date, double[] costs, out double[] prices)
    {
        prices = GetPrices(costs);
        return Evaluate(date);
    }

    /// <summary>The changed prices, in whole numbers from 0 on. Mind that a factor of 0.9 is a little less than that: 100 becomes 89.</summary>
    public double[] GetPrices(double[] costs) =>
        Array.ConvertAll(costs, cost => (double)Math.Max(0, ValueText.Cut(costAdditive ? cost + costAdditiveAmount : cost * costPriceMultiplier)));

    /// <summary>Place of the last one that holds, or -1.</summary>
    internal static int LastOf(List<NEconomyModifier> modifiers, DateTime date)
    {
        var last = modifiers.Count - 1;
        while (last >= 0 && !modifiers[last].Evaluate(date)) last--;
        return last;
    }
}

public enum ConstIntOperations
{
    Assign = 0,
    Addition = 2,
    Subtraction = 3,
    Multiplication = 4,
    Division = 5,
    Modulus = 6,
    Exponentiation = 7,
    Floor = 8,
}
