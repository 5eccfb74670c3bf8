/*
 * Keeps food prices by int key; a value that is not set stays an empty text or zero and not null,
 * and readers get getters only.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Prices of foods, for the designers.</summary>
public class Consumables : KeyedTable<int, ConsumablesDefinition>;

public class ConsumablesDefinition
{
    [Serialized] private string name = "";
    [Serialized] private int price;
    [Serialized] private string currency = "";
    [Serialized] private string tag = "";
    [Serialized] private int topAmount;

    public string Name => name;
    public int Price => price;
    public string Currency => currency;
    public string Tag => tag;
    public int TopAmount => topAmount;
}
