using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Upgrades of stands, by the keys that the stores' record lists.</summary>
public class Upgrade : KeyedTable<int, UpgradeDefinition>;

public class UpgradeDefinition
{
    [Serialized] private string amountNeeded = "";
    [Serialized] private int multiplierType;
    [Serialized] private float multiplier;
    [Serialized] private int toWhom;

    public string AmountNeeded => amountNeeded;
    public int MultiplierType => multiplierType;
    public float Multiplier => multiplier;
    public int ToWhom => toWhom;
}
