using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Further upgrades of stands, for the designers.</summary>
public class ExtraUpgrades : KeyedTable<int, ExtraUpgradesDefinition>;

public class ExtraUpgradesDefinition
{
    [Serialized] private string name = "";
    [Serialized] private string amountNeeded = "";
    [Serialized] private int multiplierType;
    [Serialized] private float multiplier;
    [Serialized] private int toWhom;

    public string Name => name;
    public string AmountNeeded => amountNeeded;
    public int MultiplierType => multiplierType;
    public float Multiplier => multiplier;
    public int ToWhom => toWhom;
}
