/*
 * Keeps furniture prices by int key; a value that is not set stays an empty text or zero and not
 * null, and readers get getters only.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Prices of furniture, for the designers.</summary>
public class Furniture : KeyedTable<int, FurnitureDefinition>;

public class FurnitureDefinition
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
