using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What a stand gains at some of its levels.</summary>
public class Unlock : KeyedTable<int, UnlockDefinition>;

public class UnlockDefinition
{
    [Serialized] private string name = "";
    [Serialized] private int business;
    [Serialized] private int amountNeeded;
    [Serialized] private int multiplierType;
    [Serialized] private float multiplier;
    [Serialized] private int toWhom;

    public string Name => name;
    public int Business => business;
    public int AmountNeeded => amountNeeded;
    public int MultiplierType => multiplierType;
    public float Multiplier => multiplier;
    public int ToWhom => toWhom;
}
